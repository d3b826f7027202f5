/*
 * Gathers log messages in one string; a builder collects tag and values, and its text is added
 * only when Log is called.
 */
#pragma once

#include <string>

#include "core/logging/ILoggerManager.h"

namespace core {

// Diagnostic messages as "[tag] text", one on a line.
struct WrittenLog final : ILoggerManager {
    std::unique_ptr<ILogBuilder> CreateLog() override {
        struct Builder final : ILogBuilder {
            explicit Builder(std::string& target) : log(target) {}
            ILogBuilder& WithTag(std::string_view tag) override {
                // This replaces the text so far, so the tag has to come before the first Append.
                text = "[" + std::string(tag) + "] ";
                return *this;
            }
            ILogBuilder& Append(const engine::FormatValue& value) override {
                text += value.ToText();
                return *this;
            }
            void Log() override { log += text + "\n"; }
            std::string& log;
            std::string text;
        };
        // Null means that logging is off. The builder writes into lines, so the logger must
        // outlive it.
        return isOn ? std::make_unique<Builder>(lines) : nullptr;
    }
    bool isOn = true;
    std::string lines;
};

}  // namespace core

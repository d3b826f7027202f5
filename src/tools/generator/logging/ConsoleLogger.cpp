/*
 * Gathers lines in one buffer until Flush hands them to the engine's log and empties it; with
 * nothing gathered, Flush writes no message.
 */
#include "tools/generator/logging/ConsoleLogger.h"

#include <fmt/format.h>

#include "engine/base/Log.h"

namespace generator {

void ConsoleLogger::LogLevelInfo(std::string_view category, std::string_view name) {
    Log(fmt::format("Level {}/{}", category, name));
}

void ConsoleLogger::Log(std::string_view message) {
    _text += message;
    _text += '\n';
}

void ConsoleLogger::Flush() {
    if (!_text.empty()) engine::LogInfo(_text);
    Clear();
}

}  // namespace generator

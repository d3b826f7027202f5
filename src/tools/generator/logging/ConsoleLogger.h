#pragma once

#include <string>

#include "tools/generator/solver/SolutionLogger.h"

namespace generator {

// Collects a solution log and writes it as one message.
class ConsoleLogger final : public ISolutionLogger {
public:
    void LogLevelInfo(std::string_view category, std::string_view name) override;
    void Log(std::string_view message) override;
    void Clear() override { _text.clear(); }
    void Flush() override;

private:
    std::string _text;
};

}  // namespace generator

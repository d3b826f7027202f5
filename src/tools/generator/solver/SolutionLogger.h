#pragma once

#include <string_view>

namespace generator {

// Takes down how a level is solved, step by step.
class ISolutionLogger {
public:
    virtual ~ISolutionLogger() = default;
    virtual void LogLevelInfo(std::string_view category, std::string_view name) = 0;
    virtual void Log(std::string_view message) = 0;
    virtual void Clear() = 0;
    virtual void Flush() = 0;
};

}  // namespace generator

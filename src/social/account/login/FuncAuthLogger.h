#pragma once

#include <exception>
#include <functional>
#include <string>

namespace signin {

enum class LogTag { System, Auth, Exception };

// Hands what happens during a sign-in to the functions that it was given, and is silent without them.
class FuncAuthLogger {
public:
    using LogFunc = std::function<void(LogTag, const std::string&)>;
    using ExceptionFunc = std::function<void(LogTag, const std::exception&)>;

    FuncAuthLogger& SetupLog(LogFunc function) {
        _funcLog = std::move(function);
        Log(LogTag::System, "Log function set");
        return *this;
    }
    FuncAuthLogger& SetupException(ExceptionFunc function) {
        _funcLogException = std::move(function);
        Log(LogTag::System, "Log exception function set");
        return *this;
    }

    void Log(LogTag tag, const std::string& text) const {
        if (_funcLog) _funcLog(tag, text);
    }
    void LogException(const std::exception& error) const {
        if (_funcLogException) _funcLogException(LogTag::Exception, error);
    }

private:
    LogFunc _funcLog;
    ExceptionFunc _funcLogException;
};

// Returns the placeholder that the log shows for a name, an address or a number, since players send logs to
// others.
inline const char* Withheld(const std::string& personal) {
    return personal.empty() ? "none" : "(withheld)";
}

}  // namespace signin

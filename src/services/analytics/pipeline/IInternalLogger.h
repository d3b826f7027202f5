#pragma once

#include <exception>
#include <functional>
#include <string>

namespace bi {

enum class LogTag { System, Event, Exception };

using LogFunc = std::function<void(LogTag tag, const std::string& message)>;
// Faults of files are reported from a worker thread.
using ExceptionFunc = std::function<void(LogTag tag, const std::exception& error)>;

// The pipeline writes no log of its own. It passes all messages to this logger.
class IInternalLogger {
public:
    virtual ~IInternalLogger() = default;
    virtual void SetupLog(LogFunc log) = 0;
    virtual void SetupException(ExceptionFunc log) = 0;
    virtual void Log(LogTag tag, const std::string& message) = 0;
    virtual void LogException(const std::exception& error) = 0;
};

// Hands everything to the game's two functions, and drops it while they are not set.
class FuncInternalLogger final : public IInternalLogger {
public:
    void SetupLog(LogFunc log) override {
        _funcLog = std::move(log);
        Log(LogTag::System, "Log function set");
    }
    void SetupException(ExceptionFunc log) override {
        _funcLogException = std::move(log);
        Log(LogTag::System, "Log exception function set");
    }
    void Log(LogTag tag, const std::string& message) override {
        if (_funcLog) _funcLog(tag, message);
    }
    void LogException(const std::exception& error) override {
        if (_funcLogException) _funcLogException(LogTag::Exception, error);
    }

private:
    LogFunc _funcLog;
    ExceptionFunc _funcLogException;
};

}  // namespace bi

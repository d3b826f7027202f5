#pragma once

#include <atomic>

#include "core/logging/ILoggerManager.h"
#include "engine/base/Owner.h"

namespace data {
class IDatabase;
}

namespace core {

class LoggerConfig;

// Writes the diagnostic messages to the log as long as the stored switch is on. Any thread may write.
class LoggerManager final : public ILoggerManager, public engine::Owner {
public:
    LoggerManager(const LoggerConfig& config, data::IDatabase& database);

    bool IsEnable() const { return _isLoggerEnabled; }
    std::unique_ptr<ILogBuilder> CreateLog() override;

private:
    class LogBuilder;
    void Log(const LogBuilder& builder) const;

    const LoggerConfig& _loggerConfig;
    std::atomic<bool> _isLoggerEnabled;
};

}  // namespace core

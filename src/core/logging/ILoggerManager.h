#pragma once

#include <memory>
#include <string_view>

#include "engine/base/Format.h"

namespace core {

// One message of the diagnostic log, put together piece by piece.
class ILogBuilder {
public:
    virtual ~ILogBuilder() = default;
    // The category decides whether the message is shown.
    virtual ILogBuilder& WithTag(std::string_view tag) = 0;
    virtual ILogBuilder& Append(const engine::FormatValue& value) = 0;
    virtual void Log() = 0;
};

// Tells testers what the services do. While it is off, which it is for players, no text is put together:
//
//     if (const auto log = _logger.CreateLog()) log->WithTag("Firebase").Append("Event ").Append(name).Log();
class ILoggerManager {
public:
    virtual ~ILoggerManager() = default;
    // Returns null while logging is off.
    virtual std::unique_ptr<ILogBuilder> CreateLog() = 0;
};

}  // namespace core

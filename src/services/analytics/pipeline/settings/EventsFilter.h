#pragma once

#include <algorithm>
#include <optional>

#include "services/analytics/pipeline/IInternalLogger.h"
#include "services/analytics/pipeline/settings/BiConfig.h"

namespace bi {

// Lets through the events that the configuration names.
class EventsFilter {
public:
    EventsFilter(const BiConfig& config, IInternalLogger& logger) : _config(config), _logger(logger) {}

    // Returns the name under which the event goes out, or nothing if it is not sent.
    std::optional<std::string> IsNeedSendEvent(const std::string& name) const {
        if (std::ranges::count(_config.EventList, name) > 0) return name;
        if (_config.EventMap.contains(name)) return _config.EventMap.at(name);
        _logger.Log(LogTag::System, "Event " + name + " was rejected by filters");
        return std::nullopt;
    }

private:
    const BiConfig& _config;
    IInternalLogger& _logger;
};

}  // namespace bi

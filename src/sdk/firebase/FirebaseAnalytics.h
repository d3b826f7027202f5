/*
 * Declares the interface for logging named events, with or without parameters, and for setting
 * user properties as pairs of name and value.
 */
#pragma once

#include <string_view>

#include "engine/data/json/Json.h"

namespace sdk {

class IFirebaseAnalytics {
public:
    virtual ~IFirebaseAnalytics() = default;
    // Parameters are integers, doubles and texts.
    virtual void LogEvent(std::string_view name, const engine::Json::Object& parameters) = 0;
    virtual void LogEvent(std::string_view name) = 0;
    virtual void SetUserProperty(std::string_view name, std::string_view value) = 0;
};

}  // namespace sdk

#pragma once

#include <string>
#include <string_view>
#include <variant>

#include "engine/async/Completion.h"
#include "engine/data/json/Json.h"

namespace sdk {

struct AppMetricaConfig {
    std::string ApiKey;
    bool CrashReporting = true;
    int SessionTimeout = 60;  // in seconds
    bool LocationTracking = true;
    bool Logs = false;
    bool HandleFirstActivationAsUpdate = false;
    bool DataSendingEnabled = true;
};

// One change of what is known about the player.
struct AppMetricaProfileUpdate {
    struct Counter {
        double delta;
    };
    std::string name;
    std::variant<double, Counter, bool, std::string> value;
};

struct AppMetricaStartupParams {
    std::string DeviceIdHash;
    std::string ErrorReason;  // empty without an error
};

class IAppMetrica {
public:
    virtual ~IAppMetrica() = default;
    // Call this first, when the process starts.
    virtual void Activate(const AppMetricaConfig& config) = 0;
    // Events are kept back until the session is resumed for the first time.
    virtual void ResumeSession() = 0;
    virtual void PauseSession() = 0;
    virtual void ReportEvent(std::string_view name) = 0;
    virtual void ReportEvent(std::string_view name, std::string_view json) = 0;
    virtual void ReportUserProfile(const AppMetricaProfileUpdate& update) = 0;
    virtual engine::Completion<AppMetricaStartupParams> RequestStartupParams(
        std::vector<std::string> identifiers) = 0;
};

}  // namespace sdk

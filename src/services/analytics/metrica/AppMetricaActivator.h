#pragma once

#include <string>

#include "engine/base/Owner.h"
#include "sdk/metrica/AppMetrica.h"

namespace analytics {

// The game's account at the service: assets/settings/AppMetricaAccount.xml.
struct AppMetricaAccount final : engine::Owner {
    static void Fields(auto& f) { f("ApiKey", &AppMetricaAccount::ApiKey); }

    std::string ApiKey;
};

// Activates the service when the process starts. It sends nothing until `AppMetricaManager` opens a session.
class AppMetricaActivator final {
public:
    AppMetricaActivator(sdk::IAppMetrica& appMetrica, const AppMetricaAccount& account) {
        appMetrica.Activate({.ApiKey = account.ApiKey,
                             .CrashReporting = true,
                             .SessionTimeout = 60,
                             .LocationTracking = true,
                             .Logs = false,
                             .HandleFirstActivationAsUpdate = false,
                             .DataSendingEnabled = true});
    }
};

}  // namespace analytics

#pragma once

#include <map>
#include <optional>
#include <string>

#include "core/lifecycle/AppListeners.h"
#include "core/lifecycle/IAccountDeletionListener.h"
#include "core/loading/AsyncLoadOperation.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "engine/async/Completion.h"
#include "engine/base/Event.h"

namespace analytics {
class FirebaseAnalyticsManager;
}
namespace consent {
class IConsentLoader;
}
namespace core {
class ILoggerManager;
}
namespace sdk {
class IFirebaseRemoteConfig;
}

namespace data {

class IFirebaseManager;
class ShellRemoteConfigs;

// Fetches the settings at the start, at each return to the game and when it becomes known where the player
// came from. The server answers by the player's attribution, so nothing is fetched before that has its id.
class FirebaseRemoteConfigsManager final : public engine::Owner,
                                           public IRemoteConfigsManager,
                                           public core::IAppPauseListener,
                                           public core::IAppLoadedListener,
                                           public core::IAccountDeletionListener {
public:
    FirebaseRemoteConfigsManager(consent::IConsentLoader& consentLoader, IFirebaseManager& firebaseManager,
                                 analytics::FirebaseAnalyticsManager& firebaseAnalytics,
                                 sdk::IFirebaseRemoteConfig& service, ShellRemoteConfigs& shells,
                                 core::ILoggerManager& logger);

    // The load ends at the latest 15 seconds after consent, if the other services have started by then.
    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }
    void SubscribeToValuesChangedEvent(engine::Owner* subscriber, std::function<void()> action,
                                       bool useCurrentValues) override;
    void UnsubscribeFromValuesChangedEvent(engine::Owner* subscriber) override {
        _valuesChanged.Unsubscribe(subscriber);
    }

    bool AlwaysSelectCell() const override;
    std::string Keyword() const override;
    bool CheatPanel() const override;
    int TutorialFactFrequency() const override;
    int LevelsCacheCount() const override;
    int RejectConsentCooldownDays() const override;
    std::string RewardedAdUnitId() const override;
    bool RequireInternetConnection() const override;
    bool ShowNumbersCount() const override;

    void OnAppLoaded() override { _allowConfigsUpdate = true; }
    void OnAppPause(bool isPaused) override;
    void OnAccountDeletionStarted() override { _allowConfigsUpdate = false; }

private:
    engine::Task<> LoadWrapper();
    engine::Task<> LoadAsync(bool isUsable, engine::CancellationToken token);
    engine::Task<bool> Fetch(engine::CancellationToken token);
    engine::Task<> RequestUpdateValues();

    consent::IConsentLoader& _consentLoader;
    IFirebaseManager& _firebaseManager;
    analytics::FirebaseAnalyticsManager& _firebaseAnalytics;
    sdk::IFirebaseRemoteConfig& _service;
    ShellRemoteConfigs& _shells;
    core::ILoggerManager& _logger;

    engine::Event<> _valuesChanged;
    std::optional<engine::Completion<>> _work;  // of the last load
    bool _defaultsApplied = false;
    std::map<std::string, std::string> _defaults;  // by key, until the service has taken them
    bool _synchronized = false;                    // the settings have come from the server in this run
    bool _allowConfigsUpdate = false;
    bool _updateRequested = false;
    core::AsyncLoadOperation _load{*this, "FirebaseRemoteConfigsManager.LoadWrapper",
                                   [this] { return LoadWrapper(); }};
};

}  // namespace data

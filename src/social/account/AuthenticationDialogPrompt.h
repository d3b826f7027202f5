/*
 * Holds the rule for suggesting a sign-in, split over three classes. `AuthenticationStorage` keeps
 * the level count of the last suggestion in the save, `AuthenticationFeatureActivator` tells
 * whether the feature is open at all, and `AuthenticationDialogPrompt` joins both with the remote
 * settings. A caller asks `ShouldPrompt` first and then calls `Prompt` or `PromptAsync`, which do
 * not check again.
 */
#pragma once

#include <cstdint>
#include <limits>

#include "core/features/LevelGatedActivator.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"
#include "engine/async/Task.h"

namespace core {
class IFeaturesActivator;
}
namespace data {
class IInternetManager;
}
namespace ui {
class IDialogsManager;
}

namespace social {

class AuthenticationSettings;
class IAuthenticationManager;

class AuthenticationStorage final : public data::ISaveSource {
public:
    explicit AuthenticationStorage(data::IStorage& storage)
        : LastPrompt(storage, "authentication_last_prompt", std::numeric_limits<std::int32_t>::min()) {}

    // How many levels were finished when the game last suggested signing in.
    data::ValueData<std::int64_t> LastPrompt;
};

// Says from when on the game may suggest signing in.
class AuthenticationFeatureActivator final
    : public core::LevelGatedActivator<AuthenticationFeatureActivator> {
public:
    AuthenticationFeatureActivator(const IAuthenticationManager& authentication,
                                   const data::IInternetManager& internetManager,
                                   statistics::IStatisticsManager& statistics,
                                   data::IConfigProvider<core::FeaturesActivationSettings>& activation)
        : LevelGatedActivator("save_progress", statistics, activation),
          _authentication(authentication),
          _internetManager(internetManager) {}

    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::FinalScreen; }
    bool IsActive() const override;
    // There is no separate step from "can be activated" to "active": both follow from the same
    // conditions.
    bool CanActivate() const override { return IsActive(); }
    // Nothing is stored here, because `IsActive` works out its answer anew at each call.
    void Activate() override {}

private:
    const IAuthenticationManager& _authentication;
    const data::IInternetManager& _internetManager;
};

// Suggests signing in, now and then, to a player whose progress lies on this device alone.
class AuthenticationDialogPrompt final {
public:
    AuthenticationDialogPrompt(data::IConfigProvider<AuthenticationSettings>& settings,
                               const IAuthenticationManager& authentication,
                               statistics::IStatisticsManager& statistics,
                               ui::IDialogsManager& dialogsManager, data::IDatabase& database,
                               core::IFeaturesActivator& featuresActivator);

    // This changes nothing, so it can be asked as often as needed.
    bool ShouldPrompt() const;
    void Prompt();
    // The task ends when the dialog has closed.
    engine::Task<> PromptAsync();

private:
    data::IConfigProvider<AuthenticationSettings>& _settings;
    const IAuthenticationManager& _authentication;
    statistics::IStatisticsManager& _statistics;
    ui::IDialogsManager& _dialogsManager;
    // This refers to the value inside `AuthenticationStorage`, so setting it changes the stored
    // count itself. The storage has to outlive this object.
    data::ValueData<std::int64_t>& _lastPrompt;
    core::IFeaturesActivator& _featuresActivator;
};

}  // namespace social

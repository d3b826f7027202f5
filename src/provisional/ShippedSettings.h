/*
 * Provides fixed settings from code, with nothing fetched. ShippedSettings answers the single
 * values and reports a successful load at once. ShippedConfig holds a settings object of type T,
 * filled from a built-in text.
 */
#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "data/settings/LivesSettings.h"

namespace provisional {

// The settings with which the game is shipped, until they come from outside.
class ShippedSettings final : public data::IRemoteConfigsManager {
public:
    engine::Task<core::LoadingResult> Load() override { co_return core::LoadingResult::Succeeded; }
    void SubscribeToValuesChangedEvent(engine::Owner*, std::function<void()> action,
                                       bool useCurrentValues) override {
        // The values here are constants, so the action is not kept for later; it runs at most
        // once, before this call returns.
        if (useCurrentValues) action();
    }

    bool AlwaysSelectCell() const override { return true; }
    std::string Keyword() const override { return {}; }
    bool CheatPanel() const override { return false; }
    int LevelsCacheCount() const override { return 0; }
    int RejectConsentCooldownDays() const override { return 0; }
    std::string RewardedAdUnitId() const override { return {}; }
    bool RequireInternetConnection() const override { return false; }
    bool ShowNumbersCount() const override { return true; }
};

template <class T>
class ShippedConfig final : public data::IConfigProvider<T> {
public:
    // T needs a default constructor and a Parse that takes this text. Parsing here means Get has
    // the values from the first call.
    ShippedConfig() { _settings.Parse(R"({"default_max_lives": 3})"); }
    const T& Get() override { return _settings; }

private:
    T _settings;
};

}  // namespace provisional

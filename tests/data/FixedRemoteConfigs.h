/*
 * Stands in for the remote settings with constants, so code under test sees known values and needs
 * no server, and loading succeeds at once. A test may change isInternetRequired, but must then
 * raise changed itself, because setting the field tells no subscriber.
 */
#pragma once

#include "data/settings/IRemoteConfigsManager.h"
#include "engine/base/Event.h"

namespace data {

// Settings that never come from outside.
struct FixedRemoteConfigs final : IRemoteConfigsManager {
    engine::Task<core::LoadingResult> Load() override { co_return core::LoadingResult::Succeeded; }
    void SubscribeToValuesChangedEvent(engine::Owner* subscriber, std::function<void()> action,
                                       bool useNow) override {
        // With useNow the action runs once right here. It has to run before the subscription,
        // because the next line moves it away.
        if (useNow) action();
        changed.Subscribe(subscriber, std::move(action));
    }
    void UnsubscribeFromValuesChangedEvent(engine::Owner* subscriber) override {
        changed.Unsubscribe(subscriber);
    }
    bool AlwaysSelectCell() const override { return false; }
    std::string Keyword() const override { return {}; }
    bool CheatPanel() const override { return false; }
    int TutorialFactFrequency() const override { return 0; }
    int LevelsCacheCount() const override { return 3; }
    int RejectConsentCooldownDays() const override { return 0; }
    std::string RewardedAdUnitId() const override { return {}; }
    bool RequireInternetConnection() const override { return isInternetRequired; }
    bool ShowNumbersCount() const override { return false; }

    engine::Event<> changed;
    bool isInternetRequired = false;
};

}  // namespace data

#pragma once

#include <functional>
#include <string>

#include "core/loading/Loadable.h"

namespace data {

// The settings that come from outside: single values, and an event for their changes. Structured settings are
// asked for as `IConfigProvider<LivesSettings>`.
class IRemoteConfigsManager : public core::IAsyncLoadable {
public:
    // Calls the action after each change, and at once if there are fetched settings already and
    // `useCurrentValues` is set.
    virtual void SubscribeToValuesChangedEvent(engine::Owner* subscriber, std::function<void()> action,
                                               bool useCurrentValues) = 0;
    virtual void UnsubscribeFromValuesChangedEvent(engine::Owner* subscriber) = 0;

    virtual bool AlwaysSelectCell() const = 0;
    virtual std::string Keyword() const = 0;
    virtual bool CheatPanel() const = 0;
    virtual int TutorialFactFrequency() const = 0;
    virtual int LevelsCacheCount() const = 0;  // how many levels are downloaded ahead
    virtual int RejectConsentCooldownDays() const = 0;
    virtual std::string RewardedAdUnitId() const = 0;
    virtual bool RequireInternetConnection() const = 0;
    virtual bool ShowNumbersCount() const = 0;
};

}  // namespace data

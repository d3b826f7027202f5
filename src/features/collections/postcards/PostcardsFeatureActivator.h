/*
 * Decides when the postcards are open to the player. Activation needs a network connection and the
 * switch in the settings, and it leaves a stored flag behind. From then on that flag replaces the
 * check of the network, so a player who goes offline keeps the feature.
 */
#pragma once

#include "core/eventmachine/IEventMachine.h"
#include "data/internet/IInternetManager.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "features/collections/postcards/PostcardsSettings.h"
#include "features/collections/postcards/PostcardsStorage.h"
#include "features/events/EventsFeatureActivator.h"

namespace postcards {

// Opens the postcards together with the events, once the player is online. An event that exists runs on
// when the settings switch them off.
class PostcardsFeatureActivator final : public core::FeatureActivator<PostcardsFeatureActivator> {
public:
    PostcardsFeatureActivator(core::IReadOnlyEventsContainer& events,
                              data::IConfigProvider<PostcardsSettings>& settings,
                              data::IInternetManager& internet, data::IDatabase& database)
        : _events(events),
          _settings(settings),
          _internet(internet),
          _storage(database.Get<PostcardsStorage>()) {}

    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::MainScreen; }
    int Priority() const override { return -1; }
    bool IsSequenced() const override { return false; }
    std::vector<engine::TypeKey> Dependencies() const override {
        return {engine::KeyOf<events::EventsFeatureActivator>()};
    }

    // An existing event is enough by itself. Without one, the switch and the stored flag are both
    // needed: turning the switch off hides the feature but leaves the flag, so turning it on again
    // needs no new activation.
    bool IsActive() const override {
        return _events.HasEvent<PostcardsEvent>() || (_settings.Get().Enabled && _storage.Unlocked);
    }
    bool CanActivate() const override { return _internet.IsActive() && _settings.Get().Enabled; }
    // Setting the flag again changes nothing, so a repeated activation is harmless.
    void Activate() override { _storage.Unlocked.SetValue(true); }

private:
    core::IReadOnlyEventsContainer& _events;
    data::IConfigProvider<PostcardsSettings>& _settings;
    data::IInternetManager& _internet;
    PostcardsStorage& _storage;
};

}  // namespace postcards

/*
 * Binds the parts of the events' difficulty: the remote settings under their key, the storage as a
 * save source and the service behind its interface. The service gets the storage through the
 * database, not as a constructor argument.
 */
#pragma once

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/container/Installer.h"
#include "features/events/difficulty/EventsDifficultyService.h"

namespace events {

class EventsDifficultyInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override {
        data::BindRemoteConfig<EventsDifficultySettings>(container, "events_difficulty_settings");
        container.Bind<EventsDifficultyStorage>().As<data::ISaveSource>();
        container.Bind<EventsDifficultyService>().As<IEventsDifficultyService>();
    }
};

}  // namespace events

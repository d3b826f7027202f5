#include "features/events/EventsInstaller.h"

#include "engine/container/Container.h"
#include "features/events/CompetitionVibrations.h"
#include "features/events/EventsStorage.h"

namespace events {

void EventsInstaller::InstallBindings(engine::Container& container) {
    container.Bind<EventsStorage>().As<data::ISaveSource>();
    container.Bind<CompetitionVibrationPlayer>().As<core::IVibrationPlayer>();
}

}  // namespace events

#include "meta/daily/DailyInstaller.h"

#include "engine/container/Container.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/DailyVibrations.h"

namespace daily {

void DailyInstaller::InstallBindings(engine::Container& container) {
    container.Bind<DailyStorage>().As<data::ISaveSource>();
    container.Bind<DailyVibrationPlayer>().As<core::IVibrationPlayer>();
}

}  // namespace daily

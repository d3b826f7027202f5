/*
 * Binds the stored values, the settings that read them and the clock itself, the last eagerly
 * because its constructor is what sets the game's clock.
 */
#include "core/time/TimeProviderInstaller.h"

#include "core/time/CustomTimeProvider.h"
#include "engine/container/Container.h"

namespace core {

void TimeProviderInstaller::InstallBindings(engine::Container& container) {
    container.Bind<TimeProviderStorage>().As<data::ISaveSource>();
    container.Bind<CustomTimeProviderSettings>().As<CustomTimeProvider::ISettings>();
    container.Bind<CustomTimeProvider>().As<ITimeProvider>().Eager();
}

}  // namespace core

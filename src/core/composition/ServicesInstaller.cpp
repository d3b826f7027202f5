/*
 * Binds the basic services of the game: configuration, platform, random numbers, loading, timers
 * and lifecycle. The `Library` has to be bound already, because it is resolved during the
 * installation and not later.
 */
#include "core/composition/ServicesInstaller.h"

#include "core/composition/ApplicationConfig.h"
#include "core/lifecycle/LifecycleController.h"
#include "core/lifecycle/MainThreadDispatcher.h"
#include "core/loading/Loader.h"
#include "core/time/TimerManager.h"
#include "core/utils/RandomManager.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"

namespace core {

using namespace engine;

void ServicesInstaller::InstallBindings(Container& container) {
    EnterClass<ApplicationConfig>();
    auto& library = container.Resolve<Library>();
    // The asset itself is bound as an instance, so whoever resolves `ApplicationConfig` gets the
    // values read from the settings.
    container.BindInstance(library.GetAsset<ApplicationConfig>("settings/ApplicationConfig"));
    container.Bind<core::RuntimePlatformInfo>().As<IRuntimePlatformInfo>();
    container.Bind<RandomManager>().As<IRandomManager>();
    container.Bind<Loader>();
    container.Bind<MainThreadDispatcher>().As<IMainThreadDispatcher>();
    container.Bind<TimerManager>().As<ITimerManager, IAppPauseListener>();
    container.Bind<LifecycleController>().As<ILifecycleController>().Eager();
}

}  // namespace core

/*
 * Tells the container which class stands behind each service interface, and which settings assets
 * the services share. The classes name what they need in their constructors, so the container
 * joins them by type: `AudioManager`, for example, takes the `SoundsConfig` and the
 * `IMainThreadDispatcher` that are bound here. It also takes a `data::IDatabase`, which another
 * installer has to bind.
 */
#include "app/ServicesInstaller.h"

#include "app/GameSceneInstaller.h"
#include "app/LoadingSceneInstaller.h"
#include "core/audio/AudioManager.h"
#include "core/audio/SoundsConfig.h"
#include "core/device/ApplicationConfig.h"
#include "core/device/EngineServicesManager.h"
#include "core/device/HardwareBackButton.h"
#include "core/device/UserPermissionService.h"
#include "core/lifecycle/LifecycleController.h"
#include "core/lifecycle/MainThreadDispatcher.h"
#include "core/loading/Loader.h"
#include "core/logging/LoggerConfig.h"
#include "core/logging/LoggerManager.h"
#include "core/session/PlaytimeStopwatch.h"
#include "core/session/SessionInfo.h"
#include "core/session/VersionInfo.h"
#include "core/time/DateTimeLocalize.h"
#include "core/time/TimeConfig.h"
#include "core/time/TimerManager.h"
#include "core/time/TimerView.h"
#include "core/utils/RandomManager.h"
#include "data/levels/LevelInfosConfig.h"
#include "engine/scene/BindAsset.h"
#include "engine/ui/Label.h"
#include "game/board/FontSizeConfig.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/kit/SafeArea.h"

namespace app {

using namespace core;
using namespace engine;

void ServicesInstaller::InstallBindings(Container& container) {
    EnterClass<FormattedTimerView>();
    EnterClass<GameSceneInstaller>();
    EnterClass<LoadingSceneInstaller>();
    // `Sound` is a component that the pool of `AudioManager` makes from a template, so its class
    // is entered here and it is not bound as a service.
    EnterClass<Sound>();
    EnterClass<TimerView>();

    container.Bind<core::RuntimePlatformInfo>().As<IRuntimePlatformInfo>();
    container.Bind<SessionInfo>().As<ISessionInfo>().Eager();
    container.Bind<VersionInfo>().As<IVersionInfo>();
    container.Bind<RandomManager>().As<IRandomManager>();
    BindAsset<ApplicationConfig>(container, "settings/ApplicationConfig");
    BindAsset<ui::CommonGameConfig>(container, "settings/CommonGameConfig");
    BindAsset<data::LevelInfosConfig>(container, "settings/LevelInfosConfig");
    BindAsset<game::FontSizeConfig>(container, "settings/FontSizes");
    BindAsset<TimeConfig>(container, "settings/TimeConfig");
    container.Bind<ui::SafeAreaManager>().As<ui::ISafeAreaManager>();
    container.Bind<HardwareBackButton>().As<IHardwareBackButton>();

    // Bound without an interface, so users ask for `Loader` itself.
    container.Bind<Loader>();
    container.Bind<MainThreadDispatcher>().As<IMainThreadDispatcher>();
    // One binding serves both interfaces: callers use the timers through the first, and news of a
    // pause comes in through the second.
    container.Bind<TimerManager>().As<ITimerManager, IAppPauseListener>();
    BindAsset<LoggerConfig>(container, "settings/LoggerConfig");
    container.Bind<LoggerManager>().As<ILoggerManager>();
    BindAsset<SoundsConfig>(container, "settings/SoundsConfig");
    container.Bind<AudioManager>().As<IAudioManager, IAppPauseListener>();
    container.Bind<LifecycleController>().As<ILifecycleController>().Eager();
    container.Bind<DateTimeLocalize>().As<IDateTimeLocalize>();
    // The stopwatch can be found as a listener only under the interfaces in this list, so a new
    // kind of event needs its interface added here too.
    container.Bind<PlaytimeStopwatch>()
        .As<IPlaytimeStopwatch, IAppLoadedListener, IAppPauseListener, IAppFocusListener>()
        .Eager();

    // The text becomes the `environment` parameter of the constructor, and the online services are
    // left to the container. `IAsyncLoadable` is what offers `Load` to the start-up.
    container.Bind<EngineServicesManager>().As<IEngineServicesManager, IAsyncLoadable>().With(
        std::string("production"));
    container.Bind<UserPermissionService>().As<IUserPermissionService>();
}

}  // namespace app

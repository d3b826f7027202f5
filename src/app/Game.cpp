/*
 * Builds the services around a running application and opens the first scene, or the gallery if
 * that option is set. The application is bound before the project's installers run, because they
 * resolve it while binding. The services are started before the configuration is applied and a
 * scene opens.
 */
#include "app/Game.h"

#include "app/ProjectInstaller.h"
#include "core/device/ApplicationConfig.h"
#include "engine/app/Application.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/World.h"
#include "tools/gallery/GalleryScene.h"

namespace app {

using namespace core;
using namespace engine;

Game::Game(Application& application) {
    _services.BindInstance(application);
    ProjectInstaller().InstallBindings(_services);
    application.Frames().At(FrameStep::Ticks).Subscribe(this, [this] { _services.Tick(); });
    _services.Start();
    _services.Resolve<ApplicationConfig>().Apply(application,
                                                 _services.Resolve<IRuntimePlatformInfo>().RuntimePlatform());
    if (application.Options().Has("--gallery")) {
        _services.Bind<ui::GalleryScene>();
        _services.Resolve<ui::GalleryScene>();
    } else {
        _services.Resolve<Scenes>().Open("Loading");
    }
}

Game::~Game() {
    // The views are destroyed first, since they use services until their end.
    World::Current().Clear();
}

}  // namespace app

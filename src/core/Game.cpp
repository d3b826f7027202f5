/*
 * Sets up the services and opens the first scene. The order matters: the application is bound
 * before the installers run because they need it, and the configuration is applied before a scene
 * opens.
 */
#include "core/Game.h"

#include "core/composition/ApplicationConfig.h"
#include "core/composition/ProjectInstaller.h"
#include "engine/app/Application.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/World.h"
#include "ui/gallery/GalleryScene.h"

namespace core {

using namespace engine;

Game::Game(Application& application) {
    _services.BindInstance(application);
    ProjectInstaller().InstallBindings(_services);
    application.Frames().At(FrameStep::Ticks).Subscribe(this, [this] { _services.Tick(); });
    _services.Start();
    _services.Resolve<ApplicationConfig>().Apply(application,
                                                 _services.Resolve<IRuntimePlatformInfo>().RuntimePlatform());
    // With this option the gallery takes the place of the normal start, so the "Loading" scene is
    // not opened.
    if (application.Options().Has("--gallery")) {
        _services.Bind<ui::GalleryScene>();
        _services.Resolve<ui::GalleryScene>();
    } else {
        _services.Resolve<Scenes>().Open("Loading");
    }
}

// The body runs before the members are destroyed, so `_services` still exists while the world is
// cleared.
Game::~Game() {
    // Views use services until their end.
    World::Current().Clear();
}

}  // namespace core

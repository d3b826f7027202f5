#include "core/Game.h"

#include "engine/app/Application.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/World.h"
#include "engine/ui/UiClasses.h"
#include "provisional/ClockScene.h"
#include "ui/gallery/GalleryScene.h"

namespace core {

using namespace engine;

Game::Game(Application& application) {
    EnterUiClasses();
    _services.BindInstance(application);
    _services.Bind<Library>();
    _services.Bind<Scenes>();
    if (application.Options().Has("--gallery")) _services.Bind<ui::GalleryScene>().Eager();
    _services.Start();
    if (!application.Options().Has("--gallery")) provisional::OpenClockScene();
}

Game::~Game() {
    // Views use services until their end.
    World::Current().Clear();
}

}  // namespace core

#include "core/Game.h"

#include "engine/app/Application.h"
#include "provisional/ClockScene.h"
#include "ui/gallery/GalleryScene.h"

namespace core {

using namespace engine;

Game::Game(Application& application) {
    _services.BindInstance(application);
    if (application.Options().Has("--gallery")) _services.Bind<ui::GalleryScene>().Eager();
    _services.Start();
    if (!application.Options().Has("--gallery")) provisional::OpenClockScene();
}

Game::~Game() = default;

}  // namespace core

#include "core/Game.h"

#include "engine/app/Application.h"
#include "provisional/ClockScene.h"

namespace core {

using namespace engine;

Game::Game(Application& application) {
    _services.BindInstance(application);
    _services.Start();
    provisional::OpenClockScene();
}

Game::~Game() = default;

}  // namespace core

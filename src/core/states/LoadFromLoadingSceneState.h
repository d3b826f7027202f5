#pragma once

#include "core/states/StateMachine.h"
#include "engine/async/Task.h"

namespace engine {
class Scenes;
}
namespace ui {
class ILoadScreen;
}

namespace core {

class Loader;

// Lets the start-up work run while the player sees the loading screen, then opens the scene of the game.
class LoadFromLoadingSceneState final : public engine::Owner, public IEnterStateT<ui::ILoadScreen&> {
public:
    LoadFromLoadingSceneState(Loader& loader, engine::Scenes& scenes) : _loader(loader), _scenes(scenes) {}

    void Enter(ui::ILoadScreen& loadScreen) override { Start(LoadAsync(&loadScreen)); }
    void Exit() override {}

private:
    engine::Task<> LoadAsync(engine::Ref<ui::ILoadScreen> loadScreen);

    Loader& _loader;
    engine::Scenes& _scenes;
};

}  // namespace core

#pragma once

#include "engine/container/Installer.h"
#include "engine/scene/Component.h"

namespace game {

class GameModesConfig;
class GridsBuilder;

// Sits on the view of the game screen and fills its scope with what serves every level played there. The
// order of the bindings is the order in which each level calls them.
class GameScreenInstaller final : public engine::Component, public engine::IInstaller {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_gameModesConfig", &GameScreenInstaller::_gameModesConfig);
        f("_gridsBuilder", &GameScreenInstaller::_gridsBuilder);
    }

    void InstallBindings(engine::Container& container) override;

private:
    engine::Ref<GameModesConfig> _gameModesConfig;
    engine::Ref<GridsBuilder> _gridsBuilder;
};

}  // namespace game

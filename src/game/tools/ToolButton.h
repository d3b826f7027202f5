#pragma once

#include "game/level/GameServices.h"
#include "ui/kit/buttons/SingleColorButton.h"

namespace analytics {
class AnalyticEvents;
}

namespace game {

// A tool that costs nothing and works on the level in play.
class ToolButton : public ui::SingleColorButton,
                   public IGameInitializedListener,
                   public IGameStoppedListener {
public:
    static void Fields(auto& f) {
        SingleColorButton::Fields(f);
        f.Inject(&ToolButton::_analytics);
    }

    void OnGameInitialized(GameState& gameState) override { _gameState = &gameState; }
    void OnGameStopped(GameState&) override { _gameState = nullptr; }

protected:
    analytics::AnalyticEvents* _analytics = nullptr;
    GameState* _gameState = nullptr;  // null between levels
};

}  // namespace game

#pragma once

#include "game/screen/GameServices.h"
#include "ui/kit/buttons/SingleColorButton.h"

namespace analytics {
class AnalyticEvents;
}

namespace game {

// Takes the last step back.
class UndoButton final : public ui::SingleColorButton,
                         public IGameInitializedListener,
                         public IGameStoppedListener {
public:
    static void Fields(auto& f) {
        SingleColorButton::Fields(f);
        f.Inject(&UndoButton::Construct);
    }
    void Construct(analytics::AnalyticEvents& analytics) { _analytics = &analytics; }

    void OnGameInitialized(GameState& gameState) override { _gameState = &gameState; }
    void OnGameStopped(GameState&) override { _gameState = nullptr; }

    // There must be something to take back.
    bool ValidateClick() override;
    void OnClick() override;

private:
    analytics::AnalyticEvents* _analytics = nullptr;
    GameState* _gameState = nullptr;
};

}  // namespace game

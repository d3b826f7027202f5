#pragma once

#include "game/screen/GameServices.h"
#include "ui/kit/buttons/SingleColorButton.h"

namespace analytics {
class AnalyticEvents;
}

namespace game {

// Empties the selected cell.
class EraseButton final : public ui::SingleColorButton,
                          public IGameInitializedListener,
                          public IGameStoppedListener {
public:
    static void Fields(auto& f) {
        SingleColorButton::Fields(f);
        f.Inject(&EraseButton::Construct);
    }
    void Construct(analytics::AnalyticEvents& analytics) { _analytics = &analytics; }

    void OnGameInitialized(GameState& gameState) override { _gameState = &gameState; }
    void OnGameStopped(GameState&) override { _gameState = nullptr; }

    // The cell must hold something that may go: a right digit stays.
    bool ValidateClick() override;
    void OnClick() override;

private:
    analytics::AnalyticEvents* _analytics = nullptr;
    GameState* _gameState = nullptr;
};

}  // namespace game

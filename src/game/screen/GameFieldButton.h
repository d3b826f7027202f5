#pragma once

#include "game/level/GameState.h"
#include "game/level/IGameFieldButton.h"
#include "game/play/SelectionService.h"
#include "ui/kit/buttons/BaseButton.h"

namespace game {

// Lies invisibly under the board. A tap beside the cells takes the selection away, unless the level always
// has one.
class GameFieldButton final : public ui::BaseButton, public IGameFieldButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f.Inject(&GameFieldButton::_selectionService);
    }

    void ReInit(GameState& gameState) override { IsActive = !gameState.AlwaysSelectCell; }
    void OnClick() override { _selectionService->Select(nullptr); }

private:
    ISelectionService* _selectionService = nullptr;
};

}  // namespace game

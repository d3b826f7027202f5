#pragma once

#include "game/input/FastInputHandler.h"
#include "game/play/SelectionService.h"

namespace game {

// Taps on cells while fast input is on: they enter the chosen digit, or choose the digit of the cell.
class FastInputHandler::SelectionHandler final : public ISelectionHandler {
public:
    explicit SelectionHandler(FastInputHandler& inputHandler) : _inputHandler(inputHandler) {}

    void ClearSelection(GameState& gameState) override;
    void Select(GameState& gameState, model::LevelCell* cell) override;

private:
    // Returns false if the cell should be selected as well.
    bool HandleTap(GameState& gameState, model::LevelCell* cell);
    void ChooseDigitOf(const model::LevelCell& cell);

    FastInputHandler& _inputHandler;
};

}  // namespace game

#pragma once

#include "game/play/SelectionService.h"

namespace game {

class TutorialCellsService;

// Lets the player select only the cell that the lesson is about.
class TutorialSelectionHandler final : public ISelectionHandler {
public:
    explicit TutorialSelectionHandler(const TutorialCellsService& cells) : _cells(cells) {}

    bool CanSelect(const model::LevelCell* cell) const;
    void ClearSelection(GameState& gameState) override;
    void Select(GameState& gameState, model::LevelCell* cell) override;

private:
    const TutorialCellsService& _cells;
};

}  // namespace game

#pragma once

#include <optional>
#include <set>

#include "game/level/GameServices.h"

namespace game {

class ITutorialCellBlockService;

// Decides which cells of the first lesson can be seen, and which one may be touched. Cells go by their
// numbers.
class TutorialCellsService final : public IGameService {
public:
    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;

    // Returns the only cell that may be touched, or nothing if all visible cells may be.
    std::optional<int> TargetCell() const { return _targetCell; }
    // Sets the cell that may be touched, and reveals it.
    void SetTargetCell(std::optional<int> cell);
    void SetCellActive(int cell, bool isActive);
    void SetAllCellsActive();

private:
    ITutorialCellBlockService* _blockService = nullptr;
    std::optional<int> _targetCell;
    std::set<int> _inactiveCells;
};

}  // namespace game

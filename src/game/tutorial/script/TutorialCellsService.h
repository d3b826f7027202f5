#pragma once

#include <optional>
#include <set>

#include "game/screen/GameServices.h"

namespace game {

class ITutorialCellBlockService;

// Decides which cells of the first lesson can be seen, and which one may be touched. Cells go by their
// numbers.
class TutorialCellsService final : public IGameService {
public:
    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;

    // None: all that can be seen.
    std::optional<int> TargetCell() const { return _targetCell; }
    // The cell comes into sight.
    void SetTargetCell(std::optional<int> cell);
    void SetCellActive(int cell, bool isActive);
    void SetAllCellsActive();

private:
    ITutorialCellBlockService* _blockService = nullptr;
    std::optional<int> _targetCell;
    std::set<int> _inactiveCells;
};

}  // namespace game

#pragma once

#include "data/levels/ILevelsHistoryService.h"
#include "game/level/GameServices.h"

namespace game {

// A lost classic level is recorded in the history. This takes it out again if the player goes on with it.
class LevelHistoryRemoveService final : public IGameService {
public:
    explicit LevelHistoryRemoveService(data::ILevelsHistoryService& levelsHistoryService)
        : _levelsHistoryService(levelsHistoryService) {}

    void Remove(const model::LevelInfo& level) { _levelsHistoryService.RemoveLevelFromHistory(level); }

private:
    data::ILevelsHistoryService& _levelsHistoryService;
};

}  // namespace game

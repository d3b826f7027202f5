#pragma once

#include "data/levels/ILevelsHistoryService.h"
#include "game/screen/GameServices.h"

namespace game {

// A lost classic level counts as left. Who plays it on takes it back out of the history.
class LevelHistoryRemoveService final : public IGameService {
public:
    explicit LevelHistoryRemoveService(data::ILevelsHistoryService& levelsHistoryService)
        : _levelsHistoryService(levelsHistoryService) {}

    void Remove(const model::LevelInfo& level) { _levelsHistoryService.RemoveLevelFromHistory(level); }

private:
    data::ILevelsHistoryService& _levelsHistoryService;
};

}  // namespace game

#pragma once

#include "game/screen/GameServices.h"
#include "meta/history/ILevelsHistoryService.h"

namespace game {

// A lost classic level counts as left. Who plays it on takes it back out of the history.
class LevelHistoryRemoveService final : public IGameService {
public:
    explicit LevelHistoryRemoveService(meta::ILevelsHistoryService& levelsHistoryService)
        : _levelsHistoryService(levelsHistoryService) {}

    void Remove(const model::LevelInfo& level) { _levelsHistoryService.RemoveLevelFromHistory(level); }

private:
    meta::ILevelsHistoryService& _levelsHistoryService;
};

}  // namespace game

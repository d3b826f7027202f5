#include "features/battle/level/BattleLoader.h"

#include <memory>

#include "engine/base/Log.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/level/BattleLevelsProvider.h"
#include "features/events/IEventMachineRunner.h"
#include "game/analytics/ILevelEvent.h"
#include "game/result/data/FinalDataSaveSource.h"
#include "game/result/data/FinalScreenData.h"

namespace battle {

// The loss counts for the running week too, so that must be loaded first.
void BattleLoader::OnAppLoaded() {
    _machineRunner.Initialized.Subscribe(this, &BattleLoader::OnEventMachineInitialized);
}

void BattleLoader::OnEventMachineInitialized() {
    _machineRunner.Initialized.Unsubscribe(this);
    if (!_levels.HasActiveLevel()) return;
    const std::shared_ptr<model::LevelInfo> level = _levels.GetActiveLevel();
    _levels.ClearActiveLevel();
    if (!level || !IsBattle(*level))
        return engine::LogError("the stored battle cannot be read and is dropped");

    SetBattleResult(*level, false, BattleWinType::Leave);
    _statistics.Lose(*level);
    const auto result = std::make_shared<game::FinalScreenData>();
    result->Level = level;
    _results.Save(result);
    _levelEvent.Lose(*level);
}

}  // namespace battle

/*
 * Waits for the event machine, then turns a stored undecided battle into a loss and passes it to
 * the statistics, the saved final screen and the level event.
 */
#include "features/battle/level/BattleLoader.h"

#include <memory>

#include "core/eventmachine/IEventMachineRunner.h"
#include "engine/base/Log.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/level/BattleLevelsProvider.h"
#include "game/play/ILevelEvent.h"
#include "game/result/FinalDataSaveSource.h"
#include "game/result/FinalScreenData.h"

namespace battle {

// The loss counts for the running week too, so that must be loaded first.
void BattleLoader::OnAppLoaded() {
    _machineRunner.Initialized.Subscribe(this, &BattleLoader::OnEventMachineInitialized);
}

void BattleLoader::OnEventMachineInitialized() {
    _machineRunner.Initialized.Unsubscribe(this);
    if (!_levels.HasActiveLevel()) return;
    const std::shared_ptr<model::LevelInfo> level = _levels.GetActiveLevel();
    // Cleared before anything is counted, so the same battle cannot be lost twice, and an
    // unreadable one does not come back at each start.
    _levels.ClearActiveLevel();
    if (!level || !game::IsBattle(*level))
        return engine::LogError("the stored battle cannot be read and is dropped");

    // Set first, so that all who receive the level below find it decided.
    game::SetBattleResult(*level, false, game::BattleWinType::Leave);
    _statistics.Lose(*level);
    const auto result = std::make_shared<game::FinalScreenData>();
    result->Level = level;
    _results.Save(result);
    _levelEvent.Lose(*level);
}

}  // namespace battle

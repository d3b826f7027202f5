#pragma once

#include "core/lifecycle/AppListeners.h"
#include "engine/base/Owner.h"

namespace core {
class IEventMachineRunner;
}
namespace game {
class FinalDataSaveSource;
class ILevelEvent;
}  // namespace game

namespace battle {

class IBattleLevelsProvider;
class IBattleStatistics;

// A battle is never resumed. One that was undecided when the game ended is lost at the next start, and its
// result is the first screen.
class BattleLoader final : public core::IAppLoadedListener, public engine::Owner {
public:
    BattleLoader(core::IEventMachineRunner& machineRunner, IBattleLevelsProvider& levels,
                 IBattleStatistics& statistics, game::FinalDataSaveSource& results,
                 game::ILevelEvent& levelEvent)
        : _machineRunner(machineRunner),
          _levels(levels),
          _statistics(statistics),
          _results(results),
          _levelEvent(levelEvent) {}

    void OnAppLoaded() override;

private:
    void OnEventMachineInitialized();

    core::IEventMachineRunner& _machineRunner;
    IBattleLevelsProvider& _levels;
    IBattleStatistics& _statistics;
    game::FinalDataSaveSource& _results;
    game::ILevelEvent& _levelEvent;
};

}  // namespace battle

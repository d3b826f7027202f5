#pragma once

#include <memory>

#include "game/play/CompleteLevelState.h"

namespace model {
class LevelInfo;
}
namespace ui {
class IDialogsManager;
}

namespace battle {

class BattleSides;

// The player has won: the points are those of a classic level, and the winner is announced before the result.
class WinBattleLevelState final : public game::CompleteLevelState {
public:
    WinBattleLevelState(ui::IInputBlock& inputBlock, ui::IScreensManager& screens,
                        game::FinalDataSaveSource& results, core::IEventMachineRunner& machineRunner,
                        statistics::IStatisticsManager& statistics, game::IBoosterController& booster,
                        data::IConfigProvider<data::DifficultySettings>& difficulties,
                        ui::IDialogsManager& dialogs)
        : CompleteLevelState(inputBlock, screens, results, machineRunner, statistics, booster, difficulties),
          _dialogs(dialogs) {}

private:
    Result SaveSuccessData(game::GameContext& context) override;
    engine::Task<> PlayAnimations(game::GameContext& context) override;

    ui::IDialogsManager& _dialogs;
};

// The player has lost. Unless he has given up, the rival is announced and the result follows.
class LoseBattleLevelState final : public game::ILoseLevelState, public engine::Owner {
public:
    LoseBattleLevelState(BattleSides& sides, ui::IInputBlock& inputBlock, ui::IDialogsManager& dialogs,
                         ui::IScreensManager& screens)
        : _sides(sides), _inputBlock(inputBlock), _dialogs(dialogs), _screens(screens) {}

    void Enter(game::GameContext& context) override;
    void Exit() override {}

private:
    engine::Task<> ShowDefeat(std::shared_ptr<model::LevelInfo> level);

    BattleSides& _sides;
    ui::IInputBlock& _inputBlock;
    ui::IDialogsManager& _dialogs;
    ui::IScreensManager& _screens;
};

}  // namespace battle

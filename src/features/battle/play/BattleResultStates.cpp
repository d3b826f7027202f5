/*
 * Ends a battle once its result is known. A win goes through the flow of the base class, which is
 * given the battle's result data and animation; a defeat is closed here step by step, from
 * stopping the sides to the final screen. Both paths share `AnnounceWinner`, which shows the
 * winning side and waits until its dialog is completed.
 */
#include "features/battle/play/BattleResultStates.h"

#include <utility>

#include "features/battle/play/BattleSides.h"
#include "features/battle/views/BattleResultAnimationDialog.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/IGameStatistics.h"
#include "game/result/FinalScreenData.h"
#include "ui/activities/Ask.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"

namespace battle {
namespace {

using game::BattleWinType;

engine::Task<> AnnounceWinner(ui::IDialogsManager& dialogs, const model::LevelInfo& level, bool win) {
    const game::BattleLevelComponent& battle = *game::IsBattle(level);
    BattleResultAnimationSettings settings;
    settings.Win = win;
    // The field takes the winner, whichever side that is: after a defeat it is the rival.
    settings.Opponent = win ? battle.Player : battle.Opponent;
    dialogs.Clear();
    co_await ui::Ask<BattleResultAnimationDialog>(dialogs, &BattleResultAnimationSettings::Completed,
                                                  settings);
    dialogs.Close<BattleResultAnimationDialog>();
}

}  // namespace

WinBattleLevelState::Result WinBattleLevelState::SaveSuccessData(game::GameContext& context) {
    context.Statistics.Win(context.LevelInfo());
    const auto result = std::make_shared<game::FinalScreenData>();
    result->Level = context.GameState.SharedLevelInfo();
    PayPoints(*result);
    return {ui::ActivityType::Of<result::FinalScreen>(), result};
}

engine::Task<> WinBattleLevelState::PlayAnimations(game::GameContext& context) {
    return AnnounceWinner(_dialogs, context.LevelInfo(), true);
}

void LoseBattleLevelState::Enter(game::GameContext& context) {
    // Keeps a battle that is already completed from being recorded as a defeat.
    if (context.IsCompleted()) return;
    _sides.Stop();
    context.SetResult(false);
    context.Statistics.Lose(context.LevelInfo());
    context.GameState.Activity = false;
    context.Completed(false);
    context.ClearSave();
    // The battle result must be set before this state is entered, since the pointer is not
    // checked. `Disconnect`, for example, is announced, while `Leave` and `Surrender` end without
    // the dialog and the final screen.
    const BattleWinType type = game::HasBattleResult(context.LevelInfo())->WinType;
    if (type != BattleWinType::Leave && type != BattleWinType::Surrender)
        Start(ShowDefeat(context.GameState.SharedLevelInfo()));
}

// Takes the level by value to keep it alive over the wait.
engine::Task<> LoseBattleLevelState::ShowDefeat(std::shared_ptr<model::LevelInfo> level) {
    // Lives in the coroutine, so the block lasts through the announcement until the final screen
    // has been opened.
    const ui::InputBlockScope blocked(_inputBlock);
    co_await AnnounceWinner(_dialogs, *level, false);
    const auto result = std::make_shared<game::FinalScreenData>();
    result->Level = std::move(level);
    _screens.Open<result::FinalScreen>(result);
}

}  // namespace battle

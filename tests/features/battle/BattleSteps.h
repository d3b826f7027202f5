#pragma once

#include <fmt/format.h>
#include <string>

#include "app/Game.h"
#include "core/eventmachine/IEventMachine.h"
#include "core/eventmachine/IEventMachineRunner.h"
#include "engine/base/Random.h"
#include "engine/scene/World.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/bot/BattleBot.h"
#include "features/battle/week/BattleEventRunner.h"
#include "game/level/GameContext.h"
#include "game/screen/GameScreenView.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "robot/Robot.h"

namespace battle {

// These steps act on the running game, for the tests and walks of battles.

inline BattleStorage& StorageOf(app::Game& game) {
    return robot::Stored<BattleStorage>(game);
}

inline BattleEventRunner* WeekOf(app::Game& game) {
    return game.Services().Resolve<core::IEventMachine>().TryGetRunner<BattleEventRunner>();
}

// Returns the rival of the battle on the screen.
inline BattleBot& Rival() {
    const model::LevelInfo& level =
        engine::World::Current().Find<game::GameScreenView>()->Context()->LevelInfo();
    return dynamic_cast<BattleBot&>(*game::IsBattle(level)->Opponent);
}

inline void Unlock(app::Game& game) {
    StorageOf(game).Unlocked.SetValue(true);
    game.Services().Resolve<core::IEventMachineRunner>().AggregateEvents();
}

template <int Wins, int Losses>
void SetWeek(app::Game& game) {
    WeekOf(game)->SetWins(Wins);
    WeekOf(game)->SetLose(Losses);
}

template <BotCheatResult Result, CheatWinType Type = CheatWinType::Speed>
void ForceFate(app::Game& game) {
    StorageOf(game).UseCheats.SetValue(true);
    StorageOf(game).CheatsBotResult.SetValue(static_cast<int>(Result));
    StorageOf(game).CheatsBotWinType.SetValue(static_cast<int>(Type));
}

inline void LetRivalFinish(app::Game&) {
    Rival().AddProgress(Rival().BotProgress.Max(), false);
}

// Returns the wins and losses of all time and of the running week: "3:1 2:0".
inline std::string Counts(app::Game& game) {
    const auto& all = game.Services().Resolve<IBattleStatistics>();
    const BattleEventRunner* week = WeekOf(game);
    return fmt::format(
        "{}:{} {}", all.WinsCount(), all.LoseCount(),
        week ? fmt::format("{}:{}", week->Event().WinsCount, week->Event().LoseCount) : "no week");
}

// Goes from the first start to the main screen of a player whose first week of battles has just begun. A
// classic level is in progress.
inline void BeginFirstWeek(robot::Robot& robot) {
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot::LevelPlayer(robot).EnterRight();
    robot.Ask(Unlock);
    robot.Do("tap navigation/back; tap leave_dialog/leave; until main_screen");
}

inline constexpr const char* ToBattleScreen =
    "tap bottom_panel/battle; until battle_screen; gone main_screen";
inline constexpr const char* ToHome = "tap battle_screen/home; until main_screen; gone battle_screen";

// Goes from the battle screen into play.
inline void StartBattle(robot::Robot& robot) {
    robot.Do("tap find; step 40 0.1; until battle_header; gone battle_screen");
    robot::LevelPlayer(robot).WaitForInput();
}

}  // namespace battle

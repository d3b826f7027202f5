/*
 * Sets up the bot, runs the race and decides the battle. The init state prepares a bot opponent;
 * the play state starts both sides, listens to their results and translates them into a win or
 * defeat of the player. The result is stored in the level before the next state is entered, and
 * `Exit` reads it to choose between stopping the sides and saving an undecided battle.
 */
#include "features/battle/play/PlayBattleLevelState.h"

#include <optional>
#include <utility>

#include "data/storage/CurrencyExtensions.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/IDatabase.h"
#include "engine/async/Waits.h"
#include "features/battle/bot/BotBehaviours.h"
#include "features/battle/level/BattlePlayer.h"
#include "features/battle/play/BattleRoutines.h"
#include "features/battle/play/BattleSides.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"

namespace battle {

using game::BattleWinType;

void InitBattleLevelState::Enter(game::GameContext& context) {
    const model::LevelInfo& level = context.LevelInfo();
    if (auto* bot = dynamic_cast<BattleBot*>(game::IsBattle(level)->Opponent.get())) {
        context.GetService<BotBehavioursFactory>()->InitBot(*bot, _settings.Get(), level.complexityType);
    }
    InitLevelState::Enter(context);
}

void PlayBattleLevelState::Enter(game::GameContext& context) {
    _context = &context;
    context.SetResult(std::nullopt);
    context.GameState.Activity = true;
    _cards.AllowUpdates(true);
    _sides.Start(context);
    _sides.Player().Result.Subscribe(this, &PlayBattleLevelState::OnPlayerResult);
    _sides.Opponent().Result.Subscribe(this, &PlayBattleLevelState::OnOpponentResult);
    Start(CheckSides());
}

// A side may have come to its end while the connection was lost. The check waits until this state is fully
// entered, or its routines would be switched on after the result.
engine::Task<> PlayBattleLevelState::CheckSides() {
    co_await engine::AtPoint(engine::FramePoint::LateUpdate);
    // The player is checked first, so his result is raised first when both sides have ended.
    _sides.Player().Check();
    _sides.Opponent().Check();
}

void PlayBattleLevelState::CompleteLevel(bool win, BattleWinType type) {
    // `Exit` clears the context, so a result that comes later is dropped.
    if (!_context) return;
    game::GameContext& context = *_context;
    model::LevelInfo& level = context.LevelInfo();
    game::SetBattleResult(level, win, type);
    if (win) {
        const auto* progress = dynamic_cast<PlayerLevelProgress*>(&game::IsBattle(level)->Player->Progress());
        // The last cell goes along only when the player has finished. If the rival ran out of
        // lives, the win comes with `Mistakes` and the cell is null.
        context.Enter<game::ICompleteLevelState, model::LevelCell*>(
            progress && type == BattleWinType::Speed ? progress->LastCell() : nullptr);
        return;
    }
    if (type == BattleWinType::Mistakes) ReportBonusLife(level);
    context.Enter<game::ILoseLevelState>();
}

void PlayBattleLevelState::ReportBonusLife(const model::LevelInfo& level) const {
    const model::LevelLivesComponent& lives = *model::HasLives(level);
    // Perk lives rule the report out: with 0 perk lives and 1 bonus life it is sent, with 1 of
    // each it is not.
    if (lives.PerkLives() > 0 || lives.BonusLives() == 0) return;
    data::CurrencyExtensions::LevelOutcome(_database.Get<data::GenericStorage>().BonusLives, level, 1);
}

void PlayBattleLevelState::Exit() {
    if (!_context) return;
    game::GameContext& context = *std::exchange(_context, nullptr);
    _sides.Player().Result.Unsubscribe(this);
    _sides.Opponent().Result.Unsubscribe(this);
    // Without a result the battle goes on, for instance offline: the sides keep playing and the
    // level is saved.
    game::HasBattleResult(context.LevelInfo()) ? _sides.Stop() : context.Save();
    _cards.AllowUpdates(false);
}

}  // namespace battle

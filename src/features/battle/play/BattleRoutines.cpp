/*
 * Runs the parts of the game screen that are peculiar to a battle: the clock, the layout of the
 * navigation bar and the two opponent cards. The clock adds up wall time on each frame, keeps
 * whole seconds in the level and refreshes the view when they change. The other two alter the
 * screen in `Enable` and undo that in `Disable`. All three find their views through the game
 * screen of the context.
 */
#include "features/battle/play/BattleRoutines.h"

#include <algorithm>
#include <cstdint>
#include <utility>

#include "core/time/TimeProvider.h"
#include "engine/async/Waits.h"
#include "engine/scene/Node.h"
#include "features/battle/views/BattleHeaderView.h"
#include "game/header/GameScreenNavigationView.h"
#include "game/header/ITimeView.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/GameContext.h"
#include "game/level/IGameScreen.h"
#include "ui/kit/buttons/BaseButton.h"

namespace battle {

void BattleTimerRoutine::Enable(game::GameContext& context) {
    // Resumes from the whole seconds stored in the level, so the time played before carries over.
    _seconds = static_cast<double>(context.LevelInfo().time);
    _countedUntil = _time.Now();
    _stay = engine::MakeOwned<engine::Owner>();
    _stay->Start(Run(context));
}

// A battle may be decided in the moment the game comes back, before the clock has seen the time away.
void BattleTimerRoutine::Disable(game::GameContext& context) {
    if (_stay) Advance(context);
    _stay.reset();
}

// Has no end of its own: it runs until `_stay` is dropped in `Disable`.
engine::Task<> BattleTimerRoutine::Run(game::GameContext& context) {
    while (true) {
        co_await engine::NextFrame();
        Advance(context);
    }
}

void BattleTimerRoutine::Advance(game::GameContext& context) {
    const engine::DateTime now = _time.Now();
    // `exchange` hands back the last counted moment and moves it to now. A clock that was set back
    // adds 0 instead of taking time away. From 12.7, a step of 0.5 gives 13.2, and the level gets
    // 13.
    _seconds += std::max(0.0, (now - std::exchange(_countedUntil, now)).TotalSeconds());
    const auto whole = static_cast<std::int64_t>(_seconds);
    // Frames within the same second leave the view alone.
    if (std::exchange(context.LevelInfo().time, whole) == whole) return;
    if (auto* view = context.GameScreen.GetElement<game::ITimeView>()) view->UpdateTimer(whole);
}

void BattleNavigationRoutine::Enable(game::GameContext& context) {
    const auto* bar = context.GameScreen.GetElement<game::GameScreenNavigationView>();
    const auto* header = context.GameScreen.GetElement<BattleHeaderView>();
    if (!bar || !header) return;
    bar->SettingsButton().GetNode().SetActive(false);
    // Read before the move, as `Disable` needs the old places.
    _backPosition = bar->BackButton().GetNode().AnchoredPosition();
    _themePosition = bar->ThemeButton().GetNode().AnchoredPosition();
    bar->BackButton().GetNode().SetAnchoredPosition(header->BackPlace().AnchoredPosition());
    bar->ThemeButton().GetNode().SetAnchoredPosition(header->ThemePlace().AnchoredPosition());
}

void BattleNavigationRoutine::Disable(game::GameContext& context) {
    const auto* bar = context.GameScreen.GetElement<game::GameScreenNavigationView>();
    if (!bar) return;
    bar->SettingsButton().GetNode().SetActive(true);
    bar->BackButton().GetNode().SetAnchoredPosition(_backPosition);
    bar->ThemeButton().GetNode().SetAnchoredPosition(_themePosition);
}

void BattleOpponentsUIService::Enable(game::GameContext& context) {
    const game::BattleLevelComponent& battle = *game::IsBattle(context.LevelInfo());
    _header = context.GameScreen.GetElement<BattleHeaderView>();
    _header->Player().SetOpponent(battle.Player, true);
    _header->Opponent().SetOpponent(battle.Opponent, false);
}

void BattleOpponentsUIService::Disable(game::GameContext&) {
    if (!_header) return;
    _header->Player().RemoveOpponent();
    _header->Opponent().RemoveOpponent();
    _header = nullptr;
}

// Does nothing while no header is held, which is the case before `Enable` and after `Disable`.
void BattleOpponentsUIService::AllowUpdates(bool allow) {
    if (!_header) return;
    _header->Player().SetAllowUpdates(allow);
    _header->Opponent().SetAllowUpdates(allow);
}

}  // namespace battle

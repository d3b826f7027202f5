#include "features/battle/play/BattleRoutines.h"

#include <algorithm>
#include <cstdint>
#include <utility>

#include "core/time/TimeProvider.h"
#include "engine/async/Waits.h"
#include "engine/scene/Node.h"
#include "features/battle/BattleLevelComponent.h"
#include "features/battle/views/BattleHeaderView.h"
#include "game/header/GameScreenNavigationView.h"
#include "game/header/ITimeView.h"
#include "game/screen/GameContext.h"
#include "game/screen/IGameScreen.h"
#include "ui/kit/buttons/BaseButton.h"

namespace battle {

void BattleTimerRoutine::Enable(game::GameContext& context) {
    _stay = engine::MakeOwned<engine::Owner>();
    _stay->Start(Run(context));
}

engine::Task<> BattleTimerRoutine::Run(game::GameContext& context) {
    model::LevelInfo& level = context.LevelInfo();
    auto* view = context.GameScreen.GetElement<game::ITimeView>();
    auto time = static_cast<double>(level.time);
    engine::DateTime before = _time.Now();
    while (true) {
        co_await engine::NextFrame();
        const engine::DateTime now = _time.Now();
        time += std::max(0.0, (now - std::exchange(before, now)).TotalSeconds());
        const auto seconds = static_cast<std::int64_t>(time);
        if (std::exchange(level.time, seconds) != seconds && view) view->UpdateTimer(seconds);
    }
}

void BattleNavigationRoutine::Enable(game::GameContext& context) {
    const auto* bar = context.GameScreen.GetElement<game::GameScreenNavigationView>();
    const auto* header = context.GameScreen.GetElement<BattleHeaderView>();
    if (!bar || !header) return;
    bar->SettingsButton().GetNode().SetActive(false);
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
    const BattleLevelComponent& battle = *IsBattle(context.LevelInfo());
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

void BattleOpponentsUIService::AllowUpdates(bool allow) {
    if (!_header) return;
    _header->Player().SetAllowUpdates(allow);
    _header->Opponent().SetAllowUpdates(allow);
}

}  // namespace battle

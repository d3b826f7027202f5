/*
 * Handles the loss of the connection during a battle. The monitor routine watches reachability in
 * play and enters the lost state when the device is offline; that state returns to play if the
 * connection comes back in time, and otherwise records a disconnect and enters the lose state.
 * Both tie their subscriptions and tasks to a `_stay` owner, which is made on entry and dropped on
 * exit.
 */
#include "features/battle/play/ConnectionLostLevelState.h"

#include <utility>

#include "data/internet/IInternetManager.h"
#include "data/internet/IOnlineRequirement.h"
#include "engine/async/Waits.h"
#include "engine/base/Clock.h"
#include "engine/base/Guarded.h"
#include "features/battle/BattleAnalytics.h"
#include "features/battle/views/ConnectionLostDialog.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/GameContext.h"
#include "ui/activities/IDialogsManager.h"

namespace battle {
namespace {

constexpr double SecondsToReconnect = 30;

}  // namespace

void ConnectionLostLevelState::Enter(game::GameContext& context) {
    _stay = engine::MakeOwned<engine::Owner>();
    _enteredAt = engine::RealTime();
    _internet.OnReachabilityChanged.Subscribe(_stay.get(),
                                              [this, &context] { OnReachabilityChanged(context); });
    // The online requirement covers the game with a dialog of its own.
    if (_onlineRequirement.IsRequired()) return;

    // Reached only without the online requirement. With it, no dialog opens and no timeout runs
    // here, and a change of reachability decides.
    BattleLeaveSettings settings;
    settings.Exit =
        engine::Guarded(_stay.get(), [&context] { context.GetService<game::IExitHandler>()->Exit(); });
    _dialogs.Open<ConnectionLostDialog>(std::move(settings));
    _stay->Start(Timeout(context));
}

void ConnectionLostLevelState::Exit() {
    _stay.reset();
    _dialogs.Close<ConnectionLostDialog>();
}

engine::Task<> ConnectionLostLevelState::Timeout(game::GameContext& context) {
    co_await engine::Delay(SecondsToReconnect);
    Leave(context);
}

// The timeout stands while the game is in the background, so real time is asked here.
void ConnectionLostLevelState::OnReachabilityChanged(game::GameContext& context) {
    if (!_internet.IsActive()) return;
    // Back after 12 seconds, play goes on; back after 30 or more, the battle is lost even if the
    // timeout has not fired.
    if (engine::RealTime() - _enteredAt >= SecondsToReconnect) return Leave(context);
    context.Enter<game::IPlayLevelState>();
    _analytics.GetEvent<BattleNoInternetEvent>().Reconnect();
}

void ConnectionLostLevelState::Leave(game::GameContext& context) {
    // Set before the switch, because the lose state reads the win type on entry.
    game::SetBattleResult(context.LevelInfo(), false, game::BattleWinType::Disconnect);
    context.Enter<game::ILoseLevelState>();
}

void ConnectionMonitorRoutine::Enable(game::GameContext& context) {
    _stay = engine::MakeOwned<engine::Owner>();
    _internet.OnReachabilityChanged.Subscribe(_stay.get(), [this, &context] { Check(context); });
    // The device may already be offline by now, and then no change would be reported. The check
    // waits a frame so as not to switch states in the middle of `Enable`.
    _stay->Start(CheckSoon(context));
}

engine::Task<> ConnectionMonitorRoutine::CheckSoon(game::GameContext& context) {
    co_await engine::NextFrame();
    Check(context);
}

void ConnectionMonitorRoutine::Check(game::GameContext& context) {
    if (!_internet.IsActive()) context.Enter<ConnectionLostLevelState>();
}

}  // namespace battle

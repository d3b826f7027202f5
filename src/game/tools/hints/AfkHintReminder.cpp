/*
 * Suggests a hint when the player has been idle for a while. Enable subscribes to the player's
 * actions, each of which restarts the wait through SetEnabled. Remind is the coroutine that waits
 * on the level's clock, asks the view for a message and, once that message has gone, waits again.
 */
#include "game/tools/hints/AfkHintReminder.h"

#include "engine/async/Waits.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/tools/allnotes/IAllNotesService.h"
#include "game/tools/hints/IHintReminderView.h"
#include "game/tools/hints/SuggestHintMessageSettings.h"

namespace game {

using namespace engine;

void AfkHintReminder::Enable(GameContext& context) {
    // With the settings off _context stays null, which turns later calls of Disable and SetEnabled
    // into no-ops.
    if (!_settings.Get().Enabled) return;
    _context = &context;
    GameState& gameState = context.GameState;
    for (Event<>* event : {&gameState.OnUndo, &gameState.OnErase, &gameState.OnApplyHint,
                           &gameState.OnSetNote, &gameState.OnSetSymbol, &_allNotes.AllNotesClicked}) {
        event->Subscribe(this, &AfkHintReminder::ResetTimer);
    }
    ResetTimer();
}

void AfkHintReminder::Disable(GameContext&) {
    if (!_context) return;
    SetEnabled(false);
    GameState& gameState = _context->GameState;
    // This list must match the one in Enable, or an event would keep calling ResetTimer after the
    // level.
    for (Event<>* event : {&gameState.OnUndo, &gameState.OnErase, &gameState.OnApplyHint,
                           &gameState.OnSetNote, &gameState.OnSetSymbol, &_allNotes.AllNotesClicked}) {
        event->Unsubscribe(this);
    }
    _context = nullptr;
}

void AfkHintReminder::SetEnabled(bool isEnabled) {
    // The running wait is cancelled first, so at most one Remind is active. A cancelled source
    // cannot be used again, hence the new one below.
    _timer.Cancel();
    if (!isEnabled || !_context) return;
    _timer = CancellationSource();
    Start(Remind(_timer.Token()));
}

// The wait is measured by the level's clock, which stands while the player cannot play.
Task<> AfkHintReminder::Remind(CancellationToken stop) {
    const std::shared_ptr<model::LevelInfo> level = _context->GameState.SharedLevelInfo();
    const int inactiveTime = GetInactiveTime();
    while (true) {
        // If the clock shows 100 and the inactive time is 30, the message is due at 130. Each
        // round starts from the current time, so the time a message was on show does not count.
        const std::int64_t end = level->time + inactiveTime;
        co_await Until([&] { return level->time >= end; }, {.token = stop});
        // The flag is shared because the toast may call back after a cancelled coroutine and its
        // locals are gone.
        const auto hasGone = std::make_shared<bool>(false);
        _view.TryShowMessage("inactive_time", [hasGone] { *hasGone = true; });
        co_await Until([hasGone] { return *hasGone; }, {.token = stop});
    }
}

int AfkHintReminder::GetInactiveTime() const {
    const SuggestHintMessageSettings& settings = _settings.Get();
    const model::LevelInfo& level = _context->LevelInfo();
    const bool hasOwnTime = IsDefaultGameMode(level) || IsDaily(level);
    // Override needs an entry for the complexity of each default or daily level, since at() does
    // not add a missing one.
    return hasOwnTime ? settings.Override.at(level.complexityType) : settings.DefaultUserInactiveTime;
}

}  // namespace game

/*
 * Adds up frame time while play is not held up by a dialog, and writes whole seconds to the level
 * and its view. The loop in Run has no end of its own; Disable stops it by dropping its owner.
 */
#include "game/play/LevelTimerRoutine.h"

#include "engine/async/Waits.h"
#include "game/header/ITimeView.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/IGameScreen.h"
#include "ui/activities/IDialogsManager.h"

namespace game {

using namespace engine;

void LevelTimerRoutine::Enable(GameContext& context) {
    _stay = MakeOwned<Owner>();
    _stay->Start(Run(context));
}
void LevelTimerRoutine::Disable(GameContext&) {
    _stay.reset();
}

Task<> LevelTimerRoutine::Run(GameContext& context) {
    model::LevelInfo& level = context.LevelInfo();
    auto* view = context.GameScreen.GetElement<ITimeView>();
    double time = static_cast<double>(level.time);
    while (true) {
        co_await NextFrame();
        if (!MayRun()) continue;
        // Fractions are kept here: 12.6 plus a frame of 0.5 gives 13.1, so 13 is stored and shown
        // once.
        time += FrameLoop::Current().Delta();
        const auto seconds = static_cast<std::int64_t>(time);
        if (seconds == level.time) continue;
        level.time = seconds;
        if (view) view->UpdateTimer(seconds);
    }
}

bool LevelTimerRoutine::MayRun() const {
    const int dialogs = _dialogsManager.OpenedCount();
    // Two or more dialogs stop the clock; a single one decides for itself.
    if (dialogs != 1) return dialogs == 0;
    ui::IDialog* dialog = _dialogsManager.Current();
    const auto* permission = dynamic_cast<ILevelTimerUpdatePermission*>(dialog);
    return !dialog || (permission && permission->AllowTimerUpdate());
}

}  // namespace game

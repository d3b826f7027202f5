#include "features/battle/play/BattleExitHandler.h"

#include <utility>

#include "engine/base/Guarded.h"
#include "features/battle/BattleLevelComponent.h"
#include "features/battle/views/BattleExitDialog.h"
#include "game/play/LevelStates.h"
#include "game/screen/GameContext.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"

namespace battle {

class BattleScreenView;

bool BattleExitHandler::Back() {
    if (!_context) {
        Exit();
        return true;
    }
    BattleLeaveSettings settings;
    settings.Exit = engine::Guarded(this, [this] { Exit(); });
    _dialogs.Open<BattleExitDialog>(std::move(settings));
    return true;
}

void BattleExitHandler::Exit() {
    _dialogs.Close<BattleExitDialog>();
    if (_context && !HasBattleResult(_context->LevelInfo())) {
        SetBattleResult(_context->LevelInfo(), false, BattleWinType::Surrender);
        _context->Enter<game::ILoseLevelState>();
    }
    ui::IScreensManager& screens = _screens;  // This handler may end with the game screen.
    screens.Open<BattleScreenView>({}, ui::ScreenOpenOptions::PopTo);
    // The battle screen refuses when the week has ended meanwhile and no other has begun.
    if (!screens.IsInStack<BattleScreenView>())
        screens.Open(screens.DefaultScreenType(), {}, ui::ScreenOpenOptions::PopTo);
}

}  // namespace battle

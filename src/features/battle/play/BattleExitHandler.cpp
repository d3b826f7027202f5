#include "features/battle/play/BattleExitHandler.h"

#include <utility>

#include "engine/base/Guarded.h"
#include "features/battle/views/BattleExitDialog.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/GameContext.h"
#include "game/level/LevelStates.h"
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
    if (_context && !game::HasBattleResult(_context->LevelInfo())) {
        game::SetBattleResult(_context->LevelInfo(), false, game::BattleWinType::Surrender);
        _context->Enter<game::ILoseLevelState>();
    }
    ui::IScreensManager& screens = _screens;  // This handler may end with the game screen.
    screens.Open<BattleScreenView>({}, ui::ScreenOpenOptions::PopTo);
    // The battle screen refuses when the week has ended meanwhile and no other has begun.
    if (!screens.IsInStack<BattleScreenView>())
        screens.Open(screens.DefaultScreenType(), {}, ui::ScreenOpenOptions::PopTo);
}

}  // namespace battle

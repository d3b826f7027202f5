#pragma once

#include "engine/base/Owner.h"
#include "game/level/GameServices.h"

namespace ui {
class IDialogsManager;
class IScreensManager;
}  // namespace ui

namespace battle {

// Leaving a battle gives it up, so the player is asked first.
class BattleExitHandler final : public game::IExitHandler, public engine::Owner {
public:
    BattleExitHandler(ui::IScreensManager& screens, ui::IDialogsManager& dialogs)
        : _screens(screens), _dialogs(dialogs) {}

    void Enable(game::GameContext& context) override { _context = &context; }
    void Disable(game::GameContext&) override { _context = nullptr; }
    bool Back() override;
    void Exit() override;

private:
    ui::IScreensManager& _screens;
    ui::IDialogsManager& _dialogs;
    game::GameContext* _context = nullptr;
};

}  // namespace battle

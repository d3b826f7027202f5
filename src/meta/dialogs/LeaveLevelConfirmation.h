/*
 * Declares the service that stands between a wish to leave and the exit itself. `Enable` and
 * `Disable` mark the time in which there is a level whose board can be hidden.
 */
#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/async/Task.h"
#include "game/level/GameServices.h"
#include "game/modes/ILeaveLevelConfirmation.h"

namespace ui {
class IDialogsManager;
}

namespace meta {

class LevelConfirmationSettings;

// Hides the board's digits while the player decides whether to leave.
class LeaveLevelConfirmation final : public game::ILeaveLevelConfirmation,
                                     public virtual game::IGameService,
                                     public game::IGameCompletedListener,
                                     public engine::Owner {
public:
    LeaveLevelConfirmation(ui::IDialogsManager& dialogsManager,
                           data::IConfigProvider<LevelConfirmationSettings>& settings)
        : _dialogsManager(dialogsManager), _settings(settings) {}

    void Enable(game::GameContext& context) override { _context = &context; }
    void Disable(game::GameContext&) override;
    void OnGameCompleted(game::GameState&, bool) override;
    // With the question turned off, `exit` runs before this returns; otherwise it is handed to the
    // dialog and runs only on a yes.
    void Confirm(std::function<void()> exit, game::ProgressState state) override;

private:
    engine::Task<> HideGrid();

    ui::IDialogsManager& _dialogsManager;
    data::IConfigProvider<LevelConfirmationSettings>& _settings;
    // Null outside a level; then the question can still be asked, but no cells are hidden.
    game::GameContext* _context = nullptr;
};

}  // namespace meta

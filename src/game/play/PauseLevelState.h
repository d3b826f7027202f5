/*
 * Declares the pause state, which opens its dialog on entering and closes it on leaving.
 */
#pragma once

#include "game/level/LevelStates.h"

namespace ui {
class IDialogsManager;
}

namespace game {

class IBoosterTimerStop;

// Hides the digits behind the pause dialog.
class PauseLevelState : public IPauseLevelState {
public:
    PauseLevelState(ui::IDialogsManager& dialogsManager, IBoosterTimerStop& boosterTimerStop)
        : _dialogsManager(dialogsManager), _boosterTimerStop(boosterTimerStop) {}

    void Enter(GameContext& context) override;
    void Exit() override;

private:
    // The way back to play, reached only through the dialog's callback, which first checks that
    // the level still runs.
    void Continue(GameContext& context);

    ui::IDialogsManager& _dialogsManager;
    IBoosterTimerStop& _boosterTimerStop;
};

}  // namespace game

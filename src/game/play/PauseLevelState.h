#pragma once

#include "game/play/LevelStates.h"

namespace meta {
class IBoosterTimerStop;
}
namespace ui {
class IDialogsManager;
}

namespace game {

// Hides the digits behind the pause dialog.
class PauseLevelState : public IPauseLevelState {
public:
    PauseLevelState(ui::IDialogsManager& dialogsManager, meta::IBoosterTimerStop& boosterTimerStop)
        : _dialogsManager(dialogsManager), _boosterTimerStop(boosterTimerStop) {}

    void Enter(GameContext& context) override;
    void Exit() override;

private:
    void Continue(GameContext& context);

    ui::IDialogsManager& _dialogsManager;
    meta::IBoosterTimerStop& _boosterTimerStop;
};

}  // namespace game

#pragma once

#include <optional>

#include "engine/async/Task.h"
#include "game/level/LevelStates.h"

namespace model {
class LevelInfo;
}
namespace ui {
class IDialogsManager;
class IInputBlock;
}  // namespace ui

namespace game {

class DefeatDialogSettings;
class IBoosterController;
class ICasualtiesController;
class ILevelEvent;

// No life is left: the player goes on with another one, begins again, plays another level or leaves.
class LoseLevelState : public ILoseLevelState, public engine::Owner {
public:
    enum class ExitType { Exit, Continue, Restart, NewGame };

    LoseLevelState(ui::IDialogsManager& dialogsManager, ui::IInputBlock& inputBlock, ILevelEvent& levelEvent,
                   IBoosterController& boosterController, ICasualtiesController& casualtiesController)
        : _dialogsManager(dialogsManager),
          _inputBlock(inputBlock),
          _levelEvent(levelEvent),
          _boosterController(boosterController),
          _casualtiesController(casualtiesController) {}

    void Enter(GameContext& context) override;
    void Exit() override;

protected:
    // Handles the first way out that the player takes. Only giving up counts as a loss.
    virtual void OnExit(GameContext& context, ExitType type);
    virtual engine::Task<> DefeatAsync();

private:
    std::shared_ptr<DefeatDialogSettings> MakeSettings(GameContext& context);
    void SetExitType(ExitType type);
    void Continue();
    void Restart();
    void StartNewGame(std::shared_ptr<model::LevelInfo> level);
    void CloseDialogs();
    void RemoveFromHistory();

    ui::IDialogsManager& _dialogsManager;
    ui::IInputBlock& _inputBlock;
    ILevelEvent& _levelEvent;
    IBoosterController& _boosterController;
    ICasualtiesController& _casualtiesController;
    GameContext* _gameContext = nullptr;
    std::optional<ExitType> _exitType;
};

}  // namespace game

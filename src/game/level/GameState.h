#pragma once

#include "data/storage/ValueContainers.h"
#include "model/LevelInfo.h"

namespace core {
class IAudioManager;
class IVibrationService;
}  // namespace core

namespace game {

class GameState;

// May forgive a wrong entry, which then is no mistake.
class IErrorHandler {
public:
    virtual ~IErrorHandler() = default;
    virtual bool HandleError(GameState& gameState, model::LevelCell& cell, int symbol) = 0;
};

// The rules of one level in play: turns what the player does into changes of the level, sounds and events, on
// which everything else on the game screen relies. Values are masks.
class GameState final : public engine::Owner {
public:
    GameState(std::shared_ptr<model::LevelInfo> levelInfo, bool alwaysSelectCell,
              core::IVibrationService& vibrationService, core::IAudioManager& audioManager);

    engine::Event<> UpdateStateEvent;                   // the board looks different
    engine::Event<> LevelChanges;                       // in this frame, and by more than its selection
    engine::Event<model::LevelCell&> SuccessGameEvent;  // the level is solved, by this cell
    engine::Event<model::LevelCell&> SuccessItemEvent;  // the cell has become right
    engine::Event<model::LevelCell&> GridCompleted;     // the cell's grid is complete, while others are open
    engine::Event<model::LevelCell&> WrongItemEvent;    // a wrong digit was entered
    engine::Event<> DefeatEvent;                        // no life is left
    engine::Event<> OnErase;
    engine::Event<> OnUndo;
    engine::Event<> UndoHidden;  // the step to take back changes only notes out of sight, and was left
    engine::Event<> OnApplyHint;
    engine::Event<const model::LevelCell&> HintGiven;  // a hint has filled the cell
    engine::Event<> OnSetNote;
    engine::Event<> OnSetSymbol;
    engine::Event<int, int> ActiveGridChanged;  // previous and current

    // This is true while digits are entered as notes.
    data::ValueContainer<bool> IsNote;
    // If this is set, one cell always stays selected.
    const bool AlwaysSelectCell;
    // This is set while the level is really being played, between its opening and its end.
    bool Activity = false;

    model::LevelInfo& LevelInfo() const { return *_levelInfo; }
    const std::shared_ptr<model::LevelInfo>& SharedLevelInfo() const { return _levelInfo; }

    // Selects a cell. This is the only place that notices a solved cell or level, since each entry is
    // followed by a selection.
    void Select(model::LevelCell* cell, bool canDeselect, bool isRunUpdate);
    void FirstSelect();
    void Select(int value);
    void SelectForAllGrids(int value);
    void ClearSelection();
    // Raises the update event. Code that has changed the level directly calls this.
    void RunUpdateStateEvent();

    // Enters a digit or a note. A note takes the place of a wrong digit. A cell that is right does not change
    // any more.
    void UpdateItemGrid(model::LevelCell* cell, int value, IErrorHandler* errorHandler, bool select);
    void SetNote(model::LevelCell& cell, int note);
    void SetSymbol(model::LevelCell& cell, int symbol, IErrorHandler* errorHandler);

    void Undo();
    void EraseSelected();
    // Fills the selected cell, or any that is open.
    void ApplyHint();
    // Wins a level whose board is full already, as after the automatic finish.
    void AutoFinish();
    void SetActiveGrid(int index);
    void Restart() { _levelInfo->Restart(); }

private:
    void Remember(const model::LevelCell& cell);
    void ReplaceDigitByNote(model::LevelCell& cell, int note);
    model::LevelCell* FindHintTarget();

    core::IVibrationService& _vibrationService;
    core::IAudioManager& _audioManager;
    std::shared_ptr<model::LevelInfo> _levelInfo;
};

}  // namespace game

#pragma once

#include <cstdint>
#include <deque>
#include <memory>

#include "engine/container/ComponentsContainer.h"
#include "model/ComplexityType.h"
#include "model/HistoryHelper.h"
#include "model/PerGridData.h"

namespace model {

class LevelDefinition;

// What a game mode attaches to a level.
class ILevelComponent {
public:
    virtual ~ILevelComponent() = default;
};

// What the player paid to open a level.
enum class LevelPrice { None, Free, Ad };

// A level in play: its cells, counters, selection and history, the rules that need no screen, and the parts
// that the game modes attach.
class LevelInfo : public engine::ComponentsContainer<ILevelComponent> {
public:
    LevelInfo();
    // Throws when problem and solution do not fit together.
    LevelInfo(std::shared_ptr<LevelDefinition> definition, int index, model::ComplexityType complexityType);
    ~LevelInfo() override;

    HistoryHelper history;
    int index = 0;  // in the source that the level came from
    ComplexityType complexityType = ComplexityType::Easy;
    std::int64_t time = 0;  // seconds played
    LevelPrice price = LevelPrice::None;
    int openCount = 0;  // since the last start
    int startCount = 0;
    int usedHints = 0;        // in all starts together
    int mistakesCount = 0;    // in all starts together
    int activeGridIndex = 0;  // the grid in which the player works

    const std::shared_ptr<LevelDefinition>& Definition() const { return _definition; }
    // Returns the values that the player sees, in all grids.
    const SudokuGrid& CurrentSolution() const { return *_currentSolution; }
    std::deque<PerGridData>& AllGrids() { return _allGrids; }
    const std::deque<PerGridData>& AllGrids() const { return _allGrids; }
    PerGridData& ActiveGridData() { return _allGrids.at(activeGridIndex); }

    bool IsReopen() const { return openCount > 1; }
    // Returns true if every problem and its solution have as many cells as their grid.
    bool IsValid() const;
    bool IsSolved() const;

    // A right value counts, takes the notes of its peers away and can never be undone. Whether a wrong one is
    // a mistake is for the caller to say. A cell that is right stays as it is.
    void SetValue(LevelCell& cell, int mask);
    void ApplyHint(LevelCell& cell);
    void Mistake();
    // Takes back the newest step that still changes something; where grids overlap, the newest in the active
    // grid. Hints stay. A step that would only change notes out of sight is left, and the result is false.
    // Where grids overlap, this holds for the player's own notes alone.
    bool Undo();
    void Open() { ++openCount; }
    void Restart();

    LevelCell* Selected() const { return _selected; }
    int SelectedValue() const { return _selectedValue; }
    void ClearSelection();
    // Selects a cell, which may be null, and highlights its grid. Selecting the same cell again takes the
    // selection away when `canDeselect` is set. Returns true if the cell's grid is complete.
    bool Select(LevelCell* cell, bool canDeselect);
    // Highlights a value in the active grid or in all of them.
    void Select(int mask);
    void SelectForAllGrids(int mask);
    static void SelectValue(int mask, PerGridData& grid);

private:
    void RemoveNotesOfPeers(LevelCell& cell, int mask);
    bool IsHidden(const HistoryGroup& step);

    std::shared_ptr<LevelDefinition> _definition;
    std::unique_ptr<SudokuGrid> _currentSolution;
    std::deque<PerGridData> _allGrids;  // indexed by the grid's number
    LevelCell* _selected = nullptr;
    int _selectedValue = 0;
};

}  // namespace model

#pragma once

namespace model {

// How the value of a cell is shown.
enum class SymbolStateType { Usual, Success, Error, Select };

// What a cell holds: masks of its values and notes. Cells of overlapping grids that lie on one place share
// it.
class SymbolInfo {
public:
    SymbolInfo(int problem, int solution, int currentSolution)
        : problem(problem), solution(solution), currentSolution(currentSolution) {}

    int problem;                  // the given value, 0 for a cell that the player fills
    int solution;                 // the right value
    int currentSolution;          // the value the cell holds now
    bool allNotesActive = false;  // the automatic notes are shown, not the player's own
    int allNotes = 0;
    int notes = 0;
    bool succeededLastTime = false;  // the right value came in and nobody has announced it yet

    bool IsEmpty() const { return currentSolution == 0; }
    bool IsFull() const { return !IsEmpty(); }
    bool IsRightSolution() const { return currentSolution == solution; }
    bool IsWrongSolution() const { return !IsRightSolution(); }  // true for an empty cell
    model::SymbolStateType SymbolStateType() const {
        if (IsWrongSolution()) return model::SymbolStateType::Error;
        return currentSolution == problem ? model::SymbolStateType::Usual : model::SymbolStateType::Success;
    }

    // Returns true if the value changed. The right value clears the notes.
    bool SetValue(int mask) {
        if (mask == currentSolution) return false;
        currentSolution = mask;
        if (mask == solution) {
            ClearNotes();
            succeededLastTime = true;
        }
        return true;
    }
    void Erase() {
        SetValue(0);
        ClearNotes();
    }
    void Restart() {
        ClearNotes();
        currentSolution = problem;
    }

    // Returns the notes that are shown: the automatic ones or the player's own.
    int NoteSet() const { return allNotesActive ? allNotes : notes; }
    void SetNoteSet(int mask) { (allNotesActive ? allNotes : notes) = mask; }
    void ToggleNote(int mask) { SetNoteSet((NoteSet() & mask) != 0 ? NoteSet() & ~mask : NoteSet() | mask); }
    void RemoveNoteFromAllSets(int mask) {
        allNotes &= ~mask;
        notes &= ~mask;
    }
    void ClearNotes() { allNotes = notes = 0; }
};

}  // namespace model

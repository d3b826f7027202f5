#pragma once

#include <deque>
#include <optional>
#include <vector>

namespace model {

class LevelCell;
class PerGridData;

// What a cell held before it was changed.
struct HistoryItem {
    int grid = 0;
    int index = 0;
    int symbol = 0;
    int notes = 0;
    int allNotes = 0;

    static HistoryItem FromCell(const LevelCell& cell);
    friend bool operator==(const HistoryItem&, const HistoryItem&) = default;
};

// One step that can be taken back. It holds one cell, or all whose automatic notes changed together.
struct HistoryGroup {
    std::vector<HistoryItem> items;

    static HistoryGroup FromCell(const LevelCell& cell) { return {{HistoryItem::FromCell(cell)}}; }
    friend bool operator==(const HistoryGroup&, const HistoryGroup&) = default;
};

// The steps of a level that can be taken back. The rules of play rewrite them: nobody can undo a right value
// or bring back a note that the rules have struck out. An entry for a cell also applies to its twins in
// overlapping grids.
class HistoryHelper {
public:
    static constexpr int Capacity = 100;

    bool IsEmpty() const { return _items.empty(); }
    // Returns the steps, oldest first.
    const std::deque<HistoryGroup>& Items() const { return _items; }

    // If the history is full, the oldest step is dropped.
    void AddGroup(HistoryGroup group);
    // Takes the newest step out.
    std::optional<HistoryGroup> Undo();
    HistoryGroup Undo(int position);
    // Takes the newest step out that shows in the active grid.
    std::optional<HistoryGroup> Undo(std::deque<PerGridData>& grids, const PerGridData& active);

    // Takes the cell out of all steps, and drops those that held no other.
    void RemoveAll(LevelCell& cell);
    void RemoveFromNoteSetsAt(LevelCell& cell, int mask);
    // Gives the older states of the cell the automatic notes that it has now.
    void PopulateAllNotes(LevelCell& cell);
    void Restart() { _items.clear(); }

private:
    template <class Action>
    void ForEachItemOf(LevelCell& cell, const Action& action);

    std::deque<HistoryGroup> _items;
};

}  // namespace model

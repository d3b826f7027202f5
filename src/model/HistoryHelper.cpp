/*
 * Keeps the steps in a deque, oldest in front, and edits them in place while play goes on. Both
 * searching forms of Undo end in the one that takes a position, which hands the step out and
 * writes to no cell. An item names its cell by grid and index, so edits for a cell go through all
 * its twins, whichever of them was recorded.
 */
#include "model/HistoryHelper.h"

#include <algorithm>

#include "model/PerGridData.h"

namespace model {
namespace {

bool Matches(const HistoryItem& item, const LevelCell& cell) {
    return item.index == cell.Index() && item.grid == cell.GridData().Index();
}

}  // namespace

HistoryItem HistoryItem::FromCell(const LevelCell& cell) {
    const SymbolInfo& info = cell.SymbolInfo();
    return {cell.GridData().Index(), cell.Index(), info.currentSolution, info.notes, info.allNotes};
}

void HistoryHelper::AddGroup(HistoryGroup group) {
    _items.push_back(std::move(group));
    if (_items.size() > Capacity) _items.pop_front();
}

std::optional<HistoryGroup> HistoryHelper::Undo() {
    if (IsEmpty()) return std::nullopt;
    return Undo(static_cast<int>(_items.size()) - 1);
}

HistoryGroup HistoryHelper::Undo(int position) {
    // The group is moved out first, because erasing destroys its place in the deque. A position
    // out of range throws.
    HistoryGroup group = std::move(_items.at(position));
    _items.erase(_items.begin() + position);
    return group;
}

std::optional<HistoryGroup> HistoryHelper::Undo(std::deque<PerGridData>& grids, const PerGridData& active) {
    const auto touchesActive = [&](const HistoryItem& item) {
        bool touches = false;
        grids.at(item.grid)[item.index].ForEachTwin(
            [&](const LevelCell& twin) { touches |= &twin.GridData() == &active; });
        return touches;
    };
    // The step may come from the middle: if the newest two of five steps touch only other grids,
    // position 2 is taken, and the two after it stay in the history.
    for (int position = static_cast<int>(_items.size()) - 1; position >= 0; --position) {
        if (std::ranges::any_of(_items[position].items, touchesActive)) return Undo(position);
    }
    return std::nullopt;
}

void HistoryHelper::RemoveAll(LevelCell& cell) {
    cell.ForEachTwin([&](const LevelCell& twin) {
        for (HistoryGroup& group : _items) {
            std::erase_if(group.items, [&](const HistoryItem& item) { return Matches(item, twin); });
        }
    });
    // A group left without items would be a step that changes nothing when it is undone.
    std::erase_if(_items, [](const HistoryGroup& group) { return group.items.empty(); });
}

template <class Action>
void HistoryHelper::ForEachItemOf(LevelCell& cell, const Action& action) {
    cell.ForEachTwin([&](const LevelCell& twin) {
        for (HistoryGroup& group : _items) {
            for (HistoryItem& item : group.items) {
                if (Matches(item, twin)) action(item);
            }
        }
    });
}

void HistoryHelper::RemoveFromNoteSetsAt(LevelCell& cell, int mask) {
    ForEachItemOf(cell, [&](HistoryItem& item) {
        // With notes 0b0110 and mask 0b0010, 0b0100 remains.
        item.notes &= ~mask;
        item.allNotes &= ~mask;
    });
}

void HistoryHelper::PopulateAllNotes(LevelCell& cell) {
    ForEachItemOf(cell, [&](HistoryItem& item) { item.allNotes = cell.SymbolInfo().allNotes; });
}

}  // namespace model

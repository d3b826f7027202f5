#pragma once

#include <deque>
#include <limits>
#include <vector>

#include "tools/generator/solver/Board.h"

namespace generator {

// Finds out in how many ways the empty cells of a puzzle can be filled, all its grids together. It takes
// what is forced first and then the most constrained cell, so it is quick on grids of every size. One search
// serves many boards of the same layout.
class CompletionSearch {
public:
    explicit CompletionSearch(const Layout& layout) : _layout(layout) {}

    // Counts no further than the limit, and only what it finds with so many guesses.
    int CountSolutions(const Board& board, int limit,
                       std::int64_t guesses = std::numeric_limits<std::int64_t>::max());
    bool CanComplete(const Board& board) { return CountSolutions(board, 1) != 0; }
    // Returns the values of all cells in the solution found last.
    const std::vector<Mask>& Solution() const { return _solution; }

private:
    struct State {
        std::vector<Mask> numbers;
        std::vector<Mask> possible;
        std::vector<Mask> missing;
        int open = 0;
    };

    bool Assign(State& state, int cell, Mask value);
    bool AssignForced(State& state);
    bool AssignHidden(State& state, int unit);
    int ChooseCell(const State& state) const;
    void Search(int depth);

    const Layout& _layout;
    std::deque<State> _states;  // by depth
    std::vector<std::uint16_t> _forced;
    std::vector<Mask> _solution;
    int _limit = 0;
    std::int64_t _guesses = 0;  // the guesses that are left
    int _found = 0;
};

}  // namespace generator

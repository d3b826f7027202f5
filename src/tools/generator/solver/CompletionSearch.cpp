/*
 * Counts solutions by depth-first search over copies of a puzzle state. The board is read once
 * into the state of depth 0. Cells with one value left go to a shared queue, and filling them
 * narrows their peers until the queue runs dry. Then units are scanned for values with one place
 * left, and a value is guessed, in a copy one level deeper, once such scans fill nothing more. A
 * contradiction abandons the state it arose in.
 */
#include "tools/generator/solver/CompletionSearch.h"

#include <algorithm>
#include <bit>

namespace generator {

int CompletionSearch::CountSolutions(const Board& board, int limit, std::int64_t guesses) {
    if (_states.empty()) _states.emplace_back();
    State& state = _states.front();
    state.numbers.resize(_layout.CellsCount());
    state.possible.resize(_layout.CellsCount());
    state.missing.resize(_layout.UnitsCount());
    state.open = 0;
    _forced.clear();
    _found = 0;
    _limit = limit;
    _guesses = guesses;
    for (int cell = 0; cell < _layout.CellsCount(); ++cell) {
        state.numbers[cell] = board[cell];
        state.possible[cell] = board.GetPossibleValues(cell);
        if (board[cell] != 0) continue;
        ++state.open;
        if (state.possible[cell] == 0) return 0;
        if (std::has_single_bit(state.possible[cell])) _forced.push_back(static_cast<std::uint16_t>(cell));
    }
    for (const GridLayout& grid : _layout.Grids()) {
        for (const Unit& unit : grid.units) state.missing[unit.number] = board.PossibleValues(unit);
    }
    if (AssignForced(state)) Search(0);
    return _found;
}

// Fills the cell together with its twins, each of which counts as open on its own. If a peer is
// left without values the result is false and the state is half updated, so the caller must give
// it up.
bool CompletionSearch::Assign(State& state, int cell, Mask value) {
    for (const int twin : _layout.Twins(cell)) {
        state.numbers[twin] = value;
        state.possible[twin] = 0;
        --state.open;
    }
    const int others = ~value;
    for (const int unit : _layout.UnitsAt(cell)) state.missing[unit] &= others;
    for (const int peer : _layout.Peers(cell)) {
        const Mask before = state.possible[peer];
        if (!(before & value)) continue;
        const Mask rest = before & others;
        state.possible[peer] = rest;
        if (rest == 0) return false;
        if (std::has_single_bit(rest)) _forced.push_back(static_cast<std::uint16_t>(peer));
    }
    return true;
}

// Fills cells that have one value left.
bool CompletionSearch::AssignForced(State& state) {
    while (!_forced.empty()) {
        const int cell = _forced.back();
        _forced.pop_back();
        // A cell can be filled through its twin while it still waits in the queue. Its set is then
        // empty and it is skipped.
        if (state.possible[cell] != 0 && !Assign(state, cell, state.possible[cell])) return false;
    }
    return true;
}

// Fills cells that alone can take a value which the unit lacks.
bool CompletionSearch::AssignHidden(State& state, int unit) {
    const std::span<const std::uint16_t> cells = _layout.CellsOf(unit);
    Mask once = 0;
    Mask twice = 0;
    for (const int cell : cells) {
        // Two masks count up to two: for cells with 011, 110 and 110, once ends as 111 and twice
        // as 110, so alone is 001 and goes to the first cell.
        twice |= once & state.possible[cell];
        once |= state.possible[cell];
    }
    if (state.missing[unit] & ~once) return false;
    const Mask alone = once & ~twice;
    if (alone == 0) return true;
    for (const int cell : cells) {
        const Mask value = state.possible[cell] & alone;
        if (value == 0) continue;
        // One cell cannot take two values that both have no other place.
        if (!std::has_single_bit(value) || !Assign(state, cell, value)) return false;
    }
    return AssignForced(state);
}

int CompletionSearch::ChooseCell(const State& state) const {
    int best = -1;
    int fewest = 17;
    for (int cell = 0; cell < _layout.CellsCount(); ++cell) {
        if (state.possible[cell] == 0) continue;
        const int count = std::popcount(state.possible[cell]);
        if (count >= fewest) continue;
        best = cell;
        fewest = count;
        // Single values were filled before the search gets here, so no open cell has fewer than
        // two.
        if (count == 2) break;
    }
    return best;
}

void CompletionSearch::Search(int depth) {
    State& state = _states[depth];
    // A fill can leave a single place in a unit already passed, so passes repeat until one fills
    // nothing.
    for (int open = -1; open != state.open && state.open != 0;) {
        open = state.open;
        for (int unit = 0; unit < _layout.UnitsCount(); ++unit) {
            if (state.missing[unit] == 0) continue;
            if (!AssignHidden(state, unit)) {
                _forced.clear();
                return;
            }
        }
    }
    if (state.open == 0) {
        // Written only on success: after a count of zero the previous solution is still there, and
        // BruteforceSolver reads it after failed tries.
        _solution = state.numbers;
        ++_found;
        return;
    }
    const int cell = ChooseCell(state);
    // Growing a deque at its end keeps references to its elements valid, so the states held by
    // this call and its callers survive.
    if (static_cast<int>(_states.size()) == depth + 1) _states.emplace_back();
    State& next = _states[depth + 1];
    // When the guesses run out the count is only a lower bound, and zero no longer proves that
    // there is no solution.
    for (unsigned values = state.possible[cell]; values != 0 && _found < _limit && _guesses > 0;
         values &= values - 1) {
        --_guesses;
        next = state;
        // A failed guess may have left cells in the queue that belong to the abandoned copy.
        _forced.clear();
        if (Assign(next, cell, Lowest(static_cast<Mask>(values))) && AssignForced(next)) Search(depth + 1);
    }
}

}  // namespace generator

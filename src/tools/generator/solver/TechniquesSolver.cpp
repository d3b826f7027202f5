/*
 * Runs a list of techniques over the grids of a board until each grid is solved or stuck. Solve
 * sets up a Solving and hands it to Continue, which goes round the grids; MakeProgress exhausts
 * the techniques in one of them. Progress in one grid reopens the stuck ones, since they may share
 * cells.
 */
#include "tools/generator/solver/TechniquesSolver.h"

#include <algorithm>
#include <optional>

#include "tools/generator/logging/CommonMessages.h"
#include "tools/generator/solver/SolutionLogger.h"

namespace generator {

Solving::Solving(const Board& puzzle, ISolutionLogger* solutionLogger)
    : board(puzzle), logger(solutionLogger) {
    for (int i = 0; i < board.GridsCount(); ++i) notes.emplace_back(BoardGrid(board, i), logger);
}

Solving& Solving::operator=(const Solving& other) {
    if (this == &other) return *this;
    board = other.board;
    // Notes are matched by index, so both sides need the same number of grids. The logger is not
    // taken over, which leaves a copy-constructed Solving without one.
    for (std::size_t i = 0; i < notes.size(); ++i) notes[i].CopyFrom(other.notes[i]);
    return *this;
}

bool TechniquesSolver::MakeProgress(Notes& notes, ISolvingObserver* observer) const {
    bool hasProgress = false;
    for (auto technique = _techniques.begin(); technique != _techniques.end();) {
        const int steps = (*technique)->Apply(notes);
        if (steps == 0) {
            ++technique;
            continue;
        }
        if (observer) observer->OnSteps(**technique, steps);
        hasProgress = true;
        // After a success the search starts over, so a later technique runs only when all earlier
        // ones return 0 on the present notes.
        technique = _techniques.begin();
    }
    return hasProgress;
}

bool TechniquesSolver::Solve(Board& board, ISolutionLogger* logger, ISolvingObserver* observer) const {
    Solving solving(board, logger);
    const bool isSolved = Continue(solving, observer);
    // The caller gets the cells filled so far even when the puzzle stays unsolved.
    board = std::move(solving.board);
    return isSolved;
}

bool TechniquesSolver::Continue(Solving& solving, ISolvingObserver* observer) const {
    if (_techniques.empty()) return false;
    enum class State { Unchecked, Stuck, Solved };
    const int count = solving.board.GridsCount();
    std::vector<State> states(count, State::Unchecked);
    std::optional<State> outcome;  // of the last visit, when it got somewhere
    const auto unchecked = [&] { return std::ranges::find(states, State::Unchecked); };

    for (int i = 0;; i = (i + 1) % count) {
        // An unchecked grid exists here, because the loop returns as soon as none is left.
        if (states[i] == State::Solved) i = static_cast<int>(unchecked() - states.begin());
        Notes& notes = solving.notes[i];
        // Visits to other grids may have filled shared cells, which these notes do not know about
        // yet.
        notes.RemoveImpossibleNotes();
        if (solving.logger && outcome) {
            solving.logger->Log(outcome == State::Solved ? CommonMessages::GridSolved
                                                         : CommonMessages::ChangeGrid);
        }
        if (observer && outcome == State::Stuck) observer->OnGridChange();

        const bool hasProgress = MakeProgress(notes, observer);
        // Overlapping grids share cells, so what was found here may help there.
        if (hasProgress) std::ranges::replace(states, State::Stuck, State::Unchecked);
        // This comes after the reopening, so the grid just worked on is not itself reopened. With
        // two grids, progress in grid 1 turns a stuck grid 0 back to unchecked, while grid 1
        // becomes stuck or solved.
        states[i] = notes.Grid().IsSolved() ? State::Solved : State::Stuck;
        outcome = hasProgress ? std::optional(states[i]) : std::nullopt;
        if (unchecked() == states.end()) return std::ranges::count(states, State::Stuck) == 0;
    }
}

}  // namespace generator

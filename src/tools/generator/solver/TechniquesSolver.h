#pragma once

#include "tools/generator/solver/SudokuSolver.h"
#include "tools/generator/solver/Technique.h"

namespace generator {

// Hears how a solution goes on.
class ISolvingObserver {
public:
    virtual ~ISolvingObserver() = default;
    virtual void OnSteps(const Technique& technique, int steps) = 0;
    // This is called when the solver has made progress in a grid without finishing it, and turns to an
    // overlapping one.
    virtual void OnGridChange() = 0;
};

// A puzzle that a solver is at work on, with its notes. Its copy goes on from the same place.
class Solving {
public:
    explicit Solving(const Board& puzzle, ISolutionLogger* logger = nullptr);
    Solving(const Solving& other) : Solving(other.board) { *this = other; }
    Solving& operator=(const Solving& other);

    Board board;
    std::vector<Notes> notes;  // one for each grid
    ISolutionLogger* logger;
};

// Solves the way a person does, with a list of techniques: each is tried only after all before it have
// nothing left to do.
class TechniquesSolver final : public ISudokuSolver {
public:
    explicit TechniquesSolver(TechniquesCollection techniques) : _techniques(std::move(techniques)) {}

    bool Solve(Board& board, ISolutionLogger* logger) const override { return Solve(board, logger, nullptr); }
    bool Solve(Board& board, ISolutionLogger* logger, ISolvingObserver* observer) const;
    // Goes on where it got stuck, after the caller has filled another cell.
    bool Continue(Solving& solving, ISolvingObserver* observer = nullptr) const;

private:
    bool MakeProgress(Notes& notes, ISolvingObserver* observer) const;

    TechniquesCollection _techniques;
};

}  // namespace generator

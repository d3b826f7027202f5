#include "tools/generator/solver/BruteforceSolver.h"

#include "tools/generator/solver/CompletionSearch.h"

namespace generator {

bool BruteforceSolver::Solve(Board& board, ISolutionLogger*) const {
    CompletionSearch search(board.Shape());
    if (!search.CanComplete(board)) return false;
    for (int cell = 0; cell < board.Shape().CellsCount(); ++cell) {
        // The search has found some solution for what is filled so far: only smaller values can come first.
        const Mask known = search.Solution()[cell];
        for (unsigned values = board.GetPossibleValues(cell) & (known - 1); values != 0;
             values &= values - 1) {
            board.SetValue(cell, Lowest(static_cast<Mask>(values)));
            if (search.CanComplete(board)) break;
            board.RemoveValue(cell);
        }
        if (board[cell] == 0) board.SetValue(cell, known);
    }
    return true;
}

}  // namespace generator

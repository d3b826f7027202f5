/*
 * Writes a whole report on one level: its rating and givens, the grids, the steps of the solver
 * and the outcome. The rating uses all techniques, whatever the given solver knows, so a level can
 * have a difficulty and still fail. The log is flushed in either case.
 */
#include "tools/generator/LevelLog.h"

#include <fmt/format.h>

#include "model/SudokuGrid.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/logging/CommonMessages.h"
#include "tools/generator/logging/LoggingHelper.h"
#include "tools/generator/solver/SolutionLogger.h"
#include "tools/generator/solver/SudokuSolver.h"

namespace generator {

bool SolveAndLogFullLevelInfo(ISolutionLogger& logger, std::string_view category, std::string_view name,
                              const ISudokuSolver& solver, const model::SudokuGrid& problem,
                              const model::SudokuGrid* solution) {
    Board board(problem);
    const StatsCalculator calculator(AllTechniques(), TechniqueDifficulties());
    logger.LogLevelInfo(category, name);
    logger.Log(fmt::format("Difficulty: {}", calculator.CalculateStatsFor(board).difficulty));
    logger.Log(fmt::format("Givens: {}\n{}", BoardGrid(board, 0).CountFilled(),
                           LoggingHelper::AlignGrids(problem, solution)));
    logger.Log(LoggingHelper::AllGridsToValuesString(problem));
    if (solution) logger.Log(LoggingHelper::AllGridsToValuesString(*solution));

    // The solver works on the board itself, so the givens have to be counted before this.
    const bool isSolved = solver.Solve(board, &logger);
    logger.Log(isSolved ? CommonMessages::LevelSolved : CommonMessages::LevelFailed);
    // With no solution at hand, the log shows how far the solver came; after a failure that grid
    // may still have empty cells.
    if (!solution) {
        model::SudokuGrid solved(problem);
        board.CopyTo(solved);
        logger.Log(LoggingHelper::ToGrid(solved));
        logger.Log(LoggingHelper::AllGridsToValuesString(solved));
    }
    logger.Flush();
    return isSolved;
}

}  // namespace generator

/*
 * Runs solvers over levels, writes what happens to an optional logger and sends faults to the
 * engine's log. The functions that take a solver work on a Board copied from the problem, so the
 * level itself stays as it was. TestSolver trusts the given solver and compares its result with
 * the level's solution, while TestSingleSolution searches for a second solution by itself. The
 * outcome of a level travels as one of the CommonMessages texts, which serves both as the last log
 * line and as the verdict.
 */
#include "tools/generator/checks/LevelLog.h"

#include <algorithm>
#include <bit>
#include <fmt/format.h>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "model/LevelDefinition.h"
#include "model/SudokuGrid.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/checks/GeneratorTests.h"
#include "tools/generator/logging/CommonMessages.h"
#include "tools/generator/logging/LoggingHelper.h"
#include "tools/generator/solver/BruteforceSolver.h"
#include "tools/generator/solver/CompletionSearch.h"
#include "tools/generator/solver/SolutionLogger.h"

namespace generator {
namespace {

using model::SudokuGrid;

void LogLevel(ISolutionLogger& logger, std::string_view category, std::string_view name,
              const SudokuGrid& problem, const SudokuGrid* solution) {
    Board board(problem);
    const StatsCalculator calculator(AllTechniques(), TechniqueDifficulties());
    logger.LogLevelInfo(category, name);
    logger.Log(fmt::format("Difficulty: {}", calculator.CalculateStatsForSafe(board).difficulty));
    logger.Log(fmt::format("Givens: {}\n{}", BoardGrid(board, 0).CountFilled(),
                           LoggingHelper::AlignGrids(problem, solution)));
    logger.Log(LoggingHelper::AllGridsToValuesString(problem));
    if (solution) logger.Log(LoggingHelper::AllGridsToValuesString(*solution));
}

void LogMultipleSolutionsError(std::string_view name, const SudokuGrid& problem, const Board& original,
                               const Board& found) {
    // CopyTo needs grids to write into, so both sides start as copies of the problem and then take
    // the values of their boards.
    SudokuGrid left(problem);
    SudokuGrid right(problem);
    original.CopyTo(left);
    found.CopyTo(right);
    engine::LogError(fmt::format("Puzzle {} has multiple solutions\nORIGINAL:\t\tSOLVER:\n{}", name,
                                 LoggingHelper::AlignGrids(left, &right)));
}

// The search looks only at open cells, so it does not notice a row whose givens hold a digit twice.
bool HasSolution(const Board& problem) {
    for (const GridLayout& grid : problem.Shape().Grids()) {
        for (const Unit& unit : grid.units) {
            const auto open = std::ranges::count(problem.Shape().CellsOf(unit.number), 0,
                                                 [&](int cell) { return problem[cell]; });
            // In a unit without repeats, each open cell stands for one missing digit. A row of 9
            // with the givens 5, 5 and 3 has 6 open cells but lacks 7 digits, so it is turned down
            // before the search starts.
            if (std::popcount(problem.PossibleValues(unit)) != open) return false;
        }
    }
    return CompletionSearch(problem.Shape()).CanComplete(problem);
}

// Returns the last line of the level's log.
std::string_view SolveAndCompare(const std::string& name, const model::LevelDefinition& level,
                                 const ISudokuSolver& solver, ISolutionLogger* logger) {
    Board board(level.Problem());
    if (!solver.Solve(board, logger)) {
        engine::LogError("Failed to solve level " + name);
        return CommonMessages::LevelFailed;
    }
    // The loop below reads both boards with one index. That relies on ParseLevel, which lets
    // through only levels whose two sides agree in the number and sizes of their grids.
    const Board solution(level.Solution());
    for (int cell = 0; cell < board.Shape().CellsCount(); ++cell) {
        if (board[cell] == solution[cell]) continue;
        // One differing cell proves that there is another solution, so the boards are reported
        // once and the remaining cells are not compared.
        LogMultipleSolutionsError(name, level.Problem(), solution, board);
        return CommonMessages::LevelNotUnique;
    }
    return CommonMessages::LevelSolved;
}

}  // namespace

bool SolveAndLogFullLevelInfo(ISolutionLogger* logger, std::string_view category, std::string_view name,
                              const ISudokuSolver& solver, const SudokuGrid& problem,
                              const SudokuGrid* solution) {
    Board board(problem);
    if (!logger) return solver.Solve(board, nullptr);
    // This goes before the solving, so that the steps the solver logs follow the puzzle they
    // belong to.
    LogLevel(*logger, category, name, problem, solution);
    const bool isSolved = solver.Solve(board, logger);
    logger->Log(isSolved ? CommonMessages::LevelSolved : CommonMessages::LevelFailed);
    // With no solution given, LogLevel could not show one, so the solver's board is logged
    // instead. This happens after a failure too, with whatever the solver left in the board.
    if (!solution) {
        SudokuGrid solved(problem);
        board.CopyTo(solved);
        logger->Log(LoggingHelper::ToGrid(solved));
        logger->Log(LoggingHelper::AllGridsToValuesString(solved));
    }
    logger->Flush();
    return isSolved;
}

bool TestSolver(const std::vector<LevelAsset>& levels, const ISudokuSolver& solver, ISolutionLogger* logger,
                std::string_view category) {
    const double start = engine::RealTime();
    bool isWell = true;
    for (const auto& [name, text] : levels) {
        const auto level = ParseLevel(text);
        // A text that is no level is passed over without making the result false.
        if (!level) continue;
        if (logger) LogLevel(*logger, category, name, level->Problem(), &level->Solution());
        const std::string_view outcome = SolveAndCompare(name, *level, solver, logger);
        // One bad outcome makes the result false for good, but the loop goes on, so that each
        // faulty level gets its report.
        isWell &= outcome == CommonMessages::LevelSolved;
        if (!logger) continue;
        logger->Log(outcome);
        logger->Flush();
    }
    engine::LogInfo(fmt::format("Finished solver testing, {:.1f}", engine::RealTime() - start));
    return isWell;
}

bool TestSingleSolution(std::string_view name, const SudokuGrid& problem, const SudokuGrid* solution) {
    Board other(problem);
    // HasSolution takes the board as const, so it still holds the bare problem when the search for
    // a second solution starts.
    if (!HasSolution(other)) {
        engine::LogError(
            fmt::format("Puzzle {} has no solution\n{}", name, LoggingHelper::AlignGrids(problem, solution)));
        return false;
    }
    Board original(solution ? *solution : problem);
    // The comparison needs some solution to differ from. The check above has shown that one
    // exists, so the result of Solve is not looked at.
    if (!solution) BruteforceSolver().Solve(original);
    if (!GeneratorTests::HasMultipleSolutions(other, original)) return true;
    LogMultipleSolutionsError(name, problem, original, other);
    return false;
}

// Tests all levels even after a fault, and returns true for an empty list.
bool TestMultipleSolutions(const std::vector<LevelAsset>& levels) {
    bool isWell = true;
    for (const auto& [name, text] : levels) {
        if (const auto level = ParseLevel(text))
            isWell &= TestSingleSolution(name, level->Problem(), &level->Solution());
    }
    return isWell;
}

}  // namespace generator

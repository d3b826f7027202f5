/*
 * Runs the three ways of solving a board: by techniques, by brute force and by counting
 * completions. The technique solver is compared with the solution of generated levels while givens
 * are taken away, so that it is also examined where it gets stuck. The other two work on 4x4 grids
 * written as 16 digits, with 0 for an empty cell, whose results can be followed by hand.
 */
#include <gmock/gmock.h>

#include "engine/base/Log.h"
#include "model/SudokuGrid.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/SudokuGenerator.h"
#include "tools/generator/logging/ConsoleLogger.h"
#include "tools/generator/solver/BruteforceSolver.h"
#include "tools/generator/solver/CompletionSearch.h"
#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

std::string Text(const Board& board) {
    std::string text;
    // A cell holds one bit per value, and bit_width turns it back into the digit: 8 gives 4, and
    // an empty cell gives 0.
    for (int cell = 0; cell < board.Shape().CellsCount(); ++cell)
        text += std::to_string(std::bit_width(board[cell]));
    return text;
}

Board MakeBoard(const std::string& text) {
    return Board(model::SudokuGrid(text));
}

// Whatever the solver writes or rules out must agree with the solution, on every kind of grid.
TEST(TechniquesSolver, NeverGoesWrong) {
    for (const char* name : {"Master", "Daily/Expert/Central", "Sets/6x6", "Sets/samurai", "Sets/16x16"}) {
        PuzzleGenerationSettings recipe = FindRecipe(name);
        recipe.settings.techniques = AllTechniques();
        const GeneratedSudoku level = SudokuGenerator(recipe).Generate(7);
        const TechniquesSolver solver(recipe.settings.techniques);
        // With fewer and fewer givens the solver gets stuck earlier, and its notes hold more candidates.
        Board problem = level.problem;
        for (int cell = 0; cell < problem.Shape().CellsCount(); cell += 3) {
            // Removals add up from round to round. The puzzle may then have further solutions, but
            // the generated one remains among them, so a sound deduction cannot contradict it.
            problem.RemoveValue(cell);
            Solving solving(problem);
            solver.Continue(solving);
            for (Notes& notes : solving.notes) {
                // Notes number the cells of their own grid from 0, while the solution counts over
                // the whole board; firstCell bridges the two.
                const int first = notes.Grid().Shape().firstCell;
                for (int i = 0; i < notes.Grid().TotalElements(); ++i) {
                    const int right = level.solution[first + i];
                    // An open cell may have many candidates left, but the right one must be among
                    // them.
                    ASSERT_TRUE(notes.Grid()[i] == right || (notes[i] & right))
                        << name << " " << cell << " " << i;
                }
            }
        }
    }
}

TEST(TechniquesSolver, WithoutTechniquesOrWorkToDo) {
    Board full = MakeBoard("1234341221434321");
    EXPECT_FALSE(TechniquesSolver({}).Solve(full, nullptr));
    EXPECT_TRUE(TechniquesSolver({&LastFreeCell}).Solve(full, nullptr));
    Board empty = MakeBoard(std::string(16, '0'));
    EXPECT_FALSE(TechniquesSolver(AllTechniques()).Solve(empty, nullptr));
    EXPECT_EQ(Text(empty), std::string(16, '0'));
}

TEST(BruteforceSolver, FindsTheFirstOfSeveralSolutions) {
    Board board = MakeBoard(std::string(16, '0'));
    EXPECT_TRUE(BruteforceSolver().Solve(board));
    EXPECT_EQ(Text(board), "1234341221434321");
    // The 1 in the last cell agrees with the first solution of the empty grid, so the same
    // solution is expected.
    board = MakeBoard("0000000000000001");
    EXPECT_TRUE(BruteforceSolver().Solve(board));
    EXPECT_EQ(Text(board), "1234341221434321");
}

TEST(BruteforceSolver, LeavesABoardWithoutSolutionAlone) {
    // Cell 3 has 1, 2 and 3 in its row and a 4 below it in cell 7, so no value fits.
    Board board = MakeBoard("1230000400000000");
    EXPECT_FALSE(BruteforceSolver().Solve(board));
    EXPECT_EQ(Text(board), "1230000400000000");
}

TEST(CompletionSearch, CountsSolutions) {
    const Board empty = MakeBoard(std::string(16, '0'));
    CompletionSearch search(empty.Shape());
    // There are 288 filled 4x4 grids, and the limit of 1000 lets the search count them to the end.
    // The next call stops at its limit of 2.
    EXPECT_EQ(search.CountSolutions(empty, 1000), 288);
    EXPECT_EQ(search.CountSolutions(empty, 2), 2);
    EXPECT_EQ(search.CountSolutions(MakeBoard("1234341221434321"), 2), 1);
    EXPECT_EQ(search.CountSolutions(MakeBoard("1230000400000000"), 2), 0);
}

}  // namespace
}  // namespace generator

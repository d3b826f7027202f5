/*
 * Grades solved levels by their statistics and checks how these are compared, weighed and held
 * against ranges. Some tests build Stats by hand from a list of techniques, so that comparing and
 * constraint checks need no solver; others let StatsCalculator solve real grids. Captured log text
 * serves as a second source, against which the counted grid changes and the layout of a level
 * report are checked.
 */
#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "model/SudokuGrid.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/SudokuGenerator.h"
#include "tools/generator/checks/LevelLog.h"
#include "tools/generator/grading/StatsComparer.h"
#include "tools/generator/logging/ConsoleLogger.h"
#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

// Leaves the other fields of Stats at their defaults, so a test that needs a difficulty or grid
// changes cannot use it.
Stats Solved(std::vector<const Technique*> steps) {
    Stats stats;
    stats.isSolvable = true;
    stats.solutionOrder = std::move(steps);
    return stats;
}

TEST(Grading, PutsTheEasierLevelFirst) {
    const Technique* basic = &LastFreeCell;
    const Technique* normal = &LastRemainingCellNormal;
    const Technique* advanced = &PointingPairs;
    const Technique* expert = &XWing;
    // Each level is harder than the one before.
    const std::vector<Stats> levels = {
        Solved({basic}),
        Solved({basic, basic}),
        Solved({basic, &LastPossibleNumber}),
        Solved({basic, normal}),
        Solved({normal, basic}),
        Solved({normal, basic, basic, basic, advanced}),
        Solved({basic, basic, advanced, normal, normal}),
        Solved({basic, advanced, normal}),
        Solved({basic, basic, basic, basic, basic, basic, expert}),
        Solved({expert}),
        Stats(),
    };
    for (std::size_t i = 0; i < levels.size(); ++i) {
        for (std::size_t k = 0; k < levels.size(); ++k) {
            const int order = StatsComparer::CompareStats(levels[i], levels[k]);
            // Both sides shrink to -1, 0 or 1, because the sign of the comparison counts and not
            // its size. For i = 2 and k = 5 the right side is 0 - 1 = -1; for i equal to k it is
            // 0, so a level must tie with itself.
            EXPECT_EQ((order > 0) - (order < 0), (i > k) - (i < k)) << i << " " << k;
        }
    }
}

TEST(Grading, WeighsEarlySteps) {
    const StatsCalculator calculator({&LastFreeCell, &LastPossibleNumber}, {{TechniqueLevel::Basic, 1.0f}});
    const auto difficulty = [&](const std::string& grid) {
        return calculator.CalculateStatsFor(grid).difficulty;
    };
    EXPECT_EQ(difficulty("1234341221434321"), 0);
    EXPECT_EQ(difficulty("0000000000000000"), -1);
    // Cells 0 and 7 are empty, which takes two Basic steps. The first adds 1 and the second half
    // as much, 1.5 together.
    EXPECT_FLOAT_EQ(difficulty("0234341021434321"), 1.0f + 1 / 2.0f);
    // Cell 0 needs a Basic step, but the map of difficulties has no entry for Basic.
    EXPECT_THROW(StatsCalculator({&LastFreeCell}, {})
                     .CalculateStatsForSafe(Board(model::SudokuGrid("0234341221434321"))),
                 std::out_of_range);
}

TEST(Grading, CountsTheChangesBetweenGrids) {
    const PuzzleGenerationSettings& recipe = FindRecipe("Sets/samurai");
    const Board level = SudokuGenerator(recipe).Generate(3).problem;
    const Stats stats =
        StatsCalculator(AllTechniques(), TechniqueDifficulties()).CalculateStatsForSafe(level);
    ASSERT_GT(stats.gridChanges, 0);
    EXPECT_GT(stats.difficulty, 400.0f * static_cast<float>(stats.gridChanges));

    ConsoleLogger logger;
    Board board = level;
    TechniquesSolver(AllTechniques()).Solve(board, &logger);
    // Capturing starts after Solve, so the text counted below must come from Flush, which writes
    // the collected steps as one entry.
    const engine::LogCapture log;
    logger.Flush();
    int changes = 0;
    const std::string text = log.Lines().front().text;
    // Without ++at, find would return the match it has just counted again and the loop would not
    // end.
    for (std::size_t at = 0; (at = text.find("Change Grid\n", at)) != std::string::npos; ++at) ++changes;
    EXPECT_EQ(changes, stats.gridChanges);
}

TEST(Grading, RangesAreOpenWhereTheySayNothing) {
    const auto meets = StatsConstraints::MeetsConstraints;
    EXPECT_TRUE(meets(1000, {}));
    // A bound of -1 leaves its end open, and the other bound belongs to the range: 3 passes and 2
    // does not.
    EXPECT_TRUE(meets(3, {3, -1}) && !meets(2, {3, -1}));
    EXPECT_TRUE(meets(0, {-1, 5}) && !meets(6, {-1, 5}));
    // One PointingPairs step gives a count of 1, which is within 1 to 2; LastFreeCell alone gives
    // 0 and falls short.
    const StatsConstraints constraints{.advancedTechniquesCount = {1, 2}};
    EXPECT_TRUE(constraints.IsMet(Solved({&LastFreeCell, &PointingPairs})));
    EXPECT_FALSE(constraints.IsMet(Solved({&LastFreeCell})));
    EXPECT_FALSE(constraints.IsMet(Stats()));
}

TEST(Grading, EachDifficultyCanHaveConstraintsOfItsOwn) {
    using enum model::ComplexityType;
    const ConstraintsProvider provider{
        {{Easy, FindRecipe("Easy").stats}, {Medium, FindRecipe("Medium").stats}}};
    const Stats plain = Solved({&LastFreeCell});
    EXPECT_TRUE(provider.complexityConstraints.at(Easy).IsMet(plain));
    EXPECT_FALSE(provider.complexityConstraints.at(Medium).IsMet(plain));
}

TEST(LevelLog, TellsAllAboutALevel) {
    ConsoleLogger logger;
    const engine::LogCapture log;
    const model::SudokuGrid problem("0234341221434321");
    EXPECT_TRUE(
        SolveAndLogFullLevelInfo(&logger, "Easy", "7", TechniquesSolver(AllTechniques()), problem, nullptr));
    logger.Flush();
    ASSERT_EQ(log.Lines().size(), 1u);
    EXPECT_EQ(log.Lines().front().text, R"(Level Easy/7
Difficulty: 1
Givens: 15
-------------
| 0 2 | 3 4 |
| 3 4 | 1 2 |
-------------
| 2 1 | 4 3 |
| 4 3 | 2 1 |
-------------

0234341221434321
LastFreeCell (Basic): 0 => 1
Level solved
-------------
| 1 2 | 3 4 |
| 3 4 | 1 2 |
-------------
| 2 1 | 4 3 |
| 4 3 | 2 1 |
-------------

1234341221434321
)");
}

}  // namespace
}  // namespace generator

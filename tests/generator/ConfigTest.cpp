/*
 * Runs the commands of the level generator on a temporary folder and judges them by the files they
 * write and the lines they log. Pack reads the generated levels back, and Write adds small puzzles
 * made by hand. The commands generate and replace ranges of a pack, and test levels from a folder,
 * from a string or freshly drawn. Both solvers are tried on grids with one, several or no
 * solutions.
 */
#include <gmock/gmock.h>

#include "TempFolder.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/SudokuGeneratorConfig.h"
#include "tools/generator/checks/LevelAssets.h"
#include "tools/generator/solver/BruteforceSolver.h"

namespace generator {
namespace {

struct GeneratorConfig : testing::Test {
    // The position in the result is the position in the pack, which the checks of ranges count on.
    std::vector<std::string> Pack() const {
        std::vector<std::string> levels;
        for (const LevelAsset& level : GetAllAssetsAtPath(folder / "Sets/6x6")) levels.push_back(level.text);
        return levels;
    }
    // Both grids are written row by row, with 0 for an empty cell. The slash binds before the
    // plus, so the ending is added to the finished path.
    void Write(const std::string& name, const std::string& problem, const std::string& solution) const {
        engine::WriteFile(folder / name + ".json",
                          R"({"problem":")" + problem + R"(","solution":")" + solution + "\"}");
    }

    // The folder and the console come before config, whose constructor uses both.
    const TempFolder folder;
    const ConsoleLoggerFactory console;
    const SudokuGeneratorConfig config{&console, folder.Path()};
    const PuzzleGenerationSettings& recipe = FindRecipe("Sets/6x6");
    const engine::LogCapture log;
};

TEST_F(GeneratorConfig, ReplacesOnlyTheRangeAndSaysWhenThePackIsOutOfOrder) {
    config.GenerateRangeAndSave(recipe, {.seed = 1, .count = 30});
    const std::vector<std::string> before = Pack();
    EXPECT_FALSE(log.Has("out of order"));
    config.GenerateRangeAndSave(recipe, {.seed = 9, .from = 2, .count = 10});
    const std::vector<std::string> after = Pack();
    ASSERT_EQ(after.size(), 30u);
    // Starting at 2, ten levels cover the positions 2 to 11. The others must keep their text to
    // the letter.
    for (std::size_t i = 0; i < after.size(); ++i) EXPECT_EQ(after[i] != before[i], i >= 2 && i < 12) << i;
    EXPECT_TRUE(log.Has("out of order"));
    // The pack holds 30 levels, so one at position 31 would leave a gap. Position 30 just appends,
    // as the next call does.
    EXPECT_THROW(config.GenerateRangeAndSave(recipe, {.from = 31, .count = 1}), std::invalid_argument);

    config.GenerateCountAndSave({&recipe, &recipe}, {.from = 30, .count = 2}, false);
    const std::vector<std::string> drawn = Pack();
    // Two recipes with two levels each are added to the 30.
    EXPECT_EQ(drawn.size(), 34u);
    config.GenerateRangeAndSave(recipe, {.from = 32, .count = 2});
    EXPECT_NE(Pack().back(), drawn.back()) << "the same levels were drawn again";
}

TEST_F(GeneratorConfig, TestsLevelsOfAnyOrigin) {
    Write("10", "0234341221434321", "1234341221434321");
    EXPECT_TRUE(config.TestOnLevelsInFolder("", BruteforceSolver()) && config.TestMultipleSolutions(""));
    EXPECT_TRUE(log.Has("Level solved") && log.Has("Finished solver testing, "));

    // Rows 1 and 3 each lack a 1 and a 2 in the same two columns, so they can be filled as 12 and
    // 21 or as 21 and 12. The brute force solver finds the filling that is not the intended one,
    // and the techniques cannot decide between the two.
    Write("9", "0034341200434321", "2134341212434321");
    engine::WriteFile(folder / "b.json", "no level");
    // Sorted as text, 10 would come before 9.
    EXPECT_THAT(
        GetAllAssetsAtPath(folder.Path()),
        testing::ElementsAre(testing::Field(&LevelAsset::name, "b"), testing::Field(&LevelAsset::name, "9"),
                             testing::Field(&LevelAsset::name, "10")));
    EXPECT_FALSE(config.TestMultipleSolutions(folder.Path()));
    EXPECT_TRUE(log.Has("Puzzle 9 has multiple solutions\nORIGINAL:\t\tSOLVER:\n"));
    EXPECT_FALSE(config.TestOnLevelsInFolder("", BruteforceSolver()));
    EXPECT_TRUE(log.Has("Solution differs from intended one"));
    EXPECT_FALSE(config.TestOnLevelsInFolder("", TechniquesSolver(AllTechniques())));
    EXPECT_TRUE(log.Has("Failed to solve level 9"));
}

TEST_F(GeneratorConfig, AGridWithoutOneSolutionIsNoSolvedLevel) {
    EXPECT_FALSE(config.TestFromString(std::string(81, '0'), BruteforceSolver()));
    EXPECT_TRUE(log.Has("has multiple solutions"));
    // The first grid has two 1s in its top row. In the second the top row lacks only a 4, but the
    // column of its empty cell holds a 4 already.
    for (const char* mistyped : {"1134341221434321", "1230000400000000"}) {
        // A capture of its own for each grid, so that the line about the first cannot pass for one
        // about the second.
        const engine::LogCapture lines;
        EXPECT_FALSE(config.TestFromString(mistyped, TechniquesSolver(AllTechniques())));
        EXPECT_TRUE(lines.Has("Puzzle Test has no solution")) << mistyped;
    }
    EXPECT_FALSE(log.Has("Level solved"));
}

TEST_F(GeneratorConfig, ATestTellsItsSeedAndCanAvoidKnownLevels) {
    config.GenerateRangeAndSave(recipe, {.seed = 4, .count = 1});
    const std::string pack = Pack()[0];
    // The word and the three signs after it take 11 characters, and the 36 digits of a 6x6 grid
    // follow.
    const std::string solution = pack.substr(pack.find("solution") + 11, 36);
    // The order matters, as the log keeps its lines: once the known level has been drawn again,
    // its solution stays in the log.
    for (const bool isNew : {true, false}) {
        EXPECT_TRUE(config.TestRange(recipe, {.seed = 4, .testRotationPermutations = isNew}));
        EXPECT_EQ(log.Has(solution), !isNew);
    }
    EXPECT_TRUE(config.Test(recipe, {.seed = 77, .applyConstraints = false}));
    EXPECT_TRUE(log.Has("Seed: 77") && log.Has("Generated in "));

    const TableLoggerFactory table("sheet", "page");
    EXPECT_TRUE(SudokuGeneratorConfig(&table, folder.Path()).TestRange(recipe, {.count = 2}));
    EXPECT_FALSE(log.Has("Test 1"));
}

}  // namespace
}  // namespace generator

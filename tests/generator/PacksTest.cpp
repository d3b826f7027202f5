/*
 * Checks stored level packs against their recipes, and the checker itself against levels with a
 * known fault. Levels are read as text by their path; PackChecker answers with the fault in words,
 * or with an empty text when a level passes. The tutorial levels are turned into definitions
 * instead, whose cells must match fixed positions.
 */
#include <gtest/gtest.h>

#include "engine/data/Resources.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/SudokuGrid.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/checks/PackChecker.h"

namespace generator {
namespace {

// `generator check` looks at every level; here a few of each pack stand for the others.
TEST(Packs, HoldLevelsThatMeetTheirRecipes) {
    const engine::Resources resources;
    KnownSolutions known;
    for (const PuzzleGenerationSettings& recipe : Recipes()) {
        const std::string path = "Levels/" + recipe.name;
        ASSERT_EQ(resources.CountInPack(path), recipe.levelsCount) << path;
        PackChecker checker(recipe, known);
        // The three indexes must differ, as a level seen twice is reported as a copy. That takes
        // packs of three levels or more: two levels would give 0, 1 and 1.
        for (const int index : {0, recipe.levelsCount / 2, recipe.levelsCount - 1}) {
            const std::string level = path + "/" + std::to_string(index);
            EXPECT_EQ(checker.FindFault(resources.Text(level).value_or("")), "") << level;
        }
    }
}

TEST(PackChecker, FindsFaults) {
    const engine::Resources resources;
    const std::string level = resources.Text("Levels/Easy/0").value();
    // The 10 covers the 7 letters of the key and the 3 characters of quote, colon and quote after
    // it, so the offset holds for JSON without spaces there.
    const std::size_t problem = level.find("problem") + 10;
    // Known solutions start afresh on each call, so a level counts as a copy only when times makes
    // the same checker see it again.
    const auto fault = [](const std::string& text, int times = 1) {
        KnownSolutions known;
        PackChecker checker(FindRecipe("Easy"), known);
        for (int i = 1; i < times; ++i) checker.FindFault(text);
        return checker.FindFault(text);
    };
    EXPECT_EQ(fault("nothing"), "is no level");
    EXPECT_EQ(fault(resources.Text("Levels/Sets/6x6/0").value()), "is another kind of puzzle");
    EXPECT_EQ(fault(std::string(level).replace(problem, 40, std::string(40, '0'))),
              "does not have one solution");
    EXPECT_EQ(fault(resources.Text("Levels/Master/0").value()), "does not meet its recipe");
    EXPECT_EQ(fault(level, 2), "is a copy of another one");
}

// The tutorial leads the player from cell to cell, so these must be empty and follow from their neighbours.
TEST(Packs, TutorialLevelsFitTheirScript) {
    const engine::Resources resources;
    ASSERT_EQ(resources.CountInPack("Levels/Tutorial"), 2);
    const auto small = model::LevelFactory::DefinitionFromJson(resources.Text("Levels/Tutorial/0").value());
    const auto large = model::LevelFactory::DefinitionFromJson(resources.Text("Levels/Tutorial/1").value());
    EXPECT_EQ(small->Size(), 4);
    for (const auto& [cell, value] : {std::pair(13, 2), {10, 1}, {6, 4}}) {
        EXPECT_EQ(small->Problem()[cell], 0);
        // Solutions are kept as one bit per value: 4 in cell 6 is 1 << 3 = 8.
        EXPECT_EQ(small->Solution()[cell], 1 << (value - 1));
    }
    // With these given, the guided cells follow in order. Cell 13 is the last gap in its row 12 to
    // 15, cell 10 the last in its box with 11, 14 and 15, and cell 6 the last in its column once
    // 10 is filled between 2 and 14.
    for (const int cell : {12, 14, 15, 11, 2}) EXPECT_NE(small->Problem()[cell], 0) << cell;
    int digitsLeft = 0;
    for (int cell = 0; cell < 16; ++cell) {
        const bool isGuided = cell == 13 || cell == 10 || cell == 6;
        if (!isGuided && small->Problem()[cell] == 0) digitsLeft |= small->Solution()[cell];
    }
    EXPECT_EQ(digitsLeft, 0b1111) << "no key leaves the panel while the rules are explained";
    EXPECT_EQ(large->QuadSize(), (model::Point{3, 2}));
    EXPECT_EQ(large->Problem()[33], 0);
    for (const auto& level : {small, large}) {
        Board board(level->Problem());
        // Counting up to 2 is enough to tell one solution from several. It has to come before
        // Solve, which fills the board and would leave a single solution in any case.
        EXPECT_EQ(CompletionSearch(board.Shape()).CountSolutions(board, 2), 1);
        EXPECT_TRUE(TechniquesSolver(FindRecipe("Easy").settings.techniques).Solve(board, nullptr));
    }
}

}  // namespace
}  // namespace generator

/*
 * Tests the parts that levels are made of, from random numbers and grid shapes to whole batches
 * and their mutations. A board keeps each cell as a mask with one bit per digit, so that 5 is 16
 * and an empty cell is 0, and many checks count on that. Fixed seeds make the draws repeatable.
 * Moved builds turned, mirrored or otherwise rearranged copies, on which the checks for known
 * levels are tried.
 */
#include <gmock/gmock.h>
#include <set>

#include "model/SudokuGrid.h"
#include "model/constraints/PatternConstraint.h"
#include "tools/generator/LevelsBatch.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/checks/GeneratorTests.h"
#include "tools/generator/filler/BitGridGenerator.h"
#include "tools/generator/grading/StatsComparer.h"
#include "tools/generator/mutations/RotorUtility.h"
#include "tools/generator/mutations/SudokuMutator.h"
#include "tools/generator/solver/CompletionSearch.h"
#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

using testing::ElementsAre;

TEST(XORShift128, DrawsInsideItsRanges) {
    XORShift128 random(0);
    // From seed 0 the four words of the state are 0, 1, 1812433254 and this one, each the word
    // before it times 1812433253 plus 1, modulo 2 to the 32nd. The first word is 0 and adds
    // nothing to the first draw, which leaves the last word and its shift.
    const std::uint32_t w = 1812433254u * 1812433253u + 1;
    EXPECT_EQ(random.NextUInt(), w ^ (w >> 19));

    // Starts from the state written out in full and takes one step to catch up. If an empty range
    // used up a number, the two would differ afterwards.
    XORShift128 same(0, 1, 1812433254, w);
    same.NextUInt();
    EXPECT_EQ(random.NextIntRange(5, 5), 5);
    EXPECT_EQ(random.NextUIntMax(0), 0u);
    EXPECT_EQ(random.NextUInt(), same.NextUInt()) << "these take no step";

    std::set<int> drawn;
    for (int i = 0; i < 100; ++i) {
        // The bounds may come in falling order. The first is always included and the second is
        // not, so this gives 5, 4 or 3.
        drawn.insert(random.NextIntRange(5, 2));
        const float up = random.NextFloatRange(0, 1);
        EXPECT_TRUE(up > 0 && up <= 1);
    }
    EXPECT_THAT(drawn, ElementsAre(3, 4, 5));
}

TEST(SudokuGridDefinition, MakesTheGridsItDescribes) {
    // Boxes of 2 by 2 hold four cells and cannot carry six digits.
    EXPECT_THROW((SudokuGridDefinition{6, {2, 2}}.Create()), std::invalid_argument);
    EXPECT_EQ((SudokuGridDefinition{6, {3, 2}}.Create()->QuadSize()), (model::Point{3, 2}));

    // The other spelling of the name has to find the same pattern.
    const auto pattern = SudokuGridDefinition{9, {3, 3}, {PatternDefinition{"Asterix"}}}.Create();
    EXPECT_EQ(pattern->GetConstraint<model::PatternConstraint>()->Name(), "Asterisk");
    EXPECT_EQ(pattern->Constraints().size(), 1u);
    SudokuGridDefinition grown;
    EXPECT_FALSE(grown.HasConstraint<PatternDefinition>());
    for (const char* name : {"Central", "Diagonal"}) grown.AddConstraint(PatternDefinition{name});
    // Of two constraints of one kind, the one added first is returned.
    EXPECT_EQ(grown.TryGetConstraint<PatternDefinition>()->name, "Central");

    // The third grid overlaps the second alone, the fourth only touches the first.
    const auto chain =
        SudokuGridDefinition{9,
                             {3, 3},
                             {ClassicConstraintDefinition{}, ExtraGridConstraintDefinition{{6, 6}},
                              ExtraGridConstraintDefinition{{12, 12}}, ExtraGridConstraintDefinition{{9, 0}}}}
            .Create();
    ASSERT_EQ(chain->AllGrids().size(), 4u);
    // The second grid begins at column 6 and row 6 of the first, which is cell 6 * 9 + 6 = 60
    // there. A value set through one grid must be seen through the other, as they share the cell.
    chain->AllGrids()[1].grid->SetValue(0, 16);
    EXPECT_EQ((*chain)[60], 16);
}

TEST(DiggingSequence, GoesThereAndBack) {
    XORShift128 random(1);
    // The cells are taken like the fields of a chessboard: first those of one colour, then those
    // of the other. Every second row runs backwards, so 0 and 2 are followed by 7 and 5.
    EXPECT_THAT(CellsInSequence(DiggingSequenceType::SkipOne, 4, random),
                ElementsAre(0, 2, 7, 5, 8, 10, 15, 13, 1, 3, 6, 4, 9, 11, 14, 12));
    EXPECT_THAT(CellsInSequence(DiggingSequenceType::WanderingAlongS, 3, random),
                ElementsAre(0, 1, 2, 5, 4, 3, 6, 7, 8));
    EXPECT_THAT(CellsInSequence(DiggingSequenceType::Consecutive, 2, random), ElementsAre(0, 1, 2, 3));
    EXPECT_THAT(CellsInSequence(DiggingSequenceType::Random, 3, random),
                testing::UnorderedElementsAre(0, 1, 2, 3, 4, 5, 6, 7, 8));
    // The named sequences have the values 0 to 3, so 4 is the first that does not exist.
    EXPECT_THROW(CellsInSequence(static_cast<DiggingSequenceType>(4), 3, random), std::out_of_range);
}

TEST(SudokuGenerator, MakesALevelWithOneSolutionForEachKindOfGrid) {
    for (const char* name : {"Easy", "Daily/Hard/Girandola", "Sets/6x6", "Sets/16x16", "Sets/samurai"}) {
        const PuzzleGenerationSettings& recipe = FindRecipe(name);
        const SudokuGenerator generator(recipe);
        const auto [problem, solution] = generator.Generate(5);
        CompletionSearch search(problem.Shape());
        // The search may stop at the second solution, as two are enough to show that a level is
        // not unique. The solution it leaves behind must be the one delivered with the level.
        EXPECT_EQ(search.CountSolutions(problem, 2), 1) << name;
        for (int cell = 0; cell < problem.Shape().CellsCount(); ++cell) {
            ASSERT_EQ(search.Solution()[cell], solution[cell]) << name;
        }
        // The same generator is used again, so this also shows that it carries nothing over from
        // one level to the next.
        const Board again = generator.Generate(5).problem;
        for (int cell = 0; cell < again.Shape().CellsCount(); ++cell)
            ASSERT_EQ(again[cell], problem[cell]) << name;
    }
}

TEST(SudokuGenerator, KeepsWhatTheSettingsAskFor) {
    PuzzleGenerationSettings recipe = FindRecipe("Hard");
    const auto count = [](Board board, Mask digit) {
        int givens = 0;
        for (int cell = 0; cell < 81; ++cell) givens += board[cell] == digit;
        return givens;
    };
    // Few givens put the limits below under pressure, as a fuller grid would often meet them by
    // chance.
    recipe.settings.givensCount = {20, 20};
    recipe.settings.minNumbersInUnit = 2;
    recipe.settings.minNumberCount = 2;
    Board problem = SudokuGenerator(recipe).Generate(1).problem;
    for (const Unit& unit : BoardGrid(problem, 0).Units()) {
        // The possible values are the digits that the unit still lacks. With at least two
        // different ones given, at most 7 of 9 remain.
        EXPECT_LE(std::popcount(problem.PossibleValues(unit)), 7);
    }
    for (int digit = 0; digit < 9; ++digit) EXPECT_GE(count(problem, static_cast<Mask>(1 << digit)), 2);

    recipe.settings.minNumberCount = 0;
    recipe.settings.allowNumberCountZero = true;
    problem = SudokuGenerator(recipe).Generate(1).problem;
    int absent = 0;
    for (int digit = 0; digit < 9; ++digit) absent += count(problem, static_cast<Mask>(1 << digit)) == 0;
    // Never more than one: two digits that are both absent could change places in the solution,
    // which would give a second one.
    EXPECT_EQ(absent, 1);
}

TEST(LevelsBatch, MakesTheSameLevelsWithAnyNumberOfThreads) {
    const PuzzleGenerationSettings& recipe = FindRecipe("Sets/6x6");
    const auto make = [&](int threads) {
        // New for each run. Kept from the first run, it would turn down the same solutions in the
        // second.
        KnownSolutions known;
        std::vector<int> attempts;
        const std::vector<GradedLevel> levels = LevelsBatch(recipe, 3, known).GenerateRange(20, threads);
        // The attempt tells which draw a level came from, so equal lists mean the same levels in
        // the same order.
        for (const GradedLevel& level : levels) attempts.push_back(level.attempt);
        EXPECT_TRUE(std::ranges::is_sorted(levels, [](const GradedLevel& a, const GradedLevel& b) {
            return StatsComparer::CompareStats(a.stats, b.stats) < 0;
        }));
        return attempts;
    };
    const std::vector<int> alone = make(1);
    EXPECT_EQ(alone.size(), 20u);
    EXPECT_EQ(make(4), alone);
}

// Puts each cell of the first grid where the move sends it. The move has to be one to one, or some
// cells would be overwritten and others stay empty. Clearing a copy keeps the shape of the board.
Board Moved(const Board& board, const auto& move) {
    Board moved = board;
    moved.Clear();
    const GridLayout& grid = board.Shape().Grids().front();
    for (int cell = 0; cell < grid.TotalElements(); ++cell) {
        moved.SetValue(grid.GridToFlatIndex(move(grid.FlatToGridIndex(cell))), board[cell]);
    }
    return moved;
}

TEST(KnownSolutions, RecogniseTurnedMirroredAndRenamedCopies) {
    XORShift128 random(1);
    const Board empty(model::SudokuGrid(std::string(81, '0')));
    const Board solution = GenerateBitGrid(empty, random);
    KnownSolutions known;
    EXPECT_TRUE(known.Add(solution));
    EXPECT_FALSE(known.Add(solution));
    for (int turns = 1; turns <= 3; ++turns) {
        // The rotor takes the size of the grid, while the reflector below takes its first and last
        // cell.
        EXPECT_FALSE(known.Add(
            Moved(solution, [&](model::Point cell) { return RotorUtility::GetRotor(turns)(cell, {9, 9}); })));
    }
    EXPECT_FALSE(known.Add(Moved(
        solution, [](model::Point cell) { return ReflectorUtility::ReflectVertical(cell, {}, {8, 8}); })));
    Board renamed = empty;
    for (int cell = 0; cell < 81; ++cell) {
        // Each digit becomes the next one by a shift of its bit, and 9, which is 256, becomes 1.
        renamed.SetValue(cell, static_cast<Mask>(solution[cell] == 256 ? 1 : solution[cell] << 1));
    }
    EXPECT_FALSE(known.Add(renamed));
    // A level with other rows in other places counts as a different level.
    EXPECT_TRUE(known.Add(Moved(
        solution, [](model::Point cell) { return cell.y < 2 ? model::Point{cell.x, 1 - cell.y} : cell; })));
    // Turns count from 1, and 2 is past the last reflector.
    EXPECT_THROW(RotorUtility::GetRotor(0), std::out_of_range);
    EXPECT_THROW(ReflectorUtility::GetReflector2D(2), std::out_of_range);
}

TEST(GeneratorTests, RecogniseOnlyTurnedCopies) {
    XORShift128 random(1);
    const Board solution = GenerateBitGrid(Board(model::SudokuGrid(std::string(81, '0'))), random);
    // The small board comes first to show that one of another size is passed over and the search
    // goes on.
    const std::vector<Board> known = {Board(model::SudokuGrid("1234341221434321")), solution};
    const auto turned = [](model::Point cell) { return RotorUtility::Rotate270(cell, {9, 9}); };
    const auto mirrored = [](model::Point cell) {
        return ReflectorUtility::ReflectVertical(cell, {}, {8, 8});
    };
    // An unturned copy counts too, but a mirrored one does not, unlike with KnownSolutions.
    EXPECT_TRUE(GeneratorTests::IsRotated(solution, known));
    EXPECT_TRUE(GeneratorTests::IsRotated(Moved(solution, turned), known));
    EXPECT_FALSE(GeneratorTests::IsRotated(Moved(solution, mirrored), known));
}

// The mutated level must still be valid, with as many givens, for every kind of grid.
TEST(SudokuMutator, KeepsLevelsValid) {
    for (const char* name : {"Easy", "Sets/6x6", "Daily/Medium/Central", "Daily/Medium/Diagonal"}) {
        const PuzzleGenerationSettings& recipe = FindRecipe(name);
        const auto [problem, solution] = SudokuGenerator(recipe).Generate(2);
        std::set<std::string> pictures;
        for (std::uint32_t seed = 0; seed < 40; ++seed) {
            XORShift128 random(seed);
            SudokuGenerationContext context{recipe.settings, random, solution, problem};
            SudokuMutator::Mutate(context);
            std::string picture;
            int givens = 0;
            for (int cell = 0; cell < problem.Shape().CellsCount(); ++cell) {
                // The problem and its solution must be changed together: a given that no longer
                // agrees with the solution would spoil the level.
                ASSERT_TRUE(context.problem[cell] == 0 || context.problem[cell] == context.solution[cell]);
                // Adds up the difference to the old level, as the givens may move to other cells
                // but not change in number.
                givens += (context.problem[cell] != 0) - (problem[cell] != 0);
                // The width of the mask is the digit: 16 has five bits and becomes '5'.
                picture += static_cast<char>('0' + std::bit_width(context.solution[cell]));
            }
            EXPECT_EQ(givens, 0);
            for (const Unit& unit : context.solution.Shape().Grids().front().units) {
                // No digit is left over in a row, column or other unit, so each holds all of them
                // once.
                ASSERT_EQ(context.solution.PossibleValues(unit), 0) << name << " " << seed;
            }
            pictures.insert(picture);
        }
        // Guards against a mutator that changes nothing and would pass all the checks above.
        EXPECT_GT(pictures.size(), 5u) << name;
    }
}

}  // namespace
}  // namespace generator

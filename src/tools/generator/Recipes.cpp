/*
 * Holds the fixed table of packs that can be generated and looks recipes up by name. The table is
 * built once, on the first call of Recipes(), and FindRecipe searches that same table, so the
 * references both return stay valid until the process ends. The recipes take their techniques from
 * groups that build on each other, and the widest group is also what AllTechniques returns. The
 * weights of the technique levels stand apart from the recipes and are the same for each of them.
 */
#include "tools/generator/Recipes.h"

#include <algorithm>
#include <fmt/format.h>
#include <stdexcept>

#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

using Settings = PuzzleGenerationSettings;

constexpr DiggingSequenceType Random = DiggingSequenceType::Random;

// The groups of techniques, in the order in which people learn them.
struct Lessons {
    // Members are initialised in the order of their declaration and the wider groups join narrower
    // ones, so a group must stay below those it is built from.
    TechniquesCollection easy = {&LastFreeCell, &LastRemainingCellBasic};
    TechniquesCollection pointing = {&PointingPairs, &PointingTriples};
    TechniquesCollection medium = Join({easy,
                                        {&LastPossibleNumber, &LastRemainingCellNormal,
                                         &LastRemainingCellAdvanced, &ObviousSingles, &HiddenSingles},
                                        pointing});
    TechniquesCollection hard = Join({medium, Subsets});
    TechniquesCollection expert = Join({hard, {&XWing}});
    // Contains each group above, because expert, hard and medium are nested in it. A technique
    // added to a narrower group therefore reaches AllTechniques by itself.
    TechniquesCollection master = Join({expert, {&Swordfish, &YWing}});
};

// Four grids whose inner corner boxes are those of the fifth, in the middle.
const std::vector<ConstraintDefinition> SamuraiGrids = {
    ClassicConstraintDefinition{}, ExtraGridConstraintDefinition{{6, 6}},
    ExtraGridConstraintDefinition{{12, 0}}, ExtraGridConstraintDefinition{{0, 12}},
    ExtraGridConstraintDefinition{{12, 12}}};

// Writes nine recipes by hand and derives twelve daily ones from them. A field that a recipe
// leaves out keeps the default of the struct, such as a mostDifference of 3. The named fields must
// follow the order of their declaration there, as C++ demands.
std::vector<Settings> WriteRecipes() {
    const Lessons all;
    std::vector<Settings> recipes = {
        {.name = "Easy",
         .levelsCount = 500,
         .settings = {Random, {36, 42}, 3, 3, false, all.easy},
         .hardest = {&LastRemainingCellBasic}},
        {.name = "Medium",
         .levelsCount = 500,
         .settings = {Random, {29, 33}, 2, 2, false, all.medium},
         .stats = {.advancedTechniquesCount = {1, 12}},
         .hardest = all.pointing},
        {.name = "Hard",
         .levelsCount = 500,
         .settings = {Random, {24, 27}, 2, 2, false, all.hard},
         .hardest = Subsets},
        {.name = "Expert",
         .levelsCount = 500,
         .settings = {Random, {20, 23}, 2, 1, false, all.expert},
         .hardest = {&XWing},
         .restrictGivens = false,
         .subsetsCount = 4},
        {.name = "Master",
         .levelsCount = 500,
         .settings = {Random, {20, 23}, 2, 1, false, all.master},
         .stats = {.expertTechniquesCount = {3, -1}},
         .hardest = {&Swordfish, &YWing},
         .restrictGivens = false,
         .subsetsCount = 3},
        {.name = "Sets/top_hardest",
         .levelsCount = 1000,
         .settings = {Random, {20, 23}, 2, 1, false, all.master},
         .stats = {.expertTechniquesCount = {5, -1}},
         .hardest = {&Swordfish, &YWing},
         .restrictGivens = false,
         .subsetsCount = 4},
        {.name = "Sets/16x16",
         .levelsCount = 1000,
         .gridDefinition = {16, {4, 4}},
         .settings = {Random, {100, 112}, 4, 4, false, all.medium},
         .hardest = all.pointing,
         .mostDifference = 6},
        {.name = "Sets/6x6",
         .levelsCount = 1000,
         .gridDefinition = {6, {3, 2}},
         .settings = {Random, {8, 11}, 1, 1, false, all.master},
         .hardest = Join({all.pointing, Subsets, {&XWing, &Swordfish, &YWing}})},
        {.name = "Sets/samurai",
         .levelsCount = 1000,
         .gridDefinition = {9, {3, 3}, SamuraiGrids},
         .settings = {Random, {24, 28}, 2, 1, false, all.medium},
         .stats = {.gridChanges = {2, -1}},
         .hardest = all.pointing,
         .mostDifference = 4},
    };
    for (const char* pattern : {"Asterisk", "Diagonal", "Central", "Girandola"}) {
        for (const char* difficulty : {"Medium", "Hard", "Expert"}) {
            // This has to be a copy: push_back below may move the recipes, and a reference into
            // the vector would then dangle. The copy keeps the settings, stats and hardest
            // techniques of its base.
            Settings daily = *std::ranges::find(recipes, difficulty, &Settings::name);
            daily.name = fmt::format("Daily/{}/{}", difficulty, pattern);
            daily.levelsCount = 360;
            // Only the list of constraints is replaced, so the size and the boxes stay those of
            // the base recipe.
            daily.gridDefinition.definitions = {ClassicConstraintDefinition{}, PatternDefinition{pattern}};
            recipes.push_back(std::move(daily));
        }
    }
    return recipes;
}

}  // namespace

const std::vector<Settings>& Recipes() {
    static const std::vector<Settings> recipes = WriteRecipes();
    return recipes;
}

// Whole names are compared, including upper and lower case, so a daily pack needs its full path,
// as in "Daily/Hard/Central".
const Settings& FindRecipe(std::string_view name) {
    const auto found = std::ranges::find(Recipes(), name, &Settings::name);
    if (found == Recipes().end()) throw std::invalid_argument(fmt::format("there is no recipe \"{}\"", name));
    return *found;
}

// With these weights two Normal steps and one Advanced step add 2 * 3 + 10 = 16 to the difficulty,
// while a single Expert step adds 50.
const TechniqueWeights& TechniqueDifficulties() {
    static const TechniqueWeights weights = {{TechniqueLevel::Basic, 1},
                                             {TechniqueLevel::Normal, 3},
                                             {TechniqueLevel::Advanced, 10},
                                             {TechniqueLevel::Expert, 50}};
    return weights;
}

const TechniquesCollection& AllTechniques() {
    static const TechniquesCollection techniques = Lessons().master;
    return techniques;
}

}  // namespace generator

/*
 * Carries out the commands that make, check and solve levels. A pack is a text file with one level
 * definition per line, and the commands share nothing but the logger and the folder of these
 * files. Making a pack reads the old one, cuts a range out, lets a batch produce new levels that
 * take the known solutions into account, and writes the whole file again. The tests draw levels or
 * read them from the packs, write no pack, and combine their findings into one result.
 */
#include "tools/generator/SudokuGeneratorConfig.h"

#include <algorithm>
#include <fmt/format.h>
#include <fmt/ranges.h>
#include <stdexcept>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/SudokuGrid.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/checks/GeneratorTests.h"
#include "tools/generator/checks/LevelLog.h"
#include "tools/generator/checks/PackChecker.h"
#include "tools/generator/grading/LevelsSorter.h"

namespace generator {
namespace {

using namespace engine;

std::unique_ptr<model::SudokuGrid> ToGrid(const PuzzleGenerationSettings& recipe, const Board& board) {
    std::unique_ptr<model::SudokuGrid> grid = recipe.gridDefinition.Create();
    board.CopyTo(*grid);
    return grid;
}

// Both temporary grids live until the end of this statement, which is long enough because the
// result is a string of its own.
std::string ToDefinition(const PuzzleGenerationSettings& recipe, const GeneratedSudoku& level) {
    return model::LevelFactory::DefinitionToJson(*ToGrid(recipe, level.problem),
                                                 *ToGrid(recipe, level.solution));
}

// The boxes are square, except that those of a 6 x 6 grid are 3 wide and 2 high.
std::unique_ptr<model::SudokuGrid> ReadGrid(const std::string& text) {
    // The length of the text decides the grid: 16 characters are 4 x 4 cells, 36 are 6 x 6, 81 are
    // 9 x 9 and 256 are 16 x 16. Callers look for a level of that name first, which is why the
    // message speaks of both.
    constexpr std::size_t CellsCounts[] = {16, 36, 81, 256};
    if (std::ranges::find(CellsCounts, text.size()) == std::end(CellsCounts))
        throw std::invalid_argument("no pack has the level " + text + ", and it is no grid either");
    if (text.size() == 36) return std::make_unique<model::SudokuGrid>(text, model::Point{3, 2});
    return std::make_unique<model::SudokuGrid>(text);
}

// Draws a seed if none is given, and logs it, so that the same levels can be made again.
std::uint32_t ChooseSeed(const BatchOptions& options) {
    const std::uint32_t seed = options.seed ? *options.seed : XORShift128::Global().NextUInt();
    LogInfo(fmt::format("Seed: {}", seed));
    return seed;
}

// Compares each level with the one before it and reports only the first that is easier. New levels
// in the middle of a pack need not fit between their neighbours. This is a warning and changes
// neither the levels nor the file.
void WarnIfOutOfOrder(const PuzzleGenerationSettings& recipe, const std::vector<std::string>& levels) {
    const auto grades =
        StatsCalculator(recipe.settings.techniques, TechniqueDifficulties()).CalculateStats(levels);
    const auto easier = std::ranges::is_sorted_until(grades, LevelsSorter::IsEasier);
    if (easier == grades.end()) return;
    LogWarning(fmt::format("The pack {} is out of order now: its level {} is easier than the one before",
                           recipe.name, easier->index));
}

}  // namespace

// With the default folder the recipe "Daily/Hard/Central" is kept in
// "assets/Levels/Daily/Hard/Central.pack".
std::string SudokuGeneratorConfig::PackFile(const PuzzleGenerationSettings& recipe) const {
    return JoinPath({_levelsFolder, recipe.name + ".pack"});
}

// A pack without a file counts as empty, so a new pack is made in the same way as an old one is
// changed.
std::vector<std::string> SudokuGeneratorConfig::ReadPack(const PuzzleGenerationSettings& recipe) const {
    std::vector<std::string> levels;
    if (!FileExists(PackFile(recipe))) return levels;
    for (LevelAsset& level : GetAllAssetsAtPath(PackFile(recipe))) levels.push_back(std::move(level.text));
    return levels;
}

// A path that exists as it stands wins over a name within the levels folder.
std::string SudokuGeneratorConfig::PathOf(const std::string& folder) const {
    return FolderExists(folder) || FileExists(folder) ? folder : _levelsFolder + "/" + folder;
}

void SudokuGeneratorConfig::GenerateRangeAndSave(const PuzzleGenerationSettings& recipe,
                                                 const BatchOptions& options) const {
    const double start = RealTime();
    std::vector<std::string> levels = ReadPack(recipe);
    const auto size = std::ssize(levels);
    // Without a count the pack is filled up to the size its recipe wants: for 500 levels and a
    // start at 480 that makes 20. A start beyond 500 gives 0, not a negative number.
    const int count = options.count.value_or(std::max(0, recipe.levelsCount - options.from));
    // A start equal to the size is allowed and appends. Anything beyond would leave a gap, and the
    // iterators used for erasing below would point outside the vector.
    if (options.from < 0 || options.from > size || count < 0) {
        throw std::invalid_argument(fmt::format("the pack {} has {} levels and cannot take {} from {} on",
                                                recipe.name, size, count, options.from));
    }
    // With 500 levels, a start at 490 and a count of 20, only the 10 that exist are erased and the
    // pack grows to 510. Without a count everything from the start on goes. The sum is taken in
    // ptrdiff_t so that a large count does not overflow an int where that type is wider.
    const auto end = options.count ? std::min(size, std::ptrdiff_t{options.from} + count) : size;
    levels.erase(levels.begin() + options.from, levels.begin() + end);

    KnownSolutions known;
    const auto addKnown = [&](const std::vector<std::string>& definitions) {
        for (const std::string& definition : definitions) {
            if (const auto level = ParseLevel(definition)) known.Add(Board(level->Solution()));
        }
    };
    // This comes after the erasing, so the solutions of the replaced levels do not count as known
    // through this pack.
    addKnown(levels);
    for (const PuzzleGenerationSettings& other : Recipes()) {
        // The file of this pack still holds the levels being replaced, so it must not be read
        // again here.
        if (other.name != recipe.name) addKnown(ReadPack(other));
    }

    LevelsBatch batch(recipe, ChooseSeed(options), known);
    auto place = levels.begin() + options.from;
    for (const GradedLevel& made : batch.GenerateRange(count, options.threads)) {
        // Inserting may move the whole vector, so the place is taken anew from the result.
        // Stepping one further keeps the levels in the order of the batch.
        place = levels.insert(place, ToDefinition(recipe, made.level)) + 1;
    }
    const std::string file = PackFile(recipe);
    // Nothing is written before the whole batch is done, so an exception up to here leaves the old
    // pack as it was. The folder comes first because names such as "Daily/Hard/Central" lead into
    // nested ones.
    CreateFolder(file.substr(0, file.rfind('/')));
    WriteFile(file, fmt::format("{}\n", fmt::join(levels, "\n")));
    LogInfo(
        fmt::format("Finished generation of {} {} levels in {:.1f}", count, recipe.name, RealTime() - start));
    WarnIfOutOfOrder(recipe, levels);
}

void SudokuGeneratorConfig::GenerateCountAndSave(const std::vector<const PuzzleGenerationSettings*>& recipes,
                                                 BatchOptions options, bool resetRange) const {
    for (const PuzzleGenerationSettings* recipe : recipes) {
        GenerateRangeAndSave(*recipe, options);
        // The options are a copy, so the start can move on without the caller noticing. With a
        // count of 100 the ranges begin at 0, 100 and 200, and each pack must already hold that
        // many levels, or GenerateRangeAndSave throws.
        if (!resetRange) options.from = options.count ? options.from + *options.count : recipe->levelsCount;
    }
}

// The list stays empty unless the option is set, and then no level is turned down as a copy.
std::vector<Board> SudokuGeneratorConfig::SolutionsToAvoid(const BatchOptions& options) const {
    std::vector<Board> solutions;
    if (!options.testRotationPermutations) return solutions;
    for (const LevelAsset& asset : GetAllAssetsAtPath(_levelsFolder)) {
        if (const auto level = ParseLevel(asset.text)) solutions.emplace_back(level->Solution());
    }
    return solutions;
}

bool SudokuGeneratorConfig::SolveGenerated(const PuzzleGenerationSettings& recipe, const std::string& name,
                                           const GeneratedSudoku& level, std::uint32_t seed) const {
    const bool isSolved = SolveAndLogFullLevelInfo(
        _logger.get(), recipe.name, name, TechniquesSolver(recipe.settings.techniques),
        *ToGrid(recipe, level.problem), ToGrid(recipe, level.solution).get());
    // The seed is the one of the whole run, not of this level, because the run is what can be
    // repeated.
    if (!isSolved)
        LogError(fmt::format("Failed to solve the level {}/{}\nSeed: {}", recipe.name, name, seed));
    return isSolved;
}

bool SudokuGeneratorConfig::Test(const PuzzleGenerationSettings& recipe, const BatchOptions& options) const {
    const std::vector<Board> known = SolutionsToAvoid(options);
    const StatsCalculator calculator(recipe.settings.techniques, TechniqueDifficulties());
    const auto passes = [&](const GeneratedSudoku& level) {
        return (!options.applyConstraints ||
                recipe.stats.IsMet(calculator.CalculateStatsForSafe(level.problem))) &&
               !GeneratorTests::IsRotated(level.solution, known);
    };
    // The seed of each try is drawn from this one, so the logged number leads through the same
    // tries to the same level, as long as the recipe, the options and the packs are the same.
    const std::uint32_t seed = ChooseSeed(options);
    XORShift128 seeds(seed);
    const SudokuGenerator generator(recipe);
    const double start = RealTime();
    GeneratedSudoku level = generator.Generate(seeds.NextUInt());
    while (!passes(level)) level = generator.Generate(seeds.NextUInt());
    // The time is taken before solving and logging, so it covers only the making, including the
    // tries that were turned down.
    const double seconds = RealTime() - start;
    const bool isSolved = SolveGenerated(recipe, "Test", level, seed);
    LogInfo(fmt::format("Generated in {:.3f}", seconds));
    return isSolved;
}

bool SudokuGeneratorConfig::TestRange(PuzzleGenerationSettings recipe, const BatchOptions& options) const {
    // The recipe is a copy for the sake of this line. The option can lift the restriction but
    // cannot impose it on a recipe that does without.
    recipe.restrictGivens &= options.restrictGivens;
    KnownSolutions known;
    for (const Board& solution : SolutionsToAvoid(options)) known.Add(solution);
    const std::uint32_t seed = ChooseSeed(options);
    LevelsBatch batch(recipe, seed, known);
    bool isWell = true;
    int index = 0;
    for (const GradedLevel& made : batch.GenerateRange(options.count.value_or(1), options.threads)) {
        // The &= does not stop at a failure, so the remaining levels are still solved and logged.
        isWell &= SolveGenerated(recipe, fmt::format("Test {}", index++), made.level, seed);
    }
    return isWell;
}

bool SudokuGeneratorConfig::TestFromString(const std::string& level, const ISudokuSolver& solver) const {
    // The text is first taken as the path of a level. Only if there is none is it read as a grid,
    // for which no solution is known to compare with.
    if (const auto definition = Resources(_levelsFolder).Text(level)) {
        const auto parsed = ParseLevel(*definition);
        return parsed && TestSingleSolution(level, parsed->Problem(), &parsed->Solution()) &&
               SolveAndLogFullLevelInfo(_logger.get(), "Levels", level, solver, parsed->Problem(),
                                        &parsed->Solution());
    }
    const std::unique_ptr<model::SudokuGrid> grid = ReadGrid(level);
    return TestSingleSolution("Test", *grid, nullptr) &&
           SolveAndLogFullLevelInfo(_logger.get(), "Custom level", "Test", solver, *grid, nullptr);
}

bool SudokuGeneratorConfig::TestOnLevelsInFolder(const std::string& folder,
                                                 const ISudokuSolver& solver) const {
    // "Daily/Hard" gives "Hard". Without a slash rfind returns npos, and npos + 1 wraps to 0, so
    // the whole name is kept.
    const std::string category = folder.empty() ? "Levels" : folder.substr(folder.rfind('/') + 1);
    return TestSolver(GetAllAssetsAtPath(PathOf(folder)), solver, _logger.get(), category);
}

bool SudokuGeneratorConfig::TestMultipleSolutions(const std::string& folder) const {
    // The namespace is needed because the member of the same name hides the free function.
    return generator::TestMultipleSolutions(GetAllAssetsAtPath(PathOf(folder)));
}

bool SudokuGeneratorConfig::TestPack(const PuzzleGenerationSettings& recipe,
                                     KnownSolutions& knownSolutions) const {
    const std::vector<std::string> levels = ReadPack(recipe);
    PackChecker checker(recipe, knownSolutions);
    // A wrong number of levels fails the test even if each level is well. It shows only in the
    // summary, as in "480 of 500 levels".
    bool isWell = static_cast<int>(levels.size()) == recipe.levelsCount;
    int index = 0;
    for (const std::string& level : levels) {
        const std::string fault = checker.FindFault(level);
        if (!fault.empty()) LogError(fmt::format("{}/{} {}", recipe.name, index, fault));
        isWell &= fault.empty();
        ++index;
    }
    std::string techniques;
    // Going through the recipe's list rather than the checker's map gives the order of the recipe
    // and leaves out techniques that were not used.
    for (const Technique* technique : recipe.settings.techniques) {
        const auto used = checker.UsedTechniques().find(technique);
        if (used != checker.UsedTechniques().end()) {
            techniques += fmt::format(", {} {}", technique->Name(), used->second);
        }
    }
    LogInfo(fmt::format("{}: {} of {} levels{}", recipe.name, levels.size(), recipe.levelsCount, techniques));
    return isWell;
}

}  // namespace generator

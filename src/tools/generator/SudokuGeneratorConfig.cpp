#include "tools/generator/SudokuGeneratorConfig.h"

#include <algorithm>
#include <fmt/format.h>
#include <fmt/ranges.h>
#include <numeric>
#include <stdexcept>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "tools/generator/LevelLog.h"
#include "tools/generator/PackChecker.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/logging/ConsoleLogger.h"

using namespace engine;

namespace generator {
namespace {

constexpr std::string_view LevelsFolder = "Levels";

// So packs can be made again just as they are, each from solutions of its own.
std::uint32_t SeedOf(const PuzzleGenerationSettings& recipe) {
    return std::accumulate(recipe.name.begin(), recipe.name.end(), std::uint32_t{1},
                           [](std::uint32_t seed, char letter) { return 31 * seed + letter; });
}

std::unique_ptr<model::SudokuGrid> ToGrid(const PuzzleGenerationSettings& recipe, const Board& board) {
    std::unique_ptr<model::SudokuGrid> grid = recipe.gridDefinition.Create();
    board.CopyTo(*grid);
    return grid;
}

std::string ToDefinition(const PuzzleGenerationSettings& recipe, const GeneratedLevel& level) {
    return model::LevelFactory::DefinitionToJson(*ToGrid(recipe, level.problem),
                                                 *ToGrid(recipe, level.solution));
}

// Square boxes, except that those of a 6 x 6 grid are 3 wide and 2 high.
std::unique_ptr<model::SudokuGrid> ReadGrid(const std::string& text) {
    constexpr std::size_t CellsCounts[] = {16, 36, 81, 256};
    if (std::ranges::find(CellsCounts, text.size()) == std::end(CellsCounts))
        throw std::invalid_argument("no pack has the level " + text + ", and it is no grid either");
    if (text.size() == 36) return std::make_unique<model::SudokuGrid>(text, model::Point{3, 2});
    return std::make_unique<model::SudokuGrid>(text);
}

}  // namespace

SudokuGeneratorConfig::SudokuGeneratorConfig(std::string assetsFolder)
    : _assetsFolder(std::move(assetsFolder)), _resources(_assetsFolder) {}

std::vector<std::string> SudokuGeneratorConfig::ReadPack(const PuzzleGenerationSettings& recipe) const {
    const std::string path = JoinPath({LevelsFolder, recipe.name});
    std::vector<std::string> levels;
    for (int i = 0; i < _resources.CountInPack(path); ++i) {
        levels.push_back(_resources.Text(fmt::format("{}/{}", path, i)).value_or(""));
    }
    return levels;
}

void SudokuGeneratorConfig::GenerateRangeAndSave(const PuzzleGenerationSettings& recipe,
                                                 const BatchOptions& options) const {
    const double start = RealTime();
    std::vector<std::string> levels = ReadPack(recipe);
    levels.resize(std::min(levels.size(), static_cast<std::size_t>(options.from)));

    KnownSolutions known;
    const auto addKnown = [&](const std::vector<std::string>& definitions) {
        for (const std::string& definition : definitions) {
            const auto level = model::LevelFactory::DefinitionFromJson(definition);
            if (level) known.Add(Board(level->Solution()));
        }
    };
    addKnown(levels);
    for (const PuzzleGenerationSettings& other : Recipes()) {
        if (&other != &recipe) addKnown(ReadPack(other));
    }

    const int count = options.count.value_or(recipe.levelsCount - static_cast<int>(levels.size()));
    LevelsBatch batch(recipe, options.seed.value_or(SeedOf(recipe)), known);
    for (const GradedLevel& made : batch.GenerateRange(count, options.threads)) {
        levels.push_back(ToDefinition(recipe, made.level));
    }
    const std::string file = JoinPath({_assetsFolder, LevelsFolder, recipe.name + ".pack"});
    CreateFolder(file.substr(0, file.rfind('/')));
    WriteFile(file, fmt::format("{}\n", fmt::join(levels, "\n")));
    LogInfo(
        fmt::format("Finished generation of {} {} levels in {:.1f}", count, recipe.name, RealTime() - start));
}

void SudokuGeneratorConfig::TestRange(const PuzzleGenerationSettings& recipe,
                                      const BatchOptions& options) const {
    const TechniquesSolver solver(recipe.settings.techniques);
    KnownSolutions known;
    const std::uint32_t seed = options.seed ? *options.seed : XORShift128::Global().NextUInt();
    LevelsBatch batch(recipe, seed, known);
    ConsoleLogger logger;
    int index = 0;
    for (const GradedLevel& made : batch.GenerateRange(options.count.value_or(1), options.threads)) {
        SolveAndLogFullLevelInfo(logger, recipe.name, fmt::format("Test {}", index++), solver,
                                 *ToGrid(recipe, made.level.problem),
                                 ToGrid(recipe, made.level.solution).get());
    }
}

bool SudokuGeneratorConfig::TestFromString(const std::string& level, const ISudokuSolver& solver) const {
    ConsoleLogger logger;
    if (const auto definition = _resources.Text(JoinPath({LevelsFolder, level}))) {
        const auto parsed = model::LevelFactory::DefinitionFromJson(*definition);
        return parsed && SolveAndLogFullLevelInfo(logger, LevelsFolder, level, solver, parsed->Problem(),
                                                  &parsed->Solution());
    }
    return SolveAndLogFullLevelInfo(logger, "Custom level", "Test", solver, *ReadGrid(level), nullptr);
}

bool SudokuGeneratorConfig::TestPack(const PuzzleGenerationSettings& recipe,
                                     KnownSolutions& knownSolutions) const {
    const std::vector<std::string> levels = ReadPack(recipe);
    PackChecker checker(recipe, knownSolutions);
    bool isWell = static_cast<int>(levels.size()) == recipe.levelsCount;
    int index = 0;
    for (const std::string& level : levels) {
        const std::string fault = checker.FindFault(level);
        if (!fault.empty()) LogError(fmt::format("{}/{} {}", recipe.name, index, fault));
        isWell &= fault.empty();
        ++index;
    }
    std::string techniques;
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

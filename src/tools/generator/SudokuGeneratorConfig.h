#pragma once

#include <optional>
#include <string>
#include <vector>

#include "tools/generator/LevelsBatch.h"
#include "tools/generator/logging/LoggerFactory.h"

namespace generator {

struct BatchOptions {
    std::optional<std::uint32_t> seed;  // if absent, each batch draws its own
    int threads = 1;
    int from = 0;              // the first level of the pack that is replaced
    std::optional<int> count;  // if absent, all that the recipe wants from there on

    // These options concern only the tests.
    bool applyConstraints = true;  // a level must be as hard as its recipe says
    bool restrictGivens = true;    // a level must have as many givens as its recipe says, if that cares
    bool testRotationPermutations = false;  // a level must not be a copy of one in the packs
};

// The generator's commands: making and checking packs, and solving single levels with a full log. The tests
// return true when all is well.
class SudokuGeneratorConfig {
public:
    // Without a logger factory the tests report only faults.
    explicit SudokuGeneratorConfig(const LoggerFactory* loggerFactory,
                                   std::string levelsFolder = "assets/Levels")
        : _logger(loggerFactory ? loggerFactory->GetLogger() : nullptr),
          _levelsFolder(std::move(levelsFolder)) {}

    // Replaces a range of the pack and keeps all its other levels.
    void GenerateRangeAndSave(const PuzzleGenerationSettings& recipe, const BatchOptions& options) const;
    // Calls `GenerateRangeAndSave` for each recipe. Without `resetRange` each range begins where the one
    // before has ended.
    void GenerateCountAndSave(const std::vector<const PuzzleGenerationSettings*>& recipes,
                              BatchOptions options, bool resetRange) const;

    // These make levels, log them and keep nothing: one as it is drawn, or a batch as for a pack.
    bool Test(const PuzzleGenerationSettings& recipe, const BatchOptions& options) const;
    bool TestRange(PuzzleGenerationSettings recipe, const BatchOptions& options) const;

    // Takes the characters of a grid or the path of a level in a pack, "Easy/17".
    bool TestFromString(const std::string& level, const ISudokuSolver& solver) const;
    // These take any folder or pack, or the name of one among the game's levels; all of those when it is
    // empty.
    bool TestOnLevelsInFolder(const std::string& folder, const ISudokuSolver& solver) const;
    bool TestMultipleSolutions(const std::string& folder) const;
    // Checks every level of the pack against its recipe and reports what it found.
    bool TestPack(const PuzzleGenerationSettings& recipe, KnownSolutions& knownSolutions) const;

private:
    std::string PackFile(const PuzzleGenerationSettings& recipe) const;
    std::vector<std::string> ReadPack(const PuzzleGenerationSettings& recipe) const;
    std::string PathOf(const std::string& folder) const;
    // Returns the solutions of the levels in the packs, as far as the options want them to be avoided.
    std::vector<Board> SolutionsToAvoid(const BatchOptions& options) const;
    bool SolveGenerated(const PuzzleGenerationSettings& recipe, const std::string& name,
                        const GeneratedSudoku& level, std::uint32_t seed) const;

    std::unique_ptr<ISolutionLogger> _logger;  // may be null
    std::string _levelsFolder;
};

}  // namespace generator

#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/data/Resources.h"
#include "tools/generator/LevelsBatch.h"

namespace generator {

struct BatchOptions {
    std::optional<std::uint32_t> seed;
    int threads = 1;
    int from = 0;              // the pack keeps its levels before this one
    std::optional<int> count;  // or as many as the recipe says
};

// What developers can have done with levels: packs made and checked, single levels solved with a full log.
class SudokuGeneratorConfig {
public:
    explicit SudokuGeneratorConfig(std::string assetsFolder = "assets");

    void GenerateRangeAndSave(const PuzzleGenerationSettings& recipe, const BatchOptions& options) const;
    // Logs the levels and keeps nothing.
    void TestRange(const PuzzleGenerationSettings& recipe, const BatchOptions& options) const;

    // Takes the characters of a grid or the path of a level in a pack, "Easy/17".
    bool TestFromString(const std::string& level, const ISudokuSolver& solver) const;
    // Holds every level of the pack against its recipe and tells what it found. True when all is well.
    bool TestPack(const PuzzleGenerationSettings& recipe, KnownSolutions& knownSolutions) const;

private:
    std::vector<std::string> ReadPack(const PuzzleGenerationSettings& recipe) const;

    std::string _assetsFolder;
    engine::Resources _resources;
};

}  // namespace generator

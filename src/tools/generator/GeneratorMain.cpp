#include <algorithm>
#include <cstdio>
#include <exception>
#include <fmt/format.h>
#include <stdexcept>

#include "engine/base/Numbers.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/SudokuGeneratorConfig.h"
#include "tools/generator/solver/BruteforceSolver.h"

using namespace generator;

namespace {

constexpr const char* Usage = R"(Makes, solves and checks the game's levels. Run it in the project's folder.

generator LEVEL          solves a level the way people do and tells each step; LEVEL is a line of 81
                         characters with 0 for empty cells, or a level of a pack: Easy/17
generator brute LEVEL    only finds the solution
generator make [PACK…]   makes these packs, or all of them
generator test PACK…     makes a level for each and tells how it is solved, but keeps nothing
generator check [PACK…]  checks every level of these packs, or of all

  --seed N      the same seed makes the same levels
  --threads N   one, if not said otherwise
  --from N      keeps the levels that the pack has before this one
  --count N     as many as the recipe wants, if not said otherwise

Packs:)";

struct Arguments {
    std::vector<std::string> words;
    BatchOptions options;
};

Arguments Read(int count, char** texts) {
    Arguments arguments;
    for (int i = 1; i < count; ++i) {
        const std::string text = texts[i];
        if (!text.starts_with("--")) {
            arguments.words.push_back(text);
            continue;
        }
        const std::optional<std::int64_t> number =
            i + 1 < count ? engine::ParseInt64(texts[++i]) : std::nullopt;
        if (!number || *number < 0 || *number > 0xFFFFFFFF)
            throw std::invalid_argument(text + " wants a number");
        if (text == "--seed") {
            arguments.options.seed = static_cast<std::uint32_t>(*number);
        } else if (text == "--threads") {
            arguments.options.threads = std::max(1, static_cast<int>(*number));
        } else if (text == "--from") {
            arguments.options.from = static_cast<int>(*number);
        } else if (text == "--count") {
            arguments.options.count = static_cast<int>(*number);
        } else {
            throw std::invalid_argument("there is no option " + text);
        }
    }
    return arguments;
}

// The packs that the words after the command name.
std::vector<const PuzzleGenerationSettings*> FindPacks(const std::vector<std::string>& words) {
    std::vector<const PuzzleGenerationSettings*> packs;
    for (std::size_t i = 1; i < words.size(); ++i) packs.push_back(&FindRecipe(words[i]));
    if (!packs.empty()) return packs;
    for (const PuzzleGenerationSettings& recipe : Recipes()) packs.push_back(&recipe);
    return packs;
}

void PrintUsage() {
    std::puts(Usage);
    for (const PuzzleGenerationSettings& recipe : Recipes()) std::printf("  %s\n", recipe.name.c_str());
}

bool Run(const Arguments& arguments) {
    const auto& [words, options] = arguments;
    const SudokuGeneratorConfig config;
    if (words.empty()) {
        PrintUsage();
        return false;
    }
    if (words[0] == "make") {
        for (const auto* pack : FindPacks(words)) config.GenerateRangeAndSave(*pack, options);
        return true;
    }
    if (words[0] == "test") {
        for (const auto* pack : FindPacks(words)) config.TestRange(*pack, options);
        return true;
    }
    if (words[0] == "check") {
        KnownSolutions known;
        bool isWell = true;
        for (const auto* pack : FindPacks(words)) isWell &= config.TestPack(*pack, known);
        return isWell;
    }
    if (words[0] == "brute" && words.size() == 2) return config.TestFromString(words[1], BruteforceSolver());
    return config.TestFromString(words[0], TechniquesSolver(AllTechniques()));
}

}  // namespace

int main(int count, char** texts) {
    try {
        return Run(Read(count, texts)) ? 0 : 1;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}

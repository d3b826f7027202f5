/*
 * The command line of the level generator. Read sorts the arguments into plain words and options,
 * and Run chooses the command by the first word and leaves the work to SudokuGeneratorConfig. A
 * first word that is no command is taken for a level to solve. The outcome becomes the exit code:
 * 0 when all is well, 1 when a command finds something wrong or an exception reaches main.
 */
#include <algorithm>
#include <cstdio>
#include <exception>
#include <fmt/format.h>
#include <stdexcept>
#include <unistd.h>

#include "engine/base/Numbers.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/SudokuGeneratorConfig.h"
#include "tools/generator/solver/BruteforceSolver.h"

using namespace generator;

namespace {

// Ends with "Packs:" because PrintUsage writes the names of the recipes right below it.
constexpr const char* Usage = R"(Makes, solves and checks the game's levels. Run it in the project's folder.

generator LEVEL            solves a level the way people do and tells each step; LEVEL is a line of 81
                           characters with 0 for empty cells, or a level of a pack: Easy/17
generator brute LEVEL      only finds the solution
generator make [PACK…]     makes these packs, or all of them
generator test PACK…       makes a level for each as for its pack and tells how it is solved, but keeps nothing
generator draw PACK…       the same with a level as it is drawn, without the search for a harder one
generator check [PACK…]    holds every level of these packs, or of all, against its recipe
generator solve [FOLDER]   solves every level in a folder or pack of any origin, or all of the game
generator unique [FOLDER]  looks there for levels with several solutions or with none

  --seed N      makes the same levels as before with this seed; otherwise new ones are drawn and their
                seed is told
  --threads N   one, if not said otherwise
  --from N      the first level of the pack that is replaced
  --count N     so many levels; otherwise all that the recipe wants
  --number-on   make: each pack's range begins where that of the one before has ended
  --any-givens  test: takes levels with more or fewer givens than the recipe wants
  --any-grade   draw: takes levels that are easier or harder than the recipe wants
  --new         test, draw: takes no turned copy of a level of the game
  --quiet       tells only what is wrong

How many levels of a pack the game plays stands in assets/settings/LevelInfosConfig.xml, and for Daily and
Sets in DailyLevelInfosConfig.xml and LevelSetsConfig.xml.

Packs:)";

// Run unpacks this by position, so a member that is added or moved here must be added or moved
// there too.
struct Arguments {
    std::vector<std::string> words;
    BatchOptions options;
    bool resetRange = true;
    bool isQuiet = false;
    bool wantsHelp = false;
};

// Returns false for an option that is not a switch.
bool ReadSwitch(const std::string& text, Arguments& arguments) {
    if (text == "--number-on") {
        arguments.resetRange = false;
    } else if (text == "--any-givens") {
        arguments.options.restrictGivens = false;
    } else if (text == "--any-grade") {
        arguments.options.applyConstraints = false;
    } else if (text == "--new") {
        arguments.options.testRotationPermutations = true;
    } else if (text == "--quiet") {
        arguments.isQuiet = true;
    } else if (text == "--help") {
        arguments.wantsHelp = true;
    } else {
        // Read then treats the text as an option that is followed by a number.
        return false;
    }
    return true;
}

// Options may stand anywhere, since only texts without a leading "--" become words: "--seed 7 make
// Easy" gives the words "make" and "Easy" and the seed 7.
Arguments Read(int count, char** texts) {
    Arguments arguments;
    for (int i = 1; i < count; ++i) {
        const std::string text = texts[i];
        if (!text.starts_with("--")) {
            arguments.words.push_back(text);
            continue;
        }
        // Switches must be tried before the next argument is consumed, as they have no number
        // after them.
        if (ReadSwitch(text, arguments)) continue;
        // Advancing i here keeps the number from being read again as a word. An option at the very
        // end has nothing after it and is refused below.
        const std::optional<std::int64_t> number =
            i + 1 < count ? engine::ParseInt64(texts[++i]) : std::nullopt;
        // The upper bound is the largest 32-bit seed, 4294967295.
        if (!number || *number < 0 || *number > 0xFFFFFFFF)
            throw std::invalid_argument(text + " wants a number");
        if (text == "--seed") {
            arguments.options.seed = static_cast<std::uint32_t>(*number);
        } else if (text == "--threads") {
            // Zero is raised to one, since without a worker no level would be made.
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

// Returns the packs that the words after the command name.
std::vector<const PuzzleGenerationSettings*> FindPacks(const std::vector<std::string>& words) {
    std::vector<const PuzzleGenerationSettings*> packs;
    // Word 0 is the command itself, so the packs begin at 1.
    for (std::size_t i = 1; i < words.size(); ++i) packs.push_back(&FindRecipe(words[i]));
    // Without any names, all recipes are meant, in the order of Recipes(). The pointers lead to
    // the recipes themselves and not to copies.
    if (!packs.empty()) return packs;
    for (const PuzzleGenerationSettings& recipe : Recipes()) packs.push_back(&recipe);
    return packs;
}

void PrintUsage() {
    std::puts(Usage);
    for (const PuzzleGenerationSettings& recipe : Recipes()) std::printf("  %s\n", recipe.name.c_str());
}

// Returns false when a level fails its test or the command line is empty; main turns that into the
// exit code.
bool Run(const Arguments& arguments) {
    const auto& [words, options, resetRange, isQuiet, wantsHelp] = arguments;
    const ConsoleLoggerFactory console;
    const SudokuGeneratorConfig config(isQuiet ? nullptr : &console);
    if (wantsHelp || words.empty()) {
        PrintUsage();
        // Both cases print the same text, but only help that was asked for counts as a success.
        return wantsHelp;
    }
    if (words[0] == "make") {
        config.GenerateCountAndSave(FindPacks(words), options, resetRange);
        return true;
    }
    const auto forEachPack = [&](const auto& test) {
        bool isWell = true;
        // The &= still runs the test for the packs after a failed one, so one run reports on all
        // of them.
        for (const auto* pack : FindPacks(words)) isWell &= test(*pack);
        return isWell;
    };
    if (words[0] == "test")
        return forEachPack([&](const auto& pack) { return config.TestRange(pack, options); });
    if (words[0] == "draw") return forEachPack([&](const auto& pack) { return config.Test(pack, options); });
    if (words[0] == "check") {
        // One collection serves all packs of the run, so what the check of one pack adds to it is
        // there for the next.
        KnownSolutions known;
        return forEachPack([&](const auto& pack) { return config.TestPack(pack, known); });
    }
    const std::string folder = words.size() > 1 ? words[1] : "";
    if (words[0] == "solve") return config.TestOnLevelsInFolder(folder, TechniquesSolver(AllTechniques()));
    if (words[0] == "unique") return config.TestMultipleSolutions(folder);
    if (words[0] == "brute" && words.size() == 2) return config.TestFromString(words[1], BruteforceSolver());
    return config.TestFromString(words[0], TechniquesSolver(AllTechniques()));
}

}  // namespace

int main(int count, char** texts) {
    // The log goes to the error stream, but what this program logs is its result.
    const int errors = dup(STDERR_FILENO);
    // From here on, whatever is written to the error stream comes out on the standard output. The
    // duplicate has to be made before this, or the way to the real error stream would be lost.
    dup2(STDOUT_FILENO, STDERR_FILENO);
    try {
        // Read is called inside the try block, so a wrong option is reported in the same way as a
        // failing command.
        return Run(Read(count, texts)) ? 0 : 1;
    } catch (const std::exception& error) {
        // Uses the saved descriptor, because STDERR_FILENO now leads to the results.
        dprintf(errors, "%s\n", error.what());
        return 1;
    }
}

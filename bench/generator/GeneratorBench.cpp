#include <benchmark/benchmark.h>

#include "engine/data/Resources.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "tools/generator/Recipes.h"
#include "tools/generator/SudokuGenerator.h"
#include "tools/generator/solver/CompletionSearch.h"

namespace generator {
namespace {

std::vector<Board> ReadPuzzles(const std::string& name) {
    const engine::Resources resources;
    std::vector<Board> puzzles;
    const std::string path = "Levels/" + name;
    for (int i = 0; i < std::min(resources.CountInPack(path), 100); ++i) {
        const auto level =
            model::LevelFactory::DefinitionFromJson(*resources.Text(path + "/" + std::to_string(i)));
        puzzles.emplace_back(level->Problem());
    }
    return puzzles;
}

// The levels of the hardest packs have 21 to 28 givens.
void CheckUniqueness(benchmark::State& state, const char* pack) {
    const std::vector<Board> puzzles = ReadPuzzles(pack);
    CompletionSearch search(puzzles.front().Shape());
    std::size_t next = 0;
    for (auto _ : state) {
        if (search.CountSolutions(puzzles[next], 2) != 1) state.SkipWithError("not unique");
        next = (next + 1) % puzzles.size();
    }
    state.SetItemsProcessed(state.iterations());
}
BENCHMARK_CAPTURE(CheckUniqueness, nine, "Master");
BENCHMARK_CAPTURE(CheckUniqueness, sixteen, "Sets/16x16");
BENCHMARK_CAPTURE(CheckUniqueness, samurai, "Sets/samurai");

void SolveLikePeople(benchmark::State& state, const char* pack) {
    const std::vector<Board> puzzles = ReadPuzzles(pack);
    const TechniquesSolver solver(AllTechniques());
    std::size_t next = 0;
    for (auto _ : state) {
        Board board = puzzles[next];
        benchmark::DoNotOptimize(solver.Solve(board, nullptr));
        next = (next + 1) % puzzles.size();
    }
}
BENCHMARK_CAPTURE(SolveLikePeople, easy, "Easy");
BENCHMARK_CAPTURE(SolveLikePeople, master, "Master");

// One try; most are no level of their pack.
void Generate(benchmark::State& state, const char* recipe) {
    const SudokuGenerator generator(FindRecipe(recipe));
    std::uint32_t seed = 0;
    for (auto _ : state) benchmark::DoNotOptimize(generator.Generate(++seed));
}
BENCHMARK_CAPTURE(Generate, easy, "Easy");
BENCHMARK_CAPTURE(Generate, master, "Master");
BENCHMARK_CAPTURE(Generate, sixteen, "Sets/16x16");
BENCHMARK_CAPTURE(Generate, samurai, "Sets/samurai");

}  // namespace
}  // namespace generator

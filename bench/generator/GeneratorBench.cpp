#include <benchmark/benchmark.h>

#include "engine/data/Resources.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "tools/generator/LevelsBatch.h"
#include "tools/generator/Recipes.h"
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

// The levels of the hardest packs have 21 to 28 givens. 8 µs, so well over 100,000 a second; 0.1 ms for 16 x
// 16 cells, 25 µs for five grids.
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

// A whole level, with all tries that it takes: 0.7 ms for an easy one, 5 ms for a medium or hard one, 0.3 s
// for an expert, 0.15 s for a master and 2 s for one of the hardest; 25 ms for 16 x 16 cells, 40 ms for five
// grids.
void MakeLevel(benchmark::State& state, const char* recipe) {
    KnownSolutions known;
    std::uint32_t seed = 0;
    for (auto _ : state) LevelsBatch(FindRecipe(recipe), ++seed, known).GenerateRange(1, 1);
    state.SetItemsProcessed(state.iterations());
}
BENCHMARK_CAPTURE(MakeLevel, easy, "Easy")->MeasureProcessCPUTime();
BENCHMARK_CAPTURE(MakeLevel, medium, "Medium")->MeasureProcessCPUTime();
BENCHMARK_CAPTURE(MakeLevel, hard, "Hard")->MeasureProcessCPUTime();
BENCHMARK_CAPTURE(MakeLevel, expert, "Expert")->MeasureProcessCPUTime();
BENCHMARK_CAPTURE(MakeLevel, master, "Master")->MeasureProcessCPUTime();
BENCHMARK_CAPTURE(MakeLevel, hardest, "Sets/top_hardest")->MeasureProcessCPUTime();
BENCHMARK_CAPTURE(MakeLevel, sixteen, "Sets/16x16")->MeasureProcessCPUTime();
BENCHMARK_CAPTURE(MakeLevel, samurai, "Sets/samurai")->MeasureProcessCPUTime();

}  // namespace
}  // namespace generator

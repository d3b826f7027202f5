/*
 * Times the level model without a running game: setting values in a bare grid, entering a right
 * value in a full level, and saving and loading such a level. The levels come from the JSON files
 * of the tests. FillNotes brings a level to its heaviest state, and both EnterRightValue and Saved
 * use it, so their figures include a full undo history.
 */
#include <benchmark/benchmark.h>

#include "engine/data/Files.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/LevelInfo.h"
#include "model/saving/HistoryLevelConverter.h"
#include "model/saving/LegacyLevelConverter.h"
#include "model/saving/LevelSerializer.h"
#include "model/saving/LevelStateConverter.h"

namespace model {
namespace {

std::shared_ptr<LevelInfo> MakeLevel(const char* name) {
    // The path is relative, so the benchmark must run in the directory that contains tests.
    const std::string text = *engine::ReadText(std::string("tests/model/levels/") + name + ".json");
    return LevelFactory::FromJson(text, 0, ComplexityType::Easy);
}

// As full as a level gets: notes everywhere and a hundred steps to undo.
void FillNotes(LevelInfo& level) {
    for (PerGridData& grid : level.AllGrids()) {
        for (LevelCell& cell : grid.Cells()) {
            if (cell.SymbolInfo().IsRightSolution()) continue;
            cell.SetNotes(grid.Grid().Max());
            level.history.AddGroup(HistoryGroup::FromCell(cell));
        }
    }
    const LevelCell& cell = *level.AllGrids()[0].FindWrongCell();
    // One grid of 81 cells gives fewer than a hundred groups, so the same cell is added until the
    // history is full.
    while (level.history.Items().size() < HistoryHelper::Capacity) {
        level.history.AddGroup(HistoryGroup::FromCell(cell));
    }
}

void SetValue(benchmark::State& state, const char* name) {
    SudokuGrid grid(MakeLevel(name)->Definition()->Problem());
    int cell = 0;
    while (grid[cell] != 0) ++cell;
    for (auto _ : state) {
        // Two different values, so that each call changes the cell: from the second pass on it
        // starts with 2.
        grid.SetValue(cell, 1);
        grid.SetValue(cell, 2);
    }
    state.SetItemsProcessed(2 * state.iterations());
}
BENCHMARK_CAPTURE(SetValue, nine, "nine")->Name("a value set in a grid, twice: under 200 ns");

void EnterRightValue(benchmark::State& state, const char* name) {
    const auto level = MakeLevel(name);
    for (auto _ : state) {
        state.PauseTiming();
        // Without the restart each pass would leave one more cell solved, and in the end
        // FindWrongCell would have none to give.
        level->Restart();
        FillNotes(*level);
        // The division picks grid 0 of one and grid 2 of five.
        LevelCell& cell = *level->AllGrids()[level->AllGrids().size() / 2].FindWrongCell();
        state.ResumeTiming();
        level->SetValue(cell, cell.SymbolInfo().solution);
    }
}
BENCHMARK_CAPTURE(EnterRightValue, nine, "nine")->Name("a right value with 100 steps to undo: under 10 us");
BENCHMARK_CAPTURE(EnterRightValue, five, "five")->Name("the same on five grids: under 30 us");

class Saved {
public:
    explicit Saved(const char* name) : level(MakeLevel(name)) { FillNotes(*level); }

    std::shared_ptr<LevelInfo> level;
    LevelStateConverter state;
    LegacyLevelConverter counters;
    HistoryLevelConverter history;
    // The serializer is given the addresses of the three converters, so they must be declared
    // before it.
    LevelSerializer serializer{engine::All<ILevelJsonConverter>{{&state, &counters, &history}}};
};

void Save(benchmark::State& state, const char* name) {
    Saved saved(name);
    for (auto _ : state) benchmark::DoNotOptimize(saved.serializer.Serialize(saved.level.get()));
}
void Load(benchmark::State& state, const char* name) {
    Saved saved(name);
    const std::string text = saved.serializer.Serialize(saved.level.get());
    for (auto _ : state) benchmark::DoNotOptimize(saved.serializer.Deserialize(text));
}
BENCHMARK_CAPTURE(Save, nine, "nine")->Name("a level saved: under 1 ms");
BENCHMARK_CAPTURE(Load, nine, "nine")->Name("a level loaded: under 1 ms");
BENCHMARK_CAPTURE(Save, five, "five")->Name("five grids saved: under 1 ms");
BENCHMARK_CAPTURE(Load, five, "five")->Name("five grids loaded: under 1 ms");

}  // namespace
}  // namespace model

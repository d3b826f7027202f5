// Looks for texts that the readers of puzzles and saved levels do not stand. From the project's folder:
//
//     clang++-19 -std=c++23 -O1 -g -Isrc -Itests -fsanitize=fuzzer,address,undefined
//     -fno-sanitize-recover=all \
//         tests/model/LevelFuzzMain.cpp $(find src/model src/engine/{base,async,data} -name '*.cpp')
//         \
//         $(pkg-config --cflags --libs fmt icu-uc) -o build/level-fuzz
//     mkdir -p build/texts && build/level-fuzz -close_fd_mask=2 -max_len=2000 build/texts tests/model/levels
//
// What it finds becomes a line in the tests of the reader.
#include <cstdint>
#include <cstdlib>

#include "model/Levels.h"

using namespace model;

namespace {

void Expect(bool condition) {
    if (!condition) std::abort();
}

// A level that can be read can also be played, taken back and saved.
void Play(LevelInfo& level) {
    for (PerGridData& grid : level.AllGrids()) {
        level.activeGridIndex = grid.Index();
        while (!level.history.IsEmpty()) {
            const std::size_t steps = level.history.Items().size();
            level.Undo();
            if (level.history.Items().size() == steps) break;
        }
        if (LevelCell* cell = grid.FindWrongCell()) {
            level.history.AddGroup(HistoryGroup::FromCell(*cell));
            level.Select(cell, true);
            level.Mistake();
            level.ApplyHint(*cell);
        }
    }
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    const std::string text(data, data + size);
    if (const auto level = LevelFactory::FromJson(text, 0, ComplexityType::Easy); level && level->IsValid()) {
        Play(*level);
        level->Restart();
    }
    if (const auto level = Serializer().Deserialize(text); level && level->IsValid()) {
        const std::string saved = Serializer().Serialize(level.get());
        const auto again = Serializer().Deserialize(saved);
        Expect(again && Serializer().Serialize(again.get()) == saved);
        Play(*level);
        Expect(Serializer().Deserialize(Serializer().Serialize(level.get())) != nullptr);
    }
    return 0;
}

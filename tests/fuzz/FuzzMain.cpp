// Without arguments, gives each reader its seeds. `fuzz list` names the readers, `fuzz READER FOLDER
// [options]` lets libFuzzer loose on one; tools/knocks does that. The readers belong to a game that the saved
// player has started.

#include <csignal>
#include <cstdlib>
#include <fmt/format.h>

#include "TempFolder.h"
#include "app/Game.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"
#include "engine/async/WorkerPool.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/data/Files.h"
#include "fuzz/Readers.h"
#include "robot/Questions.h"
#include "robot/damage/Oddities.h"
#include "robot/damage/SavedPlayer.h"

using namespace engine;

namespace fuzz {

void Expect(bool holds, const char* what) {
    if (holds) return;
    fmt::print(stderr, "It does not hold that {}.\n", what);
    std::abort();
}

namespace {

app::Game* theGame = nullptr;
const Reader* theReader = nullptr;

void RunToFirstScreen(Application& application, app::Game& game) {
    constexpr double Step = 0.25;
    for (int frame = 0; robot::CurrentScreen(game).empty(); ++frame) {
        Expect(frame < 400, "the game starts");
        AdvanceStoppedClocks(Step);
        application.RunFrame(Step);
        application.Frames().Workers().WaitUntilDone();
    }
}

int TrySeeds(const std::vector<Reader>& readers) {
    int refused = 0;
    for (const Reader& reader : readers) {
        const std::vector<std::string> seeds = reader.seeds();
        Expect(!seeds.empty(), "each reader has seeds");
        for (const std::string& seed : seeds) {
            if (reader.read(theGame->Services(), seed)) continue;
            fmt::print("'{}' refuses its seed {}\n", reader.name, seed.substr(0, 100));
            ++refused;
        }
    }
    return refused > 0;
}

}  // namespace
}  // namespace fuzz

#ifdef FUZZING

extern "C" int LLVMFuzzerRunDriver(int* count, char*** arguments,
                                   int (*test)(const std::uint8_t*, std::size_t));
extern "C" std::size_t LLVMFuzzerMutate(std::uint8_t* data, std::size_t size, std::size_t room);

// Most changes to single bytes turn a text into invalid JSON, and then no reader is reached. So every second
// change is an oddity in one field.
extern "C" std::size_t LLVMFuzzerCustomMutator(std::uint8_t* data, std::size_t size, std::size_t room,
                                               unsigned seed) {
    Random random(seed);
    const auto oneOf = [&](const auto& list) { return list[random.Next() % list.size()]; };
    const std::string text(reinterpret_cast<const char*>(data), size);
    const std::size_t start = std::min(text.find_first_of("{["), size);
    if (start < size && random.Range(0, 2) == 0) {
        const std::string json = text.substr(start);
        const auto odd = robot::WithOddity(json, oneOf(robot::FieldsOf(json)), oneOf(robot::AllOddities()));
        if (odd && start + odd->size() <= room)
            return start + odd->copy(reinterpret_cast<char*>(data) + start, odd->size());
    }
    return LLVMFuzzerMutate(data, size, room);
}

static int Fuzz(int count, char** arguments) {
    // The game's crash reporter would hide crashes from the fuzzer, so the default handlers are restored.
    std::set_terminate(__gnu_cxx::__verbose_terminate_handler);
    for (const int signal : {SIGABRT, SIGFPE, SIGILL}) std::signal(signal, SIG_DFL);
    CreateFolder(arguments[1]);
    for (int i = 0; const std::string& seed : fuzz::theReader->seeds())
        WriteFile(fmt::format("{}/seed-{}", arguments[1], i++), seed);
    return LLVMFuzzerRunDriver(&count, &arguments, [](const std::uint8_t* data, std::size_t size) noexcept {
        const LogCapture quiet;
        fuzz::theReader->read(fuzz::theGame->Services(), {reinterpret_cast<const char*>(data), size});
        return 0;
    });
}

#else

// Gives the reader the files that the fuzzer has kept.
static int Fuzz(int count, char** arguments) {
    for (int i = 1; i < count; ++i)
        fuzz::theReader->read(fuzz::theGame->Services(), ReadFile(arguments[i]).value());
    return 0;
}

#endif

int main(int count, char** arguments) {
    std::vector<fuzz::Reader> readers = fuzz::TextReaders();
    std::ranges::copy(fuzz::SaveReaders(), std::back_inserter(readers));
    const std::string name = count > 1 ? arguments[1] : "";
    for (const fuzz::Reader& reader : readers) {
        if (name == "list") fmt::print("{}\n", reader.name);
        if (name == reader.name && count > 2) fuzz::theReader = &reader;
    }
    if (count > 1 && !fuzz::theReader) return name != "list";

    setenv("TZ", "UTC", 0);
    static const TempFolder scratch;  // the fuzzer ends the program with `exit`
    const robot::SessionOptions player = robot::SavedPlayer::Get().WriteTo(scratch / "run");
    StopClocks(player.utcTicks);
    StartOptions start;
    start.isHidden = true;
    const RunFolder folder(player.folder);
    SingleInstance instance(folder.Root());
    Application application(std::move(start), folder, instance);
    app::Game game(application);
    fuzz::RunToFirstScreen(application, game);
    SetLogFile("");
    fuzz::theGame = &game;
    return fuzz::theReader ? Fuzz(count - 1, arguments + 1) : fuzz::TrySeeds(readers);
}

#include <algorithm>
#include <filesystem>
#include <fmt/format.h>
#include <string>
#include <vector>

#include "evening/Evening.h"
#include "robot/Words.h"

namespace {

using namespace evening;

constexpr const char* Help =
    R"(evening [--paint] [minutes]    what an hour of play costs: frames, memory, files

The robot plays in one run of the game. With --paint all pictures are drawn by OpenGL, whose memory then
counts, too; without it the game stops at the list of what is to be drawn.
)";

double Megabytes(std::uintmax_t bytes) {
    return static_cast<double>(bytes) / 1e6;
}

void PrintHabits(const char* title, const Evening::Habits& habits) {
    fmt::print(
        "\n{:<18} times  frames  pictures  allocating  blocked  draw calls  mean us  longest ms: first, "
        "any\n",
        title);
    for (const auto& [name, habit] : habits) {
        const Cost& all = habit.all;
        fmt::print("{:<18} {:5} {:7} {:9} {:11} {:8} {:11} {:8.1f} {:18.1f} {:4.1f}\n", name, habit.times,
                   all.frames, all.pictures, all.allocating, all.blocked, all.mostDrawCalls,
                   all.seconds / all.frames * 1e6, habit.first.longest * 1e3, all.longest * 1e3);
    }
}

void PrintFiles(const std::string& folder) {
    fmt::print("\nrun folder, kB:");
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        if (!entry.is_regular_file() || entry.file_size() < 1000) continue;
        fmt::print("  {} {}", entry.path().lexically_relative(folder).string(), entry.file_size() / 1000);
    }
    fmt::print("\n");
}

void Play(double minutes, bool paints) {
    robot::Robot robot({.width = 540, .height = 960});
    Meter meter(robot, paints);
    Evening evening(robot, meter);
    fmt::print("On the main screen, {} OpenGL\nminute  heap MB  resident MB\n", paints ? "with" : "without");
    while (true) {
        const Memory memory = meter.ReadMemory();
        fmt::print("{:6.0f} {:8.2f} {:12.1f}\n", evening.Minutes(), Megabytes(memory.heap),
                   Megabytes(memory.resident));
        std::fflush(stdout);
        if (evening.Minutes() >= minutes) break;
        evening.PlayRound();
    }
    if (!paints) {
        PrintHabits("At rest", evening.Rests());
        PrintHabits("In action", evening.Actions());
        PrintFiles(robot.Options().folder);
    }
    for (const std::string& complaint : robot.Complaints()) fmt::print("game: {}\n", complaint);
    robot.Quit();
}

}  // namespace

int main(int count, char** arguments) {
    std::vector<std::string> words(arguments + 1, arguments + count);
    if (std::ranges::find(words, "--help") != words.end()) return std::fputs(Help, stdout) < 0;
    try {
        const bool paints = std::erase(words, "--paint") > 0;
        Play(words.empty() ? 60 : robot::ReadNumber(words[0]), paints);
        return 0;
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return 1;
    }
}

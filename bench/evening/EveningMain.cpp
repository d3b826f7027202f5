/*
 * Turns the words of the command line into one measurement and prints its results. Run chooses the
 * command: two of them prepare a player's folder, and the others start robots under a meter and
 * print tables and lines of figures. Play feeds an Evening until its time is up and then reports
 * its habits, while WalkTour takes its costs from the meter by activity. Errors travel as
 * exceptions up to main, which turns them into a message and a failing exit code.
 */
#include <algorithm>
#include <filesystem>
#include <fmt/format.h>
#include <span>
#include <string>
#include <vector>

#include "TempFolder.h"
#include "evening/Evening.h"
#include "evening/OldHand.h"
#include "robot/Tour.h"
#include "robot/Words.h"

namespace {

using namespace evening;
using robot::SessionOptions;

constexpr const char* Help = R"(evening COMMAND    what playing costs; tools/figures runs all of these

  prepare FOLDER            makes a player with five years of history, for whom all events run
  late FOLDER               moves him on to the last hour of the events, for the real program
  start FOLDER              his start, and that of a new player
  play FOLDER [minutes]     an hour of his play on all screens, in one run: frames, memory, files
  paint FOLDER [minutes]    the same with OpenGL, for its memory
  tour [walk]               the frames of every screen and dialog on the robot's tour

Those that measure play on a copy of the folder. A line that begins with "figure" has a name, a value,
a unit and a target.
)";

// All measured sessions and the tour share this size, so their costs can be compared.
constexpr int Width = 540;
constexpr int Height = 960;
constexpr double LongestFrame = 16;  // ms
// By then the player has seen all three themes and languages, and their letters and sprites are drawn.
constexpr std::size_t RoundsToWarmUp = 4;

double Megabytes(std::uintmax_t bytes) {
    // A megabyte is a million bytes here, so 110,000,000 bytes print as 110.
    return static_cast<double>(bytes) / 1e6;
}

void PrintFigure(const std::string& name, double value, const char* unit, double target) {
    // The value keeps four significant digits: 104.26 becomes "104.3". The target is only printed
    // beside it, and missing it does not fail the run.
    fmt::print("figure|{}|{:.4g}|{}|{}\n", name, value, unit, target);
}

// Prints the largest of the values, with the name of its row.
template <class Rows, class Value>
void PrintWorst(const char* name, const Rows& rows, const Value& value, const char* unit, double target) {
    // The rows must not be empty, since the result is read without a check. Among equal values the
    // first row wins.
    const auto& [place, row] =
        *std::ranges::max_element(rows, {}, [&](const auto& entry) { return value(entry.second); });
    // The place is named only for a value above zero. If no place drew needlessly, the line says
    // just "Drawn while nothing changes" with a 0.
    PrintFigure(value(row) > 0 ? fmt::format("{} ({})", name, place) : name, value(row), unit, target);
}

void PrintHabits(const char* title, const Evening::Habits& habits) {
    fmt::print(
        "\n{:<24} times  frames  pictures  needless  allocating  blocked  draw calls  mean us  "
        "longest ms: first, any\n",
        title);
    for (const auto& [name, habit] : habits) {
        const Cost& all = habit.all;
        // Costs are kept in seconds: a mean of 0.0004 prints as 400 us, and a longest frame of
        // 0.012 as 12 ms.
        fmt::print("{:<24} {:5} {:7} {:9} {:9} {:11} {:8} {:11} {:8.1f} {:17.1f} {:4.1f}\n", name,
                   habit.times, all.frames, all.pictures, all.needless, all.allocating, all.blocked,
                   all.mostDrawCalls, all.Mean() * 1e6, habit.first.longest * 1e3, all.longest * 1e3);
    }
}

void PrintFrames(const Evening& evening) {
    PrintHabits("At rest", evening.Rests());
    PrintHabits("In action", evening.Actions());
    // PrintWorst gets its values through these, already in the unit that is printed: a mean of
    // 0.0004 s becomes 0.4 ms.
    const auto mean = [](const Habit& habit) { return habit.all.Mean() * 1e3; };
    const auto needless = [](const Habit& habit) { return habit.all.needless; };
    const auto longest = [](const Habit& habit) { return habit.all.longest * 1e3; };
    PrintWorst("Steady frame", evening.Rests(), mean, "ms", 0.5);
    PrintWorst("Drawn while nothing changes", evening.Rests(), needless, "frames", 0);
    PrintWorst("Longest frame at rest", evening.Rests(), longest, "ms", LongestFrame);
    PrintWorst("Longest frame in action", evening.Actions(), longest, "ms", LongestFrame);
}

// An event that ends early, or another button on the hub, must not take a screen out of the figures
// unnoticed.
void PrintMissedScreens(const Meter& meter) {
    const auto visited = meter.CostByActivity();
    fmt::print("\nScreens that only the tour visits:");
    for (const auto& [name, walk] : robot::TourWalk::All()) {
        for (const std::string& activity : walk->activities) {
            // Activities without "Screen" in their name, such as dialogs, are left out of this
            // list.
            if (activity.contains("Screen") && !visited.contains(activity)) fmt::print(" {}", activity);
        }
    }
}

void PrintFiles(const std::string& folder) {
    fmt::print("\nrun folder, kB:");
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        // Files below 100 kB are skipped. The rest are cut to whole kilobytes, so 123,456 bytes
        // print as 123.
        if (!entry.is_regular_file() || entry.file_size() < 100'000) continue;
        fmt::print("  {} {}", entry.path().lexically_relative(folder).string(), entry.file_size() / 1000);
    }
    fmt::print("\n");
}

SessionOptions OldHandOn(const std::string& folder, const TempFolder& copy) {
    // The player is copied, so that measuring leaves the given folder as it was and can be
    // repeated. The caller owns the temporary folder and has to keep it while a robot uses these
    // options.
    SessionOptions options = CopyOldHand(folder, copy / "run");
    options.width = Width;
    options.height = Height;
    return options;
}

// Takes the median of five starts, each in a new process.
void MeasureStart(const char* name, const SessionOptions& options) {
    const Meter meter;
    std::vector<double> seconds;
    for (int start = 0; start < 5; ++start) {
        robot::Robot robot(options);
        robot.Do("until main_screen; step");
        // The time is read after the step that follows the main screen and before the robot quits,
        // once for each start.
        seconds.push_back(meter.StartSeconds());
        robot.Quit();
    }
    std::ranges::sort(seconds);
    // Of five sorted values this is the third, so up to two slow starts do not move the figure.
    PrintFigure(name, seconds[seconds.size() / 2], "s", 0.15);
}

void MeasureStarts(const std::string& folder) {
    const TempFolder newcomer, oldHand;
    SessionOptions options{.folder = newcomer.Path(), .width = Width, .height = Height};
    // This run gets the new player past the first start, so that all five measured starts find a
    // folder already in use.
    robot::Robot(options).Do("until game_screen; quit");
    options.isNew = true;  // or the robot would store its answers to the first questions at each start
    MeasureStart("Own work from start to hub, second start", options);
    MeasureStart("Own work from start to hub, five years", OldHandOn(folder, oldHand));
}

// Some rounds end while pictures are still held, so this compares the least heap of the earlier and of the
// later rounds. Some growth is no leak: each new rival brings letters and a face into the atlas, which has a
// limit.
double Growth(std::span<const Memory> rounds) {
    const auto least = [](std::span<const Memory> some) {
        return Megabytes(std::ranges::min(some, {}, &Memory::heap).heap);
    };
    // Entry 0 is read before any round, so entry 4 is the heap after four rounds. With ten entries
    // six remain, three against three: 41, 40, 42 and then 43, 41, 44 give 41 - 40 = 1 MB. An odd
    // one goes to the later half. Both halves need an entry, so there must be at least six in all.
    const auto warm = rounds.subspan(RoundsToWarmUp);
    return least(warm.subspan(warm.size() / 2)) - least(warm.first(warm.size() / 2));
}

void Play(const std::string& folder, double minutes, bool paints) {
    const TempFolder copy;
    Meter meter(paints);
    robot::Robot robot(OldHandOn(folder, copy));
    Evening evening(robot, meter);
    std::vector<Memory> memory;
    fmt::print("minute  heap MB  resident MB\n");
    while (true) {
        // Memory is read before the first round and after each one, so there is one entry more
        // than rounds. The time is checked only between rounds, so the last round runs past the
        // limit and the figure's name gives the minutes really played.
        memory.push_back(ReadMemory(robot));
        fmt::print("{:6.0f} {:8.2f} {:12.1f}\n", evening.Minutes(), Megabytes(memory.back().heap),
                   Megabytes(memory.back().resident));
        // Shows the line at once even when the output goes to a file or a pipe.
        std::fflush(stdout);
        if (evening.Minutes() >= minutes) break;
        evening.PlayRound();
    }
    // Costs do not include the work of OpenGL, so a run that paints reports only its memory.
    if (!paints) {
        PrintFrames(evening);
        PrintMissedScreens(meter);
        PrintFiles(robot.Options().folder);
    }
    const std::string how = paints ? "with software OpenGL" : "without OpenGL";
    PrintFigure(fmt::format("Memory after {:.0f} minutes, {}", evening.Minutes(), how),
                Megabytes(memory.back().resident), "MB", paints ? 230 : 110);
    // More than five entries are needed, or Growth would compare an empty half.
    if (memory.size() > RoundsToWarmUp + 1)
        PrintFigure("Growth of the heap once all was seen, " + how, Growth(memory), "MB", 1);
    robot.Quit();
    // Complaints are looked at only after the figures are printed, so they fail the run without
    // losing its results.
    if (!robot.Complaints().empty()) throw std::runtime_error("the game: " + robot.Complaints().front());
}

void WalkTour(const std::string& walk) {
    // The meter is made before the tour starts, and the costs are read once the walk is over.
    const Meter meter;
    fmt::print("{}", robot::Tour({.width = Width, .height = Height}).Walk(walk));
    const auto costs = meter.CostByActivity();
    const auto longest = [](const Cost& cost) { return cost.longest * 1e3; };
    fmt::print("{:<36} frames  longest ms\n", "On top");
    for (const auto& [activity, cost] : costs)
        fmt::print("{:<36} {:6} {:11.1f}\n", activity, cost.frames, longest(cost));
    PrintWorst("Longest frame on the tour", costs, longest, "ms", LongestFrame);
}

// Returns false for words that are no command.
bool Run(const std::vector<std::string>& words) {
    const std::string command = words.empty() ? "" : words[0];
    // The tour comes before the check of the count because it alone can do without a second word.
    if (command == "tour") {
        WalkTour(words.size() > 1 ? words[1] : "");
    } else if (words.size() < 2) {
        return false;
    } else if (command == "prepare") {
        MakeOldHand(words[1]);
    } else if (command == "late") {
        GoToLastHour(words[1]);
    } else if (command == "start") {
        MeasureStarts(words[1]);
    } else if (command == "play" || command == "paint") {
        // Without a number of minutes the play lasts 60. Both commands do the same and differ only
        // in whether they paint.
        Play(words[1], words.size() > 2 ? robot::ReadNumber(words[2]) : 60, command == "paint");
    } else {
        return false;
    }
    return true;
}

}  // namespace

int main(int count, char** arguments) {
    try {
        if (Run({arguments + 1, arguments + count})) return 0;
        // Reached only when Run knew no command. The help goes to the error stream, and the exit
        // code is 1, as after an exception.
        std::fputs(Help, stderr);
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
    }
    return 1;
}

/*
 * Rehearses the chapters in order, each from the folder that the one before left, and records the
 * stored progress around each step and the step's duration. `Run` then replays chapters from the
 * same folders, kills the game at a moment drawn from those durations, starts it again and
 * compares what it finds with the progress recorded on both sides of the fatal step. The rehearsal
 * must come first, as the replays take their folders, progress and durations from it.
 */
#include "robot/Kills.h"

#include <chrono>
#include <cmath>
#include <fmt/format.h>

#include "app/Game.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/DateTime.h"
#include "engine/data/Files.h"
#include "robot/Survivor.h"

namespace robot {

using namespace engine;

namespace {

// Each step has at most one outcome.
constexpr const char* Start = "step 30 0.1; until main_screen; wait 0.5";
constexpr const char* Continue = "tap main_screen/continue; until board; wait 2.5";
constexpr const char* NewGame = "tap main_screen/new_game; wait 0.5; tap difficulty#1; until board";
constexpr const char* Mistake = "wrong; wait 1.1";
// In the chapter of defeats, three mistakes are survived and the fourth wrong entry brings this
// dialog; after each extra life a single wrong entry does.
constexpr const char* Defeat = "wrong; until defeat_dialog; wait 0.5";
constexpr const char* Life = "tap one_more_life; gone defeat_dialog; wait 1.1";
constexpr const char* Hint = "tap hint; wait 1.1";

// In the game's process: what was stored, each time it has changed.
std::vector<std::string>& StoredSteps() {
    static std::vector<std::string> stored;
    return stored;
}

// Must be asked before `TakeStored`, which reads the last element of a list that is empty until
// then.
std::string WatchStore(app::Game& game) {
    StoredSteps() = {StoredProgress(game)};
    // The comparison runs at the commit of each frame, so a state that lasts for one frame is
    // still caught.
    FrameLoop::Current().At(FrameStep::Commit).Subscribe(&game, [&game] {
        if (std::string now = StoredProgress(game); now != StoredSteps().back()) StoredSteps().push_back(now);
    });
    return StoredSteps().back();
}

std::string TakeStored(app::Game&) {
    // The last state stays behind as the start of the next step's list.
    const std::vector<std::string> stored = std::exchange(StoredSteps(), {StoredSteps().back()});
    // The list holds the state before the step and each change since. Two entries are one outcome;
    // three mean that a kill could fall between two stores.
    if (stored.size() <= 2) return stored.back();
    throw std::runtime_error(fmt::format("it is stored in parts:\n{}", fmt::join(stored, "\n")));
}

void MustBeContent(const Robot& robot) {
    if (!robot.Complaints().empty()) throw std::runtime_error(robot.Complaints().front());
}

}  // namespace

Kills::Kills(std::uint64_t seed) : _random(seed) {
    _chapters = {
        {"first start and lesson",
         {"until terms/agree", "tap terms/agree; until skill_check/novice",
          "tap skill_check/novice; until board; wait 2.5", "tap cell#14; wait 1.5",
          "tap number_key#2; wait 1.5", "tap skip_button; until main_screen"}},
        // The second hint is the first that is paid for. It comes while the entry before it is still new.
        {"hints and a video",
         {Start, NewGame, "tap 'Got it'; wait 1.1", Hint, "right", Hint, Hint, Hint,
          "tap hint; until sample_film; gone sample_film; wait 1.2"}},
        {"defeats", {Start, Continue, Mistake, Mistake, Mistake, Defeat, Life, Defeat, Life, Defeat, Life}},
        {"win",
         {Start, Continue, "tap theme; tap settings_dialog/dark; key escape; wait 1", "fill; wait 1.1",
          "right", "until final_screen", "wait 4"}},
    };
    // The first chapter begins in an empty folder, as for a new player.
    CreateFolder(_folder / "0");
    for (std::size_t number = 0; number < _chapters.size(); ++number) Rehearse(number);
}

SessionOptions Kills::Begin(std::size_t number) const {
    const std::string folder = _folder / "run";
    CopyRunFolder(_folder / std::to_string(number), folder);
    return {.folder = folder,
            .utcTicks = DateTime(2025, 3, 12, 18 + static_cast<int>(number)).Ticks(),
            .isNew = true};
}

void Kills::Rehearse(std::size_t number) {
    Chapter& chapter = _chapters[number];
    // Taken before the robot exists, so the first step's duration includes setting it up.
    auto begin = std::chrono::steady_clock::now();
    Robot robot(Begin(number));
    chapter.progress.push_back(robot.Ask(WatchStore));
    for (const std::string& step : chapter.steps) {
        try {
            robot.Do(step);
            chapter.progress.push_back(robot.Ask(TakeStored));
            MustBeContent(robot);
        } catch (const std::exception& error) {
            throw std::runtime_error(fmt::format("{}, '{}': {}", chapter.name, step, error.what()));
        }
        const auto end = std::chrono::steady_clock::now();
        chapter.seconds.push_back(std::chrono::duration<double>(end - std::exchange(begin, end)).count());
    }
    // The next chapter needs the folder of a game that has quit, so this comes before the copy.
    robot.Quit();
    CopyRunFolder(robot.Options().folder, _folder / std::to_string(number + 1));
}

// Gives the step in which the game died. Early moments of a step are preferred, where the taps are.
std::size_t Kills::PlayUntilKilled(Robot& robot, const Chapter& chapter) {
    const auto chosen = static_cast<std::size_t>(_random.Range(0, static_cast<int>(chapter.steps.size())));
    // Squaring moves the kill forward: a draw of 0.5 in a step of 2 seconds gives 0.5 seconds.
    const double moment = std::pow(_random.Value(), 2) * chapter.seconds[chosen];
    std::size_t step = 0;
    try {
        for (; step < chapter.steps.size(); ++step) {
            if (step == chosen) robot.KillAfter(moment);
            robot.Do(chapter.steps[step]);
        }
        // This run may be faster than the rehearsal and finish its steps before the kill. The last
        // step then counts as the fatal one, which keeps the index valid for the caller.
        --step;
        while (true) robot.Do("step 1 0");
    } catch (const Robot::Killed&) {
        return step;
    }
}

std::string Kills::Run(int count) {
    std::string said;
    for (int i = 0; i < count; ++i) said += KillOnce(static_cast<std::size_t>(i) % _chapters.size()) + "\n";
    return said;
}

std::string Kills::KillOnce(std::size_t number) {
    const Chapter& chapter = _chapters[number];
    Robot robot(Begin(number));
    const std::size_t step = PlayUntilKilled(robot, chapter);
    std::string where = fmt::format("{}, '{}'", chapter.name, chapter.steps[step]);
    robot.Options().utcTicks += TimeSpan::FromMinutes(10).Ticks();
    robot.Do("start");
    try {
        // Now and then again, while it recovers from the first time.
        if (_random.Range(0, 3) == 0) {
            robot.KillAfter(std::pow(_random.Value(), 2) * chapter.seconds[0]);
            while (true) robot.Do("step 1 0");
        }
    } catch (const Robot::Killed&) {
        where += ", and in the next start";
        robot.Do("start");
    }
    try {
        Survivor survivor(robot);
        // A newcomer is asked on his way and gets what one begins with.
        if (number > 0) survivor.Arrive();
        const std::string found = survivor.Progress();
        // A half-stored outcome matches neither of the two.
        const bool isGood = found == chapter.progress[step] || found == chapter.progress[step + 1];
        // In the first chapter, kills in steps 0 and 1 are not judged by progress.
        if (!isGood && (number > 0 || step > 1)) {
            throw std::runtime_error(fmt::format("the player had\n{}\nand then\n{}\nbut finds\n{}",
                                                 chapter.progress[step], chapter.progress[step + 1], found));
        }
        // The newcomer of the first chapter arrives only now, so that his answers cannot alter the
        // progress compared above.
        survivor.Arrive();
        if (survivor.Progress().contains("skill 0")) throw std::runtime_error("the skill was never asked");
        survivor.Win();
        MustBeContent(robot);
        if (step > 0 && !survivor.Log().contains("the last run ended without closing"))
            throw std::runtime_error("the log does not tell of it");
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("after the kill in {}: {}", where, error.what()));
    }
    return where;
}

}  // namespace robot

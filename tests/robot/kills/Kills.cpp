/*
 * Plays a chapter once undisturbed to learn what each step stores and when, then plays it again
 * from a copy of the same folder, kills the game on the way, and compares what the player finds at
 * the next start with the rehearsal. Rehearsals are made when first needed and kept, so that each
 * later kill is measured against the same record. The watch on the store runs inside the game's
 * process, and the robot reaches its state only by asking.
 */
#include "robot/kills/Kills.h"

#include <chrono>
#include <cmath>
#include <fmt/format.h>
#include <fmt/ranges.h>
#include <sstream>

#include "app/Game.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/DateTime.h"
#include "engine/data/Files.h"
#include "robot/Choice.h"
#include "robot/Survivor.h"

namespace robot {

using namespace engine;

namespace {

using RealClock = std::chrono::steady_clock;

constexpr double LongestStep = 120;  // in real seconds
constexpr int MostFaults = 10;       // a run gives up after this many faults
constexpr int WeightOfPrizes = 8;    // relative to a step without a prize

double SecondsSince(RealClock::time_point begin) {
    return std::chrono::duration<double>(RealClock::now() - begin).count();
}

// Two states of the player count as equal when these texts are equal.
std::string Belongings(app::Game& game) {
    return StoredProgress(game) + "\n" + StoredTrophies(game);
}

// Lives in the game's process and records the frames of this step that have changed the player's belongings.
struct StoreWatch {
    std::string belongings;
    std::string outcomes;  // number and seconds of each
    // Counted from the last call of `TakeOutcomes`, so the first frame of a step has number 0.
    int frame = 0;
    RealClock::time_point frameBegin;
} storeWatch;

// Must be asked before the first step is played. The text it returns is what the player owns at
// the start, and the first change is found by comparing with it.
std::string WatchStore(app::Game& game) {
    FrameLoop::Current().At(FrameStep::Input).Subscribe(&game, [] {
        storeWatch.frameBegin = RealClock::now();
    });
    FrameLoop::Current().At(FrameStep::Commit).Subscribe(&game, [&game] {
        const double seconds = SecondsSince(storeWatch.frameBegin);
        // `exchange` stores the new text and returns the old one, so each change is noted once.
        // `now` is copied, not moved, and can still be compared afterwards.
        if (std::string now = Belongings(game); std::exchange(storeWatch.belongings, now) != now)
            storeWatch.outcomes += fmt::format("{} {} ", storeWatch.frame, seconds);
        ++storeWatch.frame;
    });
    return storeWatch.belongings = Belongings(game);
}

// Ends one step and begins the next. The answer is a row of pairs: "12 0.004 " means that frame 12
// changed the belongings and took 0.004 seconds.
std::string TakeOutcomes(app::Game&) {
    storeWatch.frame = 0;
    return std::exchange(storeWatch.outcomes, {});
}

void MustBeContent(const Robot& robot) {
    if (!robot.Complaints().empty()) throw std::runtime_error(robot.Complaints().front());
}

std::string NameOf(std::size_t chapter, std::size_t step) {
    return fmt::format("'{}', step {}", KillChapter::All()[chapter].name, step + 1);
}

}  // namespace

std::string Kills::Run(int count) {
    // All steps of all chapters lie in one list, so a long chapter is killed more often than a
    // short one. The chapter with hints has eight steps without a prize and one with, whose weight
    // of 8 gives it half of that chapter's kills.
    std::vector<Choice> steps;
    for (std::size_t chapter = 0; chapter < KillChapter::All().size(); ++chapter) {
        for (std::size_t step = 0; step < KillChapter::All()[chapter].steps.size(); ++step) {
            const bool hasPrize = !KillChapter::All()[chapter].steps[step].prize.empty();
            steps.push_back({hasPrize ? WeightOfPrizes : 1, [=, this] { KillOnce(chapter, step); }});
        }
    }
    int faults = 0;
    for (int i = 0; i < count; ++i) {
        try {
            Choose(_random, steps);
        } catch (const std::exception& error) {
            fmt::print(stderr, "{}\n", error.what());
            if (++faults == MostFaults) break;
        }
    }
    std::string said;
    for (const auto& [where, kills] : _counts) said += fmt::format("{:5} {}\n", kills, where);
    if (faults > 0) throw std::runtime_error(fmt::format("{}{} of them found a fault.", said, faults));
    return said;
}

// Unlike in `Run`, each step of the chapter is equally likely here, whether it has a prize or not.
void Kills::KillIn(const std::string& chapter) {
    const auto found = std::ranges::find(KillChapter::All(), chapter, &KillChapter::name);
    if (found == KillChapter::All().end()) throw std::invalid_argument("there is no chapter " + chapter);
    KillOnce(static_cast<std::size_t>(found - KillChapter::All().begin()),
             static_cast<std::size_t>(_random.Range(0, static_cast<int>(found->steps.size()))));
}

SessionOptions Kills::Prepare(std::size_t number) {
    const KillChapter& chapter = KillChapter::All()[number];
    SessionOptions options{.folder = _folder / fmt::format("before-{}", number),
                           .utcTicks = DateTime(2025, 3, 12, 18).Ticks(),
                           .isNew = true};
    if (chapter.origin == KillChapter::Origin::Veteran) {
        // The veteran is made when the first chapter needs him, and then serves them all.
        if (!_veteran) _veteran.emplace();
        options = _veteran->CopyTo(options.folder);
    } else if (chapter.origin == KillChapter::Origin::ChapterBefore) {
        // This call has to come first, since that rehearsal creates the folder copied below. The
        // first evening begins at 18:00, so its later chapters begin at 19:00, 20:00 and 21:00.
        options.utcTicks = Rehearsed(number - 1).start.utcTicks + TimeSpan::TicksPerHour;
        CopyRunFolder(_folder / fmt::format("after-{}", number - 1), options.folder);
    } else {
        CreateFolder(options.folder);
    }
    if (chapter.prepare) chapter.prepare(options);
    return options;
}

// Every game runs in the same folder "run", while the folder prepared for the chapter stays as it
// was for the next kill.
SessionOptions Kills::Begin(const Rehearsal& rehearsal) const {
    SessionOptions options = rehearsal.start;
    options.folder = _folder / "run";
    CopyRunFolder(rehearsal.start.folder, options.folder);
    return options;
}

// Throws when a step stores its one outcome in several frames, since a kill between them would tear it.
const Kills::Rehearsal& Kills::Rehearsed(std::size_t number) {
    if (_rehearsals.contains(number)) return _rehearsals.at(number);
    const KillChapter& chapter = KillChapter::All()[number];
    Rehearsal rehearsal{.start = Prepare(number)};
    const SessionOptions options = Begin(rehearsal);
    // Taken before the robot exists, so that the time of the first step includes the start of the
    // game.
    auto begin = RealClock::now();
    Robot robot(options);
    rehearsal.belongings.push_back(robot.Ask(WatchStore));
    for (const KillChapter::Step& step : chapter.steps) {
        try {
            step.play(robot);
            // The old beginning is returned and the new one set in one go; questions asked from
            // here on count towards the next step.
            Rehearsal::Step played{.seconds = SecondsSince(std::exchange(begin, RealClock::now()))};
            std::istringstream outcomes(robot.Ask(TakeOutcomes));
            for (Rehearsal::Frame frame; outcomes >> frame.number >> frame.seconds;)
                played.outcomes.push_back(frame);
            rehearsal.belongings.push_back(robot.Ask(Belongings));
            MustBeContent(robot);
            if (played.outcomes.empty() && !step.prize.empty()) throw std::runtime_error("it brings nothing");
            if (played.outcomes.size() > 1 && !chapter.areErrands)
                throw std::runtime_error("it is stored in parts");
            rehearsal.steps.push_back(std::move(played));
        } catch (const std::exception& error) {
            // A step is added only after it has passed, so the number of steps so far is the index
            // of the failing one.
            throw std::runtime_error(NameOf(number, rehearsal.steps.size()) + ": " + error.what());
        }
    }
    robot.Quit();
    CopyRunFolder(options.folder, _folder / fmt::format("after-{}", number));
    // Elements of a map stay where they are when others are added, so callers may keep the
    // reference.
    return _rehearsals[number] = std::move(rehearsal);
}

// Half of the kills, and all in steps that store nothing, come at any time within the rehearsed
// length. Of the others, two thirds hit the storing frame itself and one third the very beginning
// of the next. If frame 12 took 0.005 seconds, the game dies up to 0.006 seconds into frame 12, or
// at once in frame 13.
void Kills::Aim(Robot& robot, const Rehearsal::Step& step) {
    if (step.outcomes.empty() || _random.Range(0, 2) == 0)
        return robot.KillAfter(_random.Value() * step.seconds);
    const auto& frame = step.outcomes[static_cast<std::size_t>(_random.Range(0, std::ssize(step.outcomes)))];
    const int later = OneOf(_random, {0, 0, 1});
    robot.Do(fmt::format("die {} {:.6f}", frame.number + later,
                         later ? 0 : _random.Value() * frame.seconds * 1.2));
    // A second limit, in case this run never reaches the chosen frame.
    robot.KillAfter(LongestStep);
    ++_counts["(aimed at a frame that stores, or at the next)"];
}

// Returns the step in which the game died.
std::size_t Kills::PlayUntilKilled(Robot& robot, std::size_t chapter, std::size_t chosen) {
    // A kill set by time may come later than in the rehearsal, so play goes on past the chosen
    // step and the step actually reached is returned. If the chapter ends first, the last step
    // counts and the game idles until it dies.
    const std::vector<KillChapter::Step>& steps = KillChapter::All()[chapter].steps;
    std::size_t step = 0;
    try {
        for (; step < steps.size(); ++step) {
            if (step == chosen) Aim(robot, Rehearsed(chapter).steps[step]);
            steps[step].play(robot);
        }
        --step;
        while (true) robot.Do("step 1 0");
    } catch (const Robot::Killed&) {
        return step;
    }
}

void Kills::KillOnce(std::size_t chapter, std::size_t chosen) {
    // Must come before the robot is created, because a rehearsal plays in the same folder "run".
    // `Judge` later finds it already made.
    const Rehearsal& rehearsal = Rehearsed(chapter);
    Robot robot(Begin(rehearsal));
    const std::size_t step = PlayUntilKilled(robot, chapter, chosen);
    const std::string& prize = KillChapter::All()[chapter].steps[step].prize;
    ++_counts[!prize.empty() ? prize : step == 0 ? "start" : "other play"];
    std::string where = NameOf(chapter, step);
    robot.Options().utcTicks += TimeSpan::FromMinutes(10).Ticks();
    robot.Do("start");
    try {
        // Sometimes the game is killed again while it recovers from the first kill.
        if (_random.Range(0, 3) == 0) {
            // The first step's time includes the start, so this falls somewhere within it.
            robot.KillAfter(_random.Value() * rehearsal.steps[0].seconds);
            while (true) robot.Do("step 1 0.1");
        }
    } catch (const Robot::Killed&) {
        where += ", and in the next start";
        ++_counts["(once more in the next start)"];
        robot.Do("start");
    }
    try {
        Judge(robot, chapter, step);
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("after the kill in {}: {}", where, error.what()));
    }
}

void Kills::Judge(Robot& robot, std::size_t number, std::size_t step) {
    const KillChapter& chapter = KillChapter::All()[number];
    const std::vector<std::string>& belongings = Rehearsed(number).belongings;
    // A new player is asked the first questions on his way, and receives the starting stock.
    const bool isNewcomer = chapter.origin == KillChapter::Origin::Nothing;
    Survivor survivor(robot);
    // For others, arriving changes nothing that the rehearsal did not also see.
    if (!isNewcomer) survivor.Arrive();
    if (chapter.areErrands) {
        for (const KillChapter::Step& errand : chapter.steps) errand.play(robot);
    }
    const std::string found = robot.Ask(Belongings);
    // There is one entry more than there are steps: after a kill in step 3, entry 3 is the state
    // before it and entry 4 the state after it. Errands have just been run to their end, so only
    // the last entry is right for them.
    const std::vector<std::string> right = chapter.areErrands
                                               ? std::vector{belongings.back()}
                                               : std::vector{belongings[step], belongings[step + 1]};
    // A newcomer killed in the first two steps is not compared, only made to arrive and win.
    if (std::ranges::find(right, found) == right.end() && (!isNewcomer || step > 1))
        throw std::runtime_error(
            fmt::format("the player should have\n{}\nbut finds\n{}", fmt::join(right, "\nor\n"), found));

    survivor.Arrive();
    if (isNewcomer && survivor.Progress().contains("skill 0"))
        throw std::runtime_error("the skill was never asked");
    survivor.Win();
    MustBeContent(robot);
    // A kill in the first step may come before the game has written anything that the next run
    // could report.
    if (step > 0 && !survivor.Log().contains("the last run ended without closing"))
        throw std::runtime_error("the log does not tell of it");
}

}  // namespace robot

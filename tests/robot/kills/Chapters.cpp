/*
 * Builds the table of chapters in which `Kills` ends the game: four that lead a new player through
 * his first evening, and nine that begin with the veteran's saved state. Building it plays
 * nothing, since each step holds a function that runs only when a robot is handed to it. A
 * `prepare` function runs earlier, on the folder from which the chapter will be copied, and may
 * play a whole game of its own there. Steps of errand chapters look at the game first and skip
 * what is done, because they are played again after a kill.
 */
#include "robot/kills/Chapters.h"

#include "engine/data/Files.h"
#include "features/battle/BattleSteps.h"
#include "features/collections/streaks/record/StreaksDataStorage.h"
#include "features/events/races/RaceSteps.h"
#include "meta/daily/DailySteps.h"
#include "robot/Survivor.h"
#include "robot/Veteran.h"
#include "social/account/IAuthenticationManager.h"

namespace robot {

using namespace engine;

namespace {

using Step = KillChapter::Step;
using Origin = KillChapter::Origin;

// Follows a tap that opens a film. The wait after the film keeps the storing of its reward in the
// same step, where the rehearsal looks for it.
constexpr const char* ToFilmsEnd = "until sample_film; gone sample_film; wait 1.2";

Step Say(const std::string& script, std::string prize = {}) {
    // The script is captured by value, since the step stays in the table long after the argument
    // is gone.
    return {std::move(prize), [script](Robot& robot) { robot.Do(script); }};
}

Step Arrive(std::string prize = {}) {
    return {std::move(prize), [](Robot& robot) { Survivor(robot).Arrive(); }};
}

Step GoHome(std::string prize = {}) {
    return {std::move(prize), [](Robot& robot) { Survivor(robot).GoHome(); }};
}

// Opens an event if the hub still leads to it, and collects its prizes.
Step Visit(const std::string& button, std::string prize = {}) {
    // The button is missing once an event is over and its prize taken. The step then merely goes
    // home, which lets it be repeated as an errand.
    return {std::move(prize), [button](Robot& robot) {
                Survivor(robot).GoHome();
                if (TapFirstShown(robot, {button})) robot.Do("step 60 0.1");
                Survivor(robot).GoHome();
            }};
}

// The four chapters form a chain: each after the first goes on in the folder that the rehearsal of
// the one before has left. The game is started anew for each of them, hence the step `start` at
// their head.
std::vector<KillChapter> FirstEvening() {
    const Step start = Say("step 30 0.1; until main_screen; wait 0.5");
    const Step resume = Say("tap main_screen/continue; until board; wait 2.5");
    const Step mistake = Say("wrong; wait 1.1");
    // Three mistakes leave the level running and the fourth wrong entry brings the dialog. A
    // bought life lasts for one more mistake, so from then on `defeat` and `life` alternate.
    const Step defeat = Say("wrong; until defeat_dialog; wait 0.5");
    const Step life = Say("tap one_more_life; gone defeat_dialog; wait 1.1");
    // Four of these succeed in the chapter with hints; the fifth tap leads to a film instead,
    // whose reward is the prize of that chapter.
    const Step hint = Say("tap hint; wait 1.1");
    return {
        {.name = "first start and lesson",
         .origin = Origin::Nothing,
         .steps = {Say("until terms/agree"), Say("tap terms/agree; until skill_check/novice"),
                   Say("tap skill_check/novice; until board; wait 2.5"), Say("tap cell#14; wait 1.5"),
                   Say("tap number_key#2; wait 1.5"), Say("tap skip_button; until main_screen")}},
        // The second hint is the first that is paid for. It is taken right after the entry before it.
        {.name = "hints and a video",
         .origin = Origin::ChapterBefore,
         .steps = {start, Say("tap main_screen/new_game; wait 0.5; tap difficulty#1; until board"),
                   Say("tap 'Got it'; wait 1.1"), hint, Say("right"), hint, hint, hint,
                   Say(std::string("tap hint; ") + ToFilmsEnd, "video")}},
        {.name = "defeats",
         .origin = Origin::ChapterBefore,
         .steps = {start, resume, mistake, mistake, mistake, defeat, life, defeat, life, defeat, life}},
        {.name = "first win",
         .origin = Origin::ChapterBefore,
         .steps = {start, resume, Say("tap theme; tap settings_dialog/dark; key escape; wait 1"),
                   Say("fill; wait 1.1"), Say("right", "win"), Say("until final_screen"), Say("wait 4")}},
    };
}

KillChapter WinInAllEvents() {
    // `fill` and the last `right` are separate steps, so that the win falls into the step that
    // names it. As this is no errand, the win has to be stored within one frame, or the rehearsal
    // throws.
    return {
        .name = "a win that counts in all events",
        .origin = Origin::Veteran,
        .steps = {Arrive(), Say("tap main_screen/continue; until board; wait 2.5"), Say("right; wait 1.1"),
                  Say("fill; wait 1.1"), Say("right; wait 1", "win and its upload"), Say("step 40 0.1")}};
}

KillChapter WinBattle() {
    // Here `fill` and `right` share a step, so only one frame of both together may change the
    // player's belongings.
    return {.name = "a battle",
            .origin = Origin::Veteran,
            .steps = {Arrive(),
                      Say(battle::ToBattleScreen),
                      {"", battle::StartBattle},
                      Say("fill; right; wait 1", "win and its upload"),
                      Say("step 60 0.1")}};
}

KillChapter WatchForOffer() {
    return {.name = "a video for an offer",
            .origin = Origin::Veteran,
            .prepare = Veteran::HaveOffer,
            .steps = {Arrive(), GoHome(), Say("tap offer_time; until offer_dialog; wait 1"),
                      Say(std::string("tap offer_dialog/take; ") + ToFilmsEnd, "video"), GoHome()}};
}

KillChapter TakeStagePrizes() {
    // Only the first visit names a prize and must therefore store something in the rehearsal. The
    // second may bring something or nothing.
    return {.name = "stages of the races",
            .origin = Origin::Veteran,
            .prepare = [](SessionOptions& options) { Veteran::Change(options, {races::Earn<300>}); },
            .steps = {Arrive(), Visit("main_screen/climb_race", "race"), Visit("main_screen/dive_race")},
            .areErrands = true};
}

KillChapter TakeLastPrizes() {
    // The changes are made while the options still carry the veteran's own time. Only then does
    // the clock move to a Monday morning, so the chapter itself is the first to see the new week.
    const auto prepare = [](SessionOptions& options) {
        Veteran::Change(options, {races::Earn<5000>, battle::SetWeek<31, 2>});
        options.utcTicks = DateTime(2025, 3, 17, 9).Ticks();
    };
    // Loading is a step of its own, so that kills during it are counted apart from those in the
    // step that brings the competition's prize.
    return {.name = "the end of the week",
            .origin = Origin::Veteran,
            .prepare = prepare,
            .steps = {Say("step 5; gone load_screen"), Arrive("competition"),
                      Visit("main_screen/postcards", "postcard"), Visit("main_screen/climb_race", "race"),
                      Visit("main_screen/dive_race"), Visit("bottom_panel/battle", "battle week")},
            .areErrands = true};
}

KillChapter WinMedal() {
    const auto winToday = [](Robot& robot) {
        // The question is answered inside the game's process, so it captures nothing from here and
        // replies in text.
        const auto isWon = [](app::Game& game) -> std::string {
            return daily::ManagerOf(game).IsCompleted(daily::ManagerOf(game).CurrentDay()) ? "yes" : "no";
        };
        if (robot.Ask(isWon) == "no") {
            robot.Do(daily::ToCalendar);
            // After a kill the level of the day may already be begun, and then the calendar offers
            // to continue it.
            TapFirstShown(robot, {"play_day", "continue_day"});
            robot.Do("gone daily_screen; wait 1; fill; right; until final_screen");
        }
        // The way home is taken even if the day was won before the kill, so that both cases end at
        // the same place before belongings are compared.
        Survivor(robot).GoHome();
    };
    return {.name = "the last day of a month",
            .origin = Origin::Veteran,
            .prepare = Veteran::LackOneDayForMedal,
            .steps = {Arrive(), GoHome(), {"medal", winToday}},
            .areErrands = true};
}

KillChapter RestoreStreak() {
    // Moves the end of the last streak back by two days, say from day 100 to day 98, and keeps its
    // start. The history must not be empty, as `back` needs an entry; the veteran's has one.
    const auto prepare = [](SessionOptions& options) {
        Veteran::Change(options, {[](app::Game& game) {
                            auto& history = game.Services().Resolve<streaks::IStreaksDataStorage>();
                            const streaks::StreakData last = history.Load().back();
                            history.UpdateLast({last.GlobalStartDay(), last.GlobalEndDay() - 2});
                        }});
    };
    // The dialog gets time to appear by itself. If it does not, the streak is already restored and
    // the errand has nothing to do.
    const auto keep = [](Robot& robot) {
        robot.Do("step 30 0.1");
        if (TapFirstShown(robot, {"streak_dialog/keep"})) robot.Do(ToFilmsEnd);
    };
    return {.name = "a missed day",
            .origin = Origin::Veteran,
            .prepare = prepare,
            .steps = {Arrive(), {"streak restored by a video", keep}},
            .areErrands = true};
}

// In this chapter the player has meanwhile won a level on another phone.
KillChapter FindCloudAhead() {
    // Both phones use the cloud file in the chapter's folder, but the win is made on a copy of the
    // rest. The chapter's own phone thus knows nothing of it and has to fetch it. The game must
    // quit before this returns, because the folder with the cloud file is copied next.
    const auto prepare = [](SessionOptions& options) {
        // Declared before the robot, so that the folder is removed only after the robot is gone.
        const TempFolder phone;
        SessionOptions there = options;
        there.folder = phone / "run";
        CopyRunFolder(options.folder, there.folder);
        there.gameOptions = {"--cloud", options.folder + "/cloud.db"};
        Robot robot(there);
        Survivor(robot).Arrive();
        Survivor(robot).Win();
        robot.Restart();
        Survivor(robot).Arrive();
        robot.Quit();
    };
    return {.name = "a cloud that is ahead",
            .origin = Origin::Veteran,
            .prepare = prepare,
            .steps = {Arrive("cloud sync"), GoHome()},
            .areErrands = true};
}

KillChapter SignInOnNewPhone() {
    // Removes what the phone remembers, including the second copy of the preferences, but leaves
    // the cloud file in place. A game is then played to the hub, so the chapter begins with a new
    // player who has not yet signed in.
    const auto prepare = [](SessionOptions& options) {
        for (const char* file : {"/prefs.db", "/prefs.db.copy"}) DeleteFile(options.folder + file);
        DeleteFolder(options.folder + "/services/memory");
        Robot robot(options);
        Survivor(robot).Arrive();
        Survivor(robot).GoHome();
        robot.Quit();
    };
    const auto signIn = [](Robot& robot) {
        const auto isSignedIn = [](app::Game& game) -> std::string {
            return game.Services().Resolve<social::IAuthenticationManager>().IsAuthenticated() ? "yes" : "no";
        };
        if (robot.Ask(isSignedIn) == "no") robot.Do(Veteran::SignIn);
        Survivor(robot).GoHome();
    };
    return {.name = "a sign-in on a new phone",
            .origin = Origin::Veteran,
            .prepare = prepare,
            .steps = {Arrive(), GoHome(), {"cloud sync", signIn}},
            .areErrands = true};
}

}  // namespace

const std::vector<KillChapter>& KillChapter::All() {
    // `Kills` names chapters by their index and finds the predecessor at index - 1. The first
    // evening therefore stands at the front in its own order, while the veteran's chapters could
    // stand in any order behind it.
    static const std::vector<KillChapter> all = [] {
        std::vector<KillChapter> chapters = FirstEvening();
        chapters.insert(chapters.end(),
                        {TakeStagePrizes(), TakeLastPrizes(), WinInAllEvents(), WinBattle(), WatchForOffer(),
                         WinMedal(), RestoreStreak(), FindCloudAhead(), SignInOnNewPhone()});
        return chapters;
    }();
    return all;
}

}  // namespace robot

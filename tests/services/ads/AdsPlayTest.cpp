/*
 * A robot plays the whole game by texts of steps, while the simulated ad service answers as each
 * test prescribes. HintlessPlayer brings the first level to the point where the hint button offers
 * a video. From there a paid hint shows as one more digit on the board, which NewDigits counts.
 * Robot::Ask leads into the running game, to read or set values behind the screen.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "data/levels/LevelPerksComponent.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "data/storage/GenericStorage.h"
#include "engine/data/preferences/Preferences.h"
#include "game/level/GameContext.h"
#include "game/screen/GameScreenView.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "sdk/simulation/Simulation.h"
#include "services/ads/AdsStorage.h"
#include "services/analytics/LoggedReports.h"
#include "tools/debug/DebugSteps.h"

namespace ads {
namespace {

// Call it while a level is open, as it goes through the view of the game screen.
model::LevelInfo& LevelInPlay() {
    return engine::World::Current().Find<game::GameScreenView>()->Context()->LevelInfo();
}

// Plays the first level of a player who has used up all hints.
struct HintlessPlayer : robot::LevelPlayer {
    explicit HintlessPlayer(robot::Robot& robot) : LevelPlayer(robot), robot(robot) {
        BeginFirstLevel();
        robot.Do("tap hint; wait 0.5");
        robot.Ask([](app::Game& game) {
            robot::Stored<data::GenericStorage>(game).Hints.SetValue(0);
            robot::Stored<data::GenericStorage>(game).AllNotesTutorialShown.SetValue(true);
        });
        // The button must have turned into a video button before the digits are counted. What the
        // hint above wrote is then part of the starting count and not taken for a new digit.
        robot.Do("until hint/video 3");
        _digits = Digits();
    }
    // Returns how many digits were added to the board since the last call.
    int NewDigits() {
        // Moves the mark as well as reading it, so a call whose result is dropped starts the count
        // afresh.
        const int before = std::exchange(_digits, Digits());
        return _digits - before;
    }
    int Digits() { return static_cast<int>(std::ranges::count_if(robot.Text("board"), ::isdigit)); }

    robot::Robot& robot;
    int _digits = 0;
};

TEST(AdsPlay, AVideoPausesTheLevelAndPaysOneHintAtItsEnd) {
    robot::Robot robot({.answers = R"({"ads.show": {"next": [{"delay": 1}]}})"});
    HintlessPlayer player(robot);
    // The show is delayed by 1, so the second tap falls into the delay. It must bring neither a
    // second hint nor a message.
    robot.Do("tap hint; wait 0.5; tap hint; until sample_film; wait 0.5");
    const int time = player.Time();
    EXPECT_EQ(robot.Text("sample_film/countdown"), "5");
    // Of the 63 that pass, just the last 3 are visible: the countdown goes from 5 to 2.
    robot.Do("hide; wait 60; show; wait 3");
    EXPECT_EQ(robot.Text("sample_film/countdown"), "2") << "nobody watches a hidden window";
    EXPECT_EQ(player.Time(), time);
    EXPECT_EQ(player.NewDigits(), 0);
    robot.Do("gone sample_film; wait 1");
    EXPECT_EQ(player.NewDigits(), 1);
    EXPECT_FALSE(robot.Shows("No video right now. Try again soon."));

    for (const char* close : {"tap sample_film/close", "key escape"}) {
        robot.Do("wait 1; until hint/video 3; tap hint; until sample_film; wait 1");
        robot.Do(std::string(close) + "; gone sample_film; wait 1");
        EXPECT_EQ(player.NewDigits(), 0) << close;
        EXPECT_EQ(robot.Ask(robot::CurrentDialog), "") << close;
    }

    robot.Do("wait 1; until hint/video 3");
    player.EnterRight();
    // The game is killed in the middle of the film. The board that comes back holds the entry made
    // before it.
    robot.Do("tap hint; until sample_film; wait 4; kill; tap Continue; until board; wait 3");
    EXPECT_EQ(player.NewDigits(), 1) << "the player's own entry, and no hint";
    EXPECT_TRUE(robot.Shows("hint/video"));
}

TEST(AdsPlay, EveryOtherButtonLivesOnAfterAnEarlyCloseAndPaysOnceForTwoTaps) {
    robot::Robot robot(
        {.remote =
             R"({"offers_settings": {"enabled": true, "always_active": true, "hints": {"enabled": true}}})",
         .answers = R"({"ads.show": {"default": {"delay": 0.5, "seconds": 1}}})"});
    HintlessPlayer player(robot);
    const auto closeEarly = [&](const std::string& button) {
        robot.Do("wait 3; tap " + button + "; tap sample_film/close; gone sample_film; wait 3");
    };
    const auto tapTwice = [&](const std::string& button) {
        robot.Do("tap " + button + "; tap " + button + "; until sample_film; gone sample_film; wait 1");
    };
    // Tells hints, lives and notes and then clears the last two. A later call thus shows what is
    // left of those that came in since, while the hints add up.
    const auto supplies = [](app::Game& game) {
        auto& owned = robot::Stored<data::GenericStorage>(game);
        const std::string text = fmt::format("{} {} {}", owned.Hints.Value(), owned.BonusLives.Value(),
                                             owned.AllNotesCount.Value());
        owned.BonusLives.SetValue(0);
        owned.AllNotesCount.SetValue(0);
        return text;
    };
    robot.Ask(supplies);

    player.Lose();
    robot.Do("tap one_more_life; gone defeat_dialog");
    player.Lose();
    closeEarly("one_more_life");
    // The film comes 0.5 after the tap, and in this gap the other way out must already be closed.
    robot.Tap("one_more_life");
    EXPECT_THROW(robot.Tap("ways_out/right"), std::runtime_error) << "the video would be watched for nothing";
    EXPECT_FALSE(robot.Shows("defeat_dialog"));

    robot.Do("fill; right; tap offer_plate");
    closeEarly("take");
    robot.Tap("take");
    EXPECT_THROW(robot.Tap("offer_dialog/close"), std::runtime_error) << "the video would cover a puzzle";
    robot.Do("tap receive_dialog/continue; gone receive_dialog");

    robot.Do("tap final_screen/home; tap main_screen/new_game; wait 0.5; tap Hard; until board; wait 2");
    robot.Ask(supplies);
    robot.Ask([](app::Game&) { data::GetOrAddPerksComponent(LevelInPlay()).UsedAllNotes = 1; });
    const std::string board = robot.Text("board");
    closeEarly("all_notes");
    EXPECT_EQ(robot.Text("board"), board);
    tapTwice("all_notes");
    EXPECT_NE(robot.Text("board"), board);
    // Lives and notes were cleared before, so a second payment for the two taps would be left over
    // here.
    EXPECT_EQ(robot.Ask(supplies), "3 0 0");
}

TEST(AdsPlay, WithoutAVideoThePlayerIsToldWhyUntilThereIsOne) {
    // One show is refused. The second message below comes from the lost connection instead.
    robot::Robot robot({.answers = R"({"ads.show": {"next": [{"error": -4205}]}})"});
    HintlessPlayer player(robot);
    robot.Do("tap hint; wait 0.5; tap hint; until 'No video right now. Try again soon.'; wait 1");
    robot.Do("until hint/video; offline; wait 0.5; tap hint; until 'You seem to be offline.'");
    robot.Do("gone 'You seem to be offline.'; wait 1");
    EXPECT_FALSE(robot.Shows("You seem to be offline.")) << "one toast is enough";
    EXPECT_TRUE(robot.Shows("hint/no_video"));
    robot.Do("online; until hint/video 7; wait 30");
    const std::string reported = robot.Ask([](app::Game& game) {
        return engine::Json(game.Services().Resolve<sdk::Simulation>().CallsOf("collector.event")).ToText();
    });
    for (const char* status : {"ready", "no_advertise", "no_internet"}) {
        EXPECT_TRUE(
            reported.contains(fmt::format(R"("placement":"RewardedGameScreenHint","status":"{}")", status)))
            << status;
    }
    EXPECT_EQ(player.NewDigits(), 0);
}

TEST(AdsPlay, AVideoThatNeverClosesHoldsNeitherTheNextOneNorTheNextLevel) {
    robot::Robot robot({.answers = R"({"ads.show": {"default": {"value": "never_hidden", "seconds": 1}}})"});
    HintlessPlayer player(robot);
    // After 4.5 from the end of the film the veil still holds, and half a second later it is given
    // up. The limit lies between the two.
    robot.Do("tap hint; until sample_film; gone sample_film; wait 4.5");
    EXPECT_FALSE(robot.Do("log").contains("Ad veil timeout exceeded"));
    robot.Wait(0.5);
    EXPECT_TRUE(robot.Do("log").contains("Ad veil timeout exceeded"));
    robot.Wait(6);
    EXPECT_EQ(player.NewDigits(), 0) << "the reward has come too late";

    // The second video hangs in the same way while the level is finished, so its missing close
    // meets the next level.
    robot.Do("tap hint; until sample_film; gone sample_film");
    player.SolveAllButOne();
    player.EnterRight();
    robot.Do("tap final_screen/home; tap main_screen/new_game; wait 0.5; tap Easy; until board");
    player.WaitForInput();
}

TEST(AdsPlay, AVideoThatDoesNotBeginIsGivenUpAndNeverCoversALaterLevel) {
    robot::Robot robot(
        {.answers = R"({"ads.show": {"next": [{"delay": 15}, {"delay": 9.5, "seconds": 1}, "never"]}})"});
    HintlessPlayer player(robot);
    // The first film would come after 15. The player is told before that, and the further wait of
    // 10 goes past the 15, since 5 have gone by already. The second film, with a delay of 9.5, is
    // still accepted and paid.
    robot.Do("tap hint; wait 5; tap hint; until 'No video right now. Try again soon.' 6; wait 10");
    EXPECT_FALSE(robot.Shows("sample_film")) << "it would come too late";
    robot.Do("until hint/video; tap hint; wait 9; until sample_film; gone sample_film; wait 1");
    EXPECT_EQ(player.NewDigits(), 1);

    // The third show gets no answer at all, and the player leaves the level and comes back while
    // it is pending.
    robot.Do("until hint/video; tap hint; tap navigation/back; tap leave_dialog/leave; tap continue");
    robot.Do("until busy; wait 8");
    player.WaitForInput();
    player.NewDigits();
    player.EnterRight();
    EXPECT_EQ(player.NewDigits(), 1);
}

TEST(AdsPlay, ARemoteUnitIsUsedFromTheNextStartAlsoAmongDamagedValues) {
    robot::Robot robot({.remote = R"({"rewarded_ad_unit_id": "aaaaaaaaaaaaaaaa"})"});
    // Reads the unit of the first load. After the restart the list of calls begins anew, so the
    // same question tells the unit of the new start.
    const auto loadedUnit = [](app::Game& game) {
        return game.Services()
            .Resolve<sdk::Simulation>()
            .CallsOf("ads.load")
            .at(0)
            .Get<std::string>("adUnit");
    };
    HintlessPlayer player(robot);
    EXPECT_NE(robot.Ask(loadedUnit), "aaaaaaaaaaaaaaaa");
    robot.Do("tap navigation/back; tap leave_dialog/leave; until main_screen");
    robot.Ask([](app::Game& game) {
        auto& preferences = game.Services().Resolve<engine::Preferences>();
        // The first text breaks off in the middle and the second begins with a byte that UTF-8
        // never contains. The remote unit must not be lost with them.
        preferences.SetString("ad_unit_history_state", R"({"History": {"Rewarded": 7)");
        preferences.SetString("ad_load_counters_state", "\xff noise");
    });
    // The complaints are announced before the restart, since the damaged values are read during
    // it.
    robot.ExpectComplaint("ad_unit_history_state is damaged");
    robot.ExpectComplaint("ad_load_counters_state is damaged");
    robot.Do("wait 0.1; kill; tap Continue; until hint/video 3; tap hint; until sample_film");
    EXPECT_EQ(robot.Ask(loadedUnit), "aaaaaaaaaaaaaaaa");
}

TEST(AdsPlay, TheRevenueOfAVideoReachesTheReportsOfTheLevels) {
    robot::Robot robot({.answers = R"({"ads.load": {"default": {"revenue": 0.25}}})"});
    analytics::LogReports(robot);
    HintlessPlayer player(robot);
    robot.Ask([](app::Game& game) {
        auto& manager = game.Services().Resolve<statistics::IStatisticsManager>();
        // With 15 medium levels on record and the level in play made a medium one, the single
        // video of 0.25 passes the 0.15 step for that count.
        manager.Get<statistics::ICoreLevelStatistics>()->SetStats(model::ComplexityType::Medium, 15);
        LevelInPlay().complexityType = model::ComplexityType::Medium;
    });
    robot.Do("tap hint; until sample_film; gone sample_film");
    EXPECT_EQ(analytics::LoggedReports(robot, "complete_mhe_15_ad_revenue_015").size(), 1u);
    robot.Do("fill; right; until final_screen");
    const auto ranges = analytics::LoggedReports(robot, "level_range_ad_revenue");
    ASSERT_FALSE(ranges.empty());
    EXPECT_TRUE(ranges.front().contains("0.25")) << ranges.front();
}

TEST(AdsPlay, ATesterSetsTheRevenueAndSkipsTheVideos) {
    robot::Robot robot;
    HintlessPlayer player(robot);
    const auto sums = [](app::Game& game) {
        const auto& storage = robot::Stored<AdsStorage>(game);
        return fmt::format("{} {} {}", storage.TotalAdRevenue.Value(), storage.CumulativeAdRevenue.Value(),
                           storage.LastLevelRangeRevenue.Value());
    };
    robot.Ask([](app::Game& game) {
        robot::Stored<AdsStorage>(game).TotalAdRevenue.SetValue(5);
        robot::Stored<AdsStorage>(game).LastLevelRangeRevenue.SetValue(4);
    });
    cheats::OpenDebugScreen(robot, "Монетизация");
    cheats::Enter(robot, "Доход от рекламы", "3");
    // Lowering the total from 5 to 3 takes the same 2 off LastLevelRangeRevenue, so 4 becomes 2.
    // Raising it from 3 to 8 adds the 5 to CumulativeAdRevenue and leaves the other at 2.
    EXPECT_EQ(robot.Ask(sums), "3 0 2");
    cheats::Enter(robot, "Доход от рекламы", "8");
    EXPECT_EQ(robot.Ask(sums), "8 5 2");
    for (const char* debugger : {"Applovin debugger/button", "Creative debugger/button"}) {
        cheats::Press(robot, debugger);
        robot.Tap("OK");
    }
    // With this switch on, the tap pays its hint with no film in between.
    cheats::Flip(robot, "Мгновенный Rewarded");
    robot.Do("key escape; until board; tap hint; wait 0.5");
    EXPECT_FALSE(robot.Shows("sample_film"));
    EXPECT_EQ(player.NewDigits(), 1);
}

}  // namespace
}  // namespace ads

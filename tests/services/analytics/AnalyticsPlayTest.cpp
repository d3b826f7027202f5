/*
 * Plays the whole game through a robot and checks which analytics calls reach each simulated
 * service. Robot::Do runs steps written as text, and Robot::Ask runs a function inside the game
 * and returns its text, so the helpers here take the game and return strings. The simulation notes
 * the calls of one run of the game, so after a kill or restart the lists hold only what the new
 * run sent. Complaints that a test provokes on purpose are announced with ExpectComplaint.
 */
#include <gmock/gmock.h>

#include "engine/base/Text.h"
#include "robot/walks/Steps.h"
#include "sdk/simulation/Simulation.h"
#include "services/analytics/LoggedReports.h"
#include "services/analytics/attribution/ConversionDataStorage.h"
#include "tools/debug/DebugSteps.h"

namespace analytics {
namespace {

using robot::Robot;
using testing::ContainsRegex;
using testing::HasSubstr;
using testing::Not;

// Returns the arguments of this run's calls of one name, as a JSON list.
template <robot::ClassName Call>
std::string ServiceCalls(app::Game& game) {
    // The call's name is a template argument, so each name gives a plain function of one common
    // type. That lets tests pass it to Ask and loop over several of them.
    return engine::Json(game.Services().Resolve<sdk::Simulation>().CallsOf(Call.text)).ToText();
}

std::string CollectedNames(app::Game& game) {
    std::string names;
    for (const engine::Json& document :
         game.Services().Resolve<sdk::Simulation>().CallsOf("collector.event")) {
        const auto name = document["event_data"]["event_name"].As<std::string>();
        // Events about ads, currency and the tutorial are left out, so that the expected lists
        // name only sessions and puzzles. Each name that stays is followed by a space, also the
        // last.
        if (!name.starts_with("ad_") && !name.starts_with("currency_") && name != "tutorial")
            names += name + " ";
    }
    return names;
}

TEST(AnalyticsPlay, NothingLeavesBeforeTheTermsAreAgreedAndThenEachDestinationGetsItsShare) {
    Robot robot({.isNew = true});
    // Hiding and showing the game is part of the check: even a return to the game must not start a
    // session before the terms are agreed.
    robot.Do("until terms; hide; show; wait 5");
    EXPECT_EQ(robot.Ask(ServiceCalls<"collector.post">), "[]");
    EXPECT_EQ(robot.Ask(ServiceCalls<"appMetrica.resumeSession">), "[]");
    EXPECT_EQ(robot.Ask(ServiceCalls<"appsFlyer.start">), "[]");

    robot.Do("tap agree; until skill_check; tap novice; until lesson_header; wait 1");
    EXPECT_EQ(robot.Ask(CollectedNames), "first_launch new_session puzzle_started ");
    // The pattern fixes the order of the fields and the values known for a new player; balances
    // may be any number, and that of the notes booster may be negative.
    EXPECT_THAT(
        robot.Ask(ServiceCalls<"collector.event">),
        ContainsRegex(R"("state":\{"hint_open_cell_balance":[0-9]+,"bonus_lives_balance":[0-9]+,)"
                      R"("booster_all_notes_balance":-?[0-9]+,"puzzles_completed":0,"skill_points":0,)"
                      R"("language":"en","chosen_skill_level":"novice"\})"));
    robot.Do("offline; wait 15");
    const std::string events = robot.Ask(ServiceCalls<"appMetrica.reportEvent">);
    for (const char* name : {"dialogs", "connection_status", "install_referrer_info"}) {
        EXPECT_THAT(events, HasSubstr(name));
    }
    const std::string profile = robot.Ask(ServiceCalls<"appMetrica.reportUserProfile">);
    for (const char* fact : {"sd_gdpr", "sd_applovin_consent", "appsflyer_id",
                             R"("source","value":"Organic")", R"("install_date","value":"03/12/2025")",
                             R"("valid_install","value":true)", R"("rank","value":"1_)"}) {
        EXPECT_THAT(profile, HasSubstr(fact));
    }
}

TEST(AnalyticsPlay, ALateAttributionIdStillReachesAllServicesThatNeedIt) {
    // The id comes after 40 seconds, and the wait of 50 outlasts it. Both complaints are expected
    // because the game goes on loading without the id.
    Robot robot({.answers = R"({"appsFlyer.getId": {"default": {"delay": 40}}})"});
    robot.ExpectComplaint("has not told its id yet");
    robot.ExpectComplaint("FirebaseRemoteConfigsManager.LoadAsync took more than");
    robot.Do("wait 50");
    for (const auto calls : {ServiceCalls<"crashlytics.setUserId">, ServiceCalls<"ads.setUserId">,
                             ServiceCalls<"adQuality.initialize">}) {
        // The anchors allow exactly one call with exactly one field, so a service that was told an
        // id twice, or an empty one first, fails the test.
        EXPECT_THAT(robot.Ask(calls), ContainsRegex(R"re(^\[\{"(id|userId)":"[0-9]+-[0-9a-f]+"\}\]$)re"));
    }
}

TEST(AnalyticsPlay, ScreensSettingsAndRefusedRemoteSettingsReachAppMetrica) {
    // One setting is text that does not parse and the other a batch size of zero. Both are refused
    // with a complaint, and the events must still arrive.
    Robot robot({.remote = R"({"idfa_dialog_settings": "{broken", "bi_settings": {"BatchSize": 0}})"});
    robot.ExpectComplaint("Remote config error");
    robot.ExpectComplaint("[BI] [Exception] BatchSize");
    robot::ReachMainScreen(robot);
    robot.Do("open SettingsScreenView; tap settings_screen/language; tap Deutsch; wait 1");
    const std::string events = robot.Ask(ServiceCalls<"appMetrica.reportEvent">);
    for (const char* name : {R"("name":"screens")", R"("name":"settings")", "config_validation"}) {
        EXPECT_THAT(events, HasSubstr(name));
    }
    EXPECT_THAT(robot.Ask(CollectedNames), HasSubstr("puzzle_started"));
}

TEST(AnalyticsPlay, LevelsThatWerePlayedOfflineArriveAfterAKill) {
    Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot.Do("offline");
    robot::WinLevel(robot);
    robot.Do("wait 5; kill; wait 8");
    // These are the calls of the run after the kill. The start of the puzzle is optional, because
    // it may already have been sent before the game went offline; its completion happened offline
    // and must come now.
    EXPECT_THAT(robot.Ask(CollectedNames),
                ContainsRegex("^new_session (puzzle_started )?puzzle_completed $"));
    // A little over ten minutes in the background closes the session, so the return reports its
    // end and a new one.
    robot.Do("hide; wait 601; show; wait 1");
    EXPECT_THAT(robot.Ask(CollectedNames), testing::EndsWith("puzzle_completed end_session new_session "));
}

TEST(AnalyticsPlay, ATesterSeesWhichEventsWaitAndLaterThatAllWereSent) {
    Robot robot;
    // Opens the debug screen, prints the report and returns the log from its last title on, so
    // that the second call does not find the first report. Without a title, rfind gives npos and
    // substr throws.
    const auto report = [&] {
        cheats::OpenDebugScreen(robot, "Аналитика");
        cheats::Press(robot, "Вывести");
        const std::string log = robot.Do("log");
        return log.substr(log.rfind("[BI] Events validation info"));
    };
    robot::LevelPlayer(robot).BeginFirstLevel();
    LogReports(robot);
    cheats::OpenDebugScreen(robot, "Аналитика");
    cheats::Flip(robot, "Валидационные логи");
    // The debug screen has to be gone before the level can be played on.
    robot.Do("key escape; gone debug_screen; offline");
    robot::WinLevel(robot);
    robot.Wait(6);
    EXPECT_THAT(report(), HasSubstr("1. Waits for sending: "));
    robot.Do("kill; wait 8");
    EXPECT_THAT(report(), HasSubstr("Currently, all events accepted into BI have been sent to the server."));
}

TEST(AnalyticsPlay, APaidInstallStaysPaidWhenTheServiceLaterCallsItOrganic) {
    // The store names a paid source at once, while the attribution service answers four seconds
    // later with its default, organic. Waiting eight seconds covers both.
    Robot robot(
        {.answers = R"({"installReferrer.connect": {"default": {"referrer": "utm_source=x&utm_campaign=y"}},
                                "appsFlyer.conversion": {"default": {"delay": 4}}})"});
    const auto origin = [](app::Game& game) {
        const auto& stored = robot::Stored<ConversionDataStorage>(game);
        return stored.MediaSource.Value() + " " + stored.Campaign.Value() + " " + stored.Source.Value();
    };
    robot.Wait(8);
    EXPECT_EQ(robot.Ask(origin), "x y paid");
    const std::string profile = robot.Ask(ServiceCalls<"appMetrica.reportUserProfile">);
    EXPECT_THAT(profile, ContainsRegex(R"("media_source","value":"x".*"source","value":"paid")"));
    EXPECT_THAT(profile, Not(HasSubstr("Organic")));
    // The origin comes from storage after the restart, and the referrer is not reported a second
    // time.
    robot.Do("restart; wait 8");
    EXPECT_EQ(robot.Ask(origin), "x y paid");
    EXPECT_THAT(robot.Ask(ServiceCalls<"appMetrica.reportEvent">), Not(HasSubstr("install_referrer_info")));
}

TEST(AnalyticsPlay, ALinkReachesTheHandlersOnceAfterLoading) {
    Robot robot({.link = "https://link.sudoku.example/invite?deep_link_value=first"});
    // While the game loads, the second link fails.
    robot.Do(R"(step 1; answer appsFlyer.resolveLink null; answer appsFlyer.resolveLink '{"error": 1}')");
    // This link meets the prepared error, so it must leave no line about processing. The link to a
    // foreign host below must not leave one either.
    robot.Do("link https://link.sudoku.example/invite?deep_link_value=failed; wait 5");
    robot.Do("link https://link.sudoku.example/invite?deep_link_value=second; wait 1");
    robot.Do("link https://elsewhere.example/?deep_link_value=foreign; wait 1");
    const std::vector<std::string> pieces =
        engine::Split(robot.Do("log"), "[DeepLink] Processing deep link ");
    // Two processed links cut the log into three pieces. This must be an ASSERT, since the lines
    // below read the pieces by index.
    ASSERT_EQ(pieces.size(), 3);
    // The text before the first cut already tells that the game has loaded, so the link given at
    // the start was held back until then.
    EXPECT_THAT(pieces[0], HasSubstr("[Loading] App loaded"));
    EXPECT_THAT(pieces[1], HasSubstr("with parameters: deep_link_value = first, link = https://"));
    EXPECT_THAT(pieces[2], HasSubstr("deep_link_value = second"));
    EXPECT_THAT(pieces[2], HasSubstr("[DeepLink] No handlers found for deep link"));
}

// The step from 250000 to 250001 must not repeat a milestone, and the jump to 350000 must report
// 300k, which it passes, as well as 350k. A new rank at the end is allowed but not required.
TEST(AnalyticsPlay, ReportsEachMilestoneOfPointsOnceAndANewRank) {
    Robot robot;
    robot.Wait(4);
    robot.Ask(robot::SetPoints<250'000>);
    robot.Ask(robot::SetPoints<250'001>);
    robot.Ask(robot::SetPoints<350'000>);
    robot.Wait(0.1);
    std::string names;
    const engine::Json events = engine::Json::Parse(robot.Ask(ServiceCalls<"appsFlyer.sendEvent">));
    for (const engine::Json& event : events.Items()) {
        // Keeps only the events that carry a total time, which the milestones and ranks do.
        if (event["values"].Has("total_time_sec")) names += event["name"].As<std::string>() + " ";
    }
    EXPECT_THAT(
        names, ContainsRegex("^250k_points new_rank_[0-9]+_\\w+ 300k_points 350k_points (new_rank_\\w+ )?$"));
}

}  // namespace
}  // namespace analytics

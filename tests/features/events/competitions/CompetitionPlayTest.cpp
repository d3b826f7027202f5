/*
 * Plays competitions on the real screens through the robot, from the invitation to the prize.
 * Competitor brings a player to a freshly begun competition; the helper functions run inside the
 * game and turn markers, rows and winnings into text for comparison. Several tests kill the game
 * or move its clock at awkward moments, because a result must be paid once and the screen must go
 * on from what the player last saw. Taps at bare coordinates depend on the size of the window.
 */
#include <gmock/gmock.h>
#include <set>

#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "engine/ui/Label.h"
#include "features/events/competitions/CompetitionSteps.h"
#include "features/events/competitions/screen/TrackView.h"
#include "meta/result/buttons/ButtonControllers.h"
#include "robot/KilledInEachFrame.h"
#include "robot/walks/Steps.h"
#include "services/analytics/LoggedReports.h"
#include "tools/debug/DebugSteps.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IScreensManager.h"

namespace events {

namespace {

using robot::CurrentDialog;
using robot::CurrentScreen;
using robot::Robot;
using testing::ElementsAre;
using testing::HasSubstr;

// In March 2025 the 11th is a Tuesday and the 15th a Saturday, the days on which the space race
// and the paper race begin.
constexpr int SpaceDay = 11;
constexpr int PaperDay = 15;

// A player on the main screen, for whom a competition has just begun.
struct Competitor : Robot {
    // The clock stands at 22:00 on the first day. Once the player has joined, construction ends
    // with the invitation open, so a test either enters from it or closes it first.
    explicit Competitor(int day) : Robot({.utcTicks = InMarch(day, 22), .remote = OnlyCompetitions()}) {
        robot::ReachMainScreen(*this);
        Wait(0.5);
        Ask(JoinCompetitions);
        Until("competition_started");
    }
    // The three seconds let the markers finish their first run.
    void Enter() { Do("tap competition_started/play; wait 3"); }
};

std::vector<TrackView*> Tracks(app::Game& game) {
    // The cast to a reference throws if the current screen is no component, so a wrong screen
    // fails here and not later.
    auto& screen =
        dynamic_cast<engine::Component&>(*game.Services().Resolve<ui::IScreensManager>().CurrentScreen());
    return screen.GetNode().FindAllDown<TrackView>();
}

// Returns the points on the markers that have not flown away, in the order of the tracks.
std::string Markers(app::Game& game) {
    std::string text;
    for (const TrackView* track : Tracks(game)) {
        // A position above 1 on either axis lies beyond the end of the track, so the marker has
        // flown away and is left out. A remaining one gives text such as "me:900; ".
        const engine::Vector2 position = track->GetNode().FindDown<CompetitorView>()->GetNormalizedPosition();
        if (std::max(position.x, position.y) > 1) continue;
        text += (track->IsPlayer() ? "me:" : "") +
                track->GetNode().FindNode("tag")->FindDown<engine::Label>()->GetText() + "; ";
    }
    return text;
}

// Returns the row in which the player's boat is drawn, counted from 1.
std::string PlayersRow(app::Game& game) {
    const std::vector<TrackView*> tracks = Tracks(game);
    // The result of the search is used unchecked, so the player must have a track on the current
    // screen.
    const TrackView& mine = **std::ranges::find_if(tracks, &TrackView::IsPlayer);
    // Rows are 118 apart and y falls downwards, so a boat 236 below the first track gives 3.0. The
    // decimal shows a boat that is still between two rows.
    return fmt::format("{:.1f}",
                       1 + (tracks[0]->GetNode().Position().y - mine.AnimatedArea().Position().y) / 118);
}

std::string Winnings(app::Game& game) {
    return fmt::format("{} hints, {} records", robot::Stored<data::GenericStorage>(game).Hints.Value(),
                       game.Services().Resolve<CompetitionsHistory>().GetSaves().size());
}

void NoHints(app::Game& game) {
    // Starting from zero makes the hints in Winnings equal to what was paid.
    robot::Stored<data::GenericStorage>(game).Hints.SetValue(0);
}

TEST(CompetitionPlay, TheHandLeadsToTheFirstRaceAndEachWinLeadsBack) {
    // Before eight the rivals do not play, so none of them gets points while the game starts again.
    Robot robot({.utcTicks = InMarch(16, 6), .remote = OnlyCompetitions()});
    robot::LevelPlayer(robot).BeginFirstLevel();
    analytics::LogReports(robot);
    robot::WinLevel(robot);
    robot.Do("until final_screen; tap Home; until unlock_events; tap lifted/paper_tile");
    robot.Do("until how_to_play_competition_dialog; wait 0.5; key escape; wait 0.5");
    EXPECT_EQ(robot.Text("standing"), "Solve puzzles to move ahead");
    EXPECT_FALSE(robot.Shows("paper_race/continue"));
    EXPECT_THAT(robot.Ask(Markers), HasSubstr("me:0;"));

    // The race is played from its own screen. On the way back the old 0 is shown first, and only
    // the run of the marker brings it to 100.
    robot.Do("tap paper_race/new_game; wait 0.5; tap Easy; until game_screen");
    robot::WinLevel(robot);
    robot.Do("tap final_screen/on; until paper_race");
    EXPECT_THAT(robot.Ask(Markers), HasSubstr("me:0;"));
    robot.Wait(3);
    EXPECT_THAT(robot.Ask(Markers), HasSubstr("me:100;"));
    // The start was reported on entering, when only the first level had been won, hence the 1.
    EXPECT_THAT(analytics::LoggedReports(robot, R"({"race":)"),
                ElementsAre(R"({"race":"unlock"})", R"({"race":"start","total_levels_completed":1})"));
    EXPECT_THAT(robot.Do("log"), HasSubstr("type: PaperRace,"));

    robot.Do("tap paper_race/back; until main_screen");
    const std::string before = robot.Ask(CurrentStandings);
    robot.Kill();
    robot.Until("paper_tile");
    EXPECT_EQ(robot.Ask(CurrentStandings), before);
}

TEST(CompetitionPlay, RocketsStartOneAfterTheOtherFromWhereTheyWereSeen) {
    Competitor robot(SpaceDay);
    robot.Ask(Score<900>);
    robot.Do("listen; tap competition_started/play; wait 3");
    // Each line of "heard" begins with a time, which stod reads before it stops at the text. The
    // distance between neighbours is then checked.
    std::vector<double> starts;
    for (const std::string& line : engine::Split(robot.Do("heard"), "\n")) {
        if (line.contains("SfxRocketMove")) starts.push_back(std::stod(line));
    }
    ASSERT_GE(starts.size(), 3U);
    for (std::size_t i = 1; i < starts.size(); ++i) EXPECT_NEAR(starts[i] - starts[i - 1], 0.2, 0.04);
    const std::string seen = robot.Ask(Markers);
    // The player's marker is the third of the list, at index 2.
    EXPECT_THAT(engine::Split(seen, "; ").at(2), "me:900");

    robot.Do("tap space_race/back; until main_screen; wait 0.5");
    EXPECT_TRUE(robot.Shows("space_tile/my_place"));
    // These points come while the track is not on the screen, and the game is killed before it is.
    // The screen must still open with the 900 seen last, so the player can watch the new ones
    // arrive.
    robot.Ask(Score<100>);
    robot.Do("kill; tap space_tile; until space_race");
    EXPECT_EQ(robot.Ask(Markers), seen);
}

TEST(CompetitionPlay, ABoatThatHasPassedTheOthersChangesItsRowAfterItsRun) {
    Competitor robot(PaperDay);
    robot.Enter();
    const std::string oldRow = robot.Ask(PlayersRow);
    // A player who began in the first row could not be seen to change it.
    ASSERT_NE(oldRow, "1.0");
    robot.Do("tap paper_race/back; until main_screen; wait 0.5");
    robot.Ask(Score<1300>);
    // After 1.2 seconds the boat is still in its old row, though its points already put it first;
    // the change of rows follows the run.
    robot.Do("tap paper_tile; wait 1.2");
    EXPECT_EQ(robot.Ask(PlayersRow), oldRow);
    robot.Wait(2);
    EXPECT_EQ(robot.Ask(PlayersRow), "1.0");

    // 1300 + 100 are shown as "1 400", with a space between the thousands. They arrive while the
    // screen is open, and the return from the background makes it show them.
    robot.Ask(Score<100>);
    robot.Do("hide; wait 60; show; wait 2");
    EXPECT_THAT(robot.Ask(Markers), testing::StartsWith("me:1 400;"))
        << "the screen catches up when the game comes back";
    robot.Do("tap 62,353; wait 0.5");
    EXPECT_EQ(robot.Ask(CurrentDialog), "ProfileDialog") << "his face is there, too";
}

TEST(CompetitionPlay, AResultWithAWayOnOfItsOwnHandsItOver) {
    Competitor robot(SpaceDay);
    for (const char* leave : {"tap space_race/go_on", "key escape"}) {
        // The first round begins with the invitation still open, which would take the taps.
        robot.Ask(robot::CloseDialogs);
        robot.Ask([](app::Game& game) {
            auto& screens = game.Services().Resolve<ui::IScreensManager>();
            // With a button controller in its data the screen shows the way on in place of its
            // button for a new game. Both that button and the back key must follow the controller
            // to the settings screen.
            const auto data = std::make_shared<CompetitiveScreenData>();
            data->ButtonController = engine::MakeOwned<result::ContinueButton>(
                ui::ActivityType::Named("SettingsScreenView"), nullptr, screens);
            screens.Open<SpaceRaceScreenView>(data);
        });
        robot.Wait(1);
        EXPECT_FALSE(robot.Shows("space_race/new_game"));
        robot.Do(leave);
        EXPECT_EQ(robot.Ask(CurrentScreen), "SettingsScreenView") << leave;
    }
}

TEST(CompetitionPlay, MedalsShowTheirPrizesAndLetOtherTapsThrough) {
    Competitor robot(PaperDay);
    robot.Enter();
    robot.Do("tap medal; wait 0.5");
    // The window changes while the popover is open. Opened afresh at the new size it must have the
    // same layout, which shows that it had moved along with its medal.
    robot.Ask(robot::ResizeWindow<450, 1130>);
    robot.Wait(0.1);
    const std::string followed = robot.Do("tree popover");
    robot.Do("key escape; gone reward_info; tap medal; wait 0.5");
    EXPECT_EQ(robot.Do("tree popover"), followed) << "it goes with its medal when the window changes";
    // The taps by coordinates below are meant for this size.
    robot.Ask(robot::ResizeWindow<640, 1136>);

    robot.Do("key escape; gone reward_info; wait 0.5");
    analytics::LogReports(robot);
    robot.Do("tap 590,355; wait 0.5");
    EXPECT_EQ(robot.Text("reward_info/place"), "1st place");
    // The second tap on the first medal only closes its popover, and the one beside it opens
    // nothing. The reports therefore name just the first and the third place.
    robot.Do("tap 590,355; tap 400,355; tap 590,620; wait 0.5");
    EXPECT_EQ(robot.Text("reward_info/place"), "3rd place");
    EXPECT_THAT(
        analytics::LoggedReports(robot, "reward_"),
        ElementsAre(R"({"reward_first_place":"undefined"})", R"({"reward_third_place":"undefined"})"));
    // The help button gets this tap although a popover is open, and the popover goes.
    robot.Do("tap 580,64; wait 0.5");
    EXPECT_EQ(robot.Ask(CurrentDialog), "HowToPlayCompetitionDialog");
    EXPECT_FALSE(robot.Shows("reward_info"));
}

TEST(CompetitionPlay, TheEndComesWithTheScreenOpenAndPaysOnceWhereverTheGameIsKilled) {
    Competitor robot(SpaceDay);
    robot.Ask(NoHints);
    robot.Ask(Score<2100>);
    robot.Enter();
    analytics::LogReports(robot);
    // The end of the competition comes while its screen is open, so the result appears there.
    // Nothing is paid or recorded yet at this moment.
    robot.Do("listen; date 2025-03-13T00:00:00; wait 1");
    EXPECT_EQ(robot.Text("standing"), "Well done: 1st place");
    EXPECT_THAT(robot.Do("heard"), HasSubstr("SfxCompetitionFinish"));
    EXPECT_EQ(robot.Ask(Winnings), "0 hints, 0 records");
    EXPECT_THAT(
        analytics::LoggedReports(robot, R"("place)"),
        ElementsAre(
            HasSubstr(R"({"space_race":{"finish":{"place":1}},"space_race_finish_points":2100,)"),
            R"({"name":"space_race","event_number":1,"goals_completed":2100,"result":"place_1","stage_number":0})"));

    // The markers have already flown off, and after the kill they stay away instead of flying
    // again. The prize is there once the dialog has opened.
    robot.Do("kill; until space_race");
    EXPECT_EQ(robot.Ask(Markers), "") << "the final flight plays once";
    while (robot.Ask(CurrentDialog).empty()) robot.Do("step 1");
    EXPECT_EQ(robot.Ask(Winnings), "3 hints, 1 records");
    EXPECT_THAT(analytics::LoggedReports(robot, "Name event_prize"),
                ElementsAre(R"({"name":"space_race","event_number":1,"prize_number":1})"));
    // Killed with the dialog open and the prize paid, the game must neither pay again nor show the
    // competition's tile.
    robot.Do("kill; until main_screen; wait 1");
    EXPECT_EQ(robot.Ask(Winnings), "3 hints, 1 records");
    EXPECT_FALSE(robot.Shows("space_tile"));
}

TEST(CompetitionPlay, AKillInAnyFrameFromTheFinishToTheClosedDialogPaysOnce) {
    Competitor robot(SpaceDay);
    robot.Ask(NoHints);
    robot.Ask(Score<2100>);
    robot.Enter();
    robot.Do("date 2025-03-13T00:00:00");
    std::set<std::string> atStart;
    // The check runs for a game that was killed at the current frame. It notes what had been paid
    // at the start, plays on for eighty steps of 0.1 seconds, and must then have one payment and
    // no competition left.
    robot::KilledInEachFrame frames(robot, [&](Robot& survivor) {
        atStart.insert(survivor.Ask(Winnings));
        survivor.Do("step 80 0.1");
        EXPECT_EQ(survivor.Ask(Winnings), "3 hints, 1 records");
        EXPECT_EQ(survivor.Ask(CurrentStandings), "none");
    });
    // The limit of 900 frames keeps the loop from running forever if the dialog does not come.
    for (int frame = 0; frame < 900 && robot.Ask(CurrentDialog).empty(); ++frame) frames.Step();
    frames.Step(90);
    robot.Tap("competition_reward/take");
    frames.Step(60);
    EXPECT_EQ(robot.Ask(CurrentScreen), "MainScreenView");
    // Both states must have been met, or the kills missed the moment of payment. A third would
    // mean hints without their record or the reverse.
    EXPECT_THAT(atStart, ElementsAre("0 hints, 0 records", "3 hints, 1 records"));
}

TEST(CompetitionPlay, OfflineTheResultWaitsAndThePlaceShownIsThePlacePaid) {
    Competitor robot(PaperDay);
    robot.Ask(NoHints);
    robot.Ask(Score<2100>);
    robot.AllowComplaint("[Internet]");
    // The competition ends while the player is offline on the main screen. No dialog may open by
    // itself, and a tap on the tile only says that there is no connection.
    robot.Do("key escape; offline; wait 12; date 2025-03-17T00:00:00; wait 1");
    EXPECT_EQ(robot.Ask(CurrentDialog), "");
    robot.Do("tap paper_tile; wait 0.5");
    EXPECT_TRUE(robot.Shows("paper_tile/see_result"));
    EXPECT_EQ(robot.Ask(CurrentScreen), "MainScreenView");
    EXPECT_THAT(robot.Do("texts"), HasSubstr("offline"));

    // The escape key does not close the reward: its title is still read afterwards, and the prize
    // has to be taken with the button.
    robot.Do("online; restart; until competition_reward; wait 1; key escape");
    EXPECT_THAT(robot.Text("competition_reward/title"), HasSubstr("Gold cup"));
    robot.Do("tap competition_reward/take; wait 1");
    EXPECT_EQ(robot.Ask(CurrentScreen), "MainScreenView");
    EXPECT_EQ(robot.Ask(Winnings), "3 hints, 1 records");
}

TEST(CompetitionPlay, TheBackKeyTakesTheResultAndItsDialogGoesBackNoFurther) {
    Competitor robot(PaperDay);
    robot.Enter();
    robot.Ask([](app::Game& game) {
        // The clock jumps three days to the 18th, past the end on the 17th, and the player goes
        // back before another frame runs. The result must still be shown and then lead no further
        // than the main screen.
        engine::AdvanceStoppedClocks(3 * 86400);
        game.Services().Resolve<ui::IScreensManager>().Back();
    });
    robot.Wait(1);
    EXPECT_EQ(robot.Text("competition_failed/title"), "5th place");
    robot.Do("tap competition_failed/all_right; wait 1");
    EXPECT_EQ(robot.Ask(CurrentScreen), "MainScreenView");
    EXPECT_THAT(robot.Ask(Winnings), HasSubstr(" 1 records"));
}

TEST(CompetitionPlay, AResultStaysOpenWhenTheNextCompetitionEnds) {
    Competitor robot(SpaceDay);
    robot.Enter();
    // The paper race in between passes unseen. On the 18th the next space race begins, and it ends
    // at midnight of the 20th under the result that is still open; the button must still work
    // then.
    robot.Do("date 2025-03-18T22:00:00; until competition_failed; wait 1");
    robot.Ask(JoinCompetitions);
    robot.Do("wait 1; date 2025-03-20T00:00:00; wait 1; tap competition_failed/all_right; until main_screen");
}

TEST(CompetitionPlay, TheCountdownTurnsIntoTheInvitation) {
    Robot robot({.utcTicks = InMarch(14, 23), .remote = OnlyCompetitions()});
    robot::ReachMainScreen(robot);
    robot.Ask(JoinCompetitions);
    analytics::LogReports(robot);
    // One hour before the start the tile opens the countdown, and midnight replaces it with the
    // invitation.
    robot.Do(
        "restart; tap paper_tile; until competition_soon; date 2025-03-15T00:00:00; until "
        "competition_started; wait 0.5");
    EXPECT_FALSE(robot.Shows("competition_soon"));
    robot.Do("tap competition_started/close; wait 0.5");
    EXPECT_TRUE(robot.Shows("paper_tile/new"));
    // Other reports may match the pattern, so only the presence of these four is required.
    EXPECT_THAT(analytics::LoggedReports(robot, R"(_race":")"),
                testing::IsSupersetOf({R"({"soon_race":"open"})", R"({"soon_race":"close"})",
                                       R"({"start_race":"open"})", R"({"start_race":"close"})"}));
}

TEST(CompetitionPlay, ATesterAddsACup) {
    Robot robot;
    robot::ReachMainScreen(robot);
    cheats::OpenDebugScreen(robot, "События");
    cheats::Flip(robot, "Логировать доходы ботов");
    // Adds a first place by hand. It has to appear both in the counts and as a record in the
    // history, and the switch above must have reached the storage.
    cheats::Press(robot, "Space race row/Добавить");
    EXPECT_EQ(robot.Ask([](app::Game& game) {
        return fmt::format(
            "{} {} {}",
            game.Services().Resolve<ICompetitionStatistics>().FirstPlacesFor(CompetitionType::SpaceRace),
            game.Services().Resolve<CompetitionsHistory>().First()->Place(),
            robot::Stored<CompetitiveStorage>(game).LogBotsIncomes.Value());
    }),
              "1 1 true");
}

}  // namespace

}  // namespace events

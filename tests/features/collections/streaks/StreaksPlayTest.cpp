/*
 * Plays the streak feature through a robot that taps, waits and moves the date in a running game,
 * then reads labels, toasts and logged reports. Most tests begin on Wednesday, 5 March 2025, store
 * a streak with AddStreak through StartWith and restart, so the expected numbers follow from how
 * many days ago that streak ended. The offer tests cover a streak with one missed day, which a
 * video can save; the later ones read the calendar and the rewards list through helpers that walk
 * the node tree. Those helpers run inside the game through Ask and describe the screen as one
 * string.
 */
#include <gtest/gtest.h>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/streaks/StreakSteps.h"
#include "features/collections/streaks/record/StreakDataSerializer.h"
#include "features/collections/streaks/screen/StreakRewardsScroll.h"
#include "features/collections/streaks/screen/StreakScrollPageIndicator.h"
#include "robot/walks/Steps.h"
#include "services/analytics/LoggedReports.h"
#include "social/cloud/SharedCloud.h"
#include "tools/debug/DebugSteps.h"
#include "ui/activities/IActivity.h"
#include "ui/toasts/IToastsManager.h"

namespace streaks {
namespace {

using robot::Robot;
using Reports = std::vector<std::string>;

robot::SessionOptions OnWednesday() {
    return {.utcTicks = engine::DateTime(2025, 3, 5, 12).Ticks()};
}

// Leaves a level that can be continued, and starts again with the streak that `add` gives.
void StartWith(Robot& robot, void (*add)(app::Game&)) {
    // The begun level is what the later "tap continue" returns to.
    robot::LevelPlayer(robot).BeginFirstLevel();
    // Logging starts before the restart, so reports sent while the game comes up with the new
    // streak are caught too.
    analytics::LogReports(robot);
    robot.Ask(add);
    robot.Do("restart; until main_screen; wait 0.5");
}

std::string DaysNow(app::Game& game) {
    return std::to_string(ServiceOf(game).CurrentDays());
}

std::string ToastTitle(Robot& robot) {
    return robot.Text("streak_toast/number") + " " + robot.Text("streak_toast/title");
}

TEST(StreaksPlay, TheSixthWinIsDayOneAndItsToastComesBeforeThoseOfTheAchievements) {
    Robot robot(OnWednesday());
    robot::LevelPlayer(robot).BeginFirstLevel();
    analytics::LogReports(robot);
    robot.Ask(robot::SetHardWins<5, 5>);
    EXPECT_EQ(robot.Ask([](app::Game& game) { return std::to_string(ServiceOf(game).Available()); }), "0");
    robot::WinLevel(robot);
    robot.Do("until streak_toast; wait 1.5");
    EXPECT_EQ(ToastTitle(robot), "1 day in a row");
    EXPECT_FALSE(robot.Shows("achievement_toast"));
    EXPECT_EQ(analytics::LoggedReports(robot, "daily_streak"),
              Reports{R"({"daily_streak":{"message_shown":"undefined","days_count":1}})"});
    robot.Do("gone streak_toast; until achievement_toast; kill; until main_screen; wait 0.5");
    EXPECT_EQ(robot.Text("main_screen/streak/days"), "1");

    // Settings without "enabled" take the streak off the main screen, yet the service keeps the
    // day it has counted.
    robot.Options().remote = R"({"streaks_settings": {}})";
    robot.Do("restart; until main_screen; wait 0.5");
    EXPECT_FALSE(robot.Shows("main_screen/streak"));
    EXPECT_EQ(robot.Ask(DaysNow), "1");
}

TEST(StreaksPlay, AToastThatIsPushedAsidePlaysAgain) {
    Robot robot(OnWednesday());
    robot.Until("game_screen");
    robot.Ask([](app::Game& game) {
        for (const char* text : {"First", "Second"})
            game.Services().Resolve<ui::IToastsManager>().Enqueue(ui::TextToastData::CreateToast(text));
    });
    // The streak toast arrives while First is in sight and goes ahead of it. First then has to
    // appear once more before Second gets its turn.
    robot.Do("until First; wait 0.4");
    robot.Ask(RegisterToday);
    robot.Do("until streak_toast 1; gone streak_toast; until First 1; until Second");
}

TEST(StreaksPlay, AVideoRestoresTheMissedDayAndAWinAddsToday) {
    Robot robot(OnWednesday());
    // The streak is Monday the 3rd alone, so Tuesday is the one missed day. The video fills it for
    // 2 days, and the win on Wednesday makes 3.
    StartWith(robot, AddStreak<1, 2>);
    // Without a connection keep brings a text toast instead of a film, and the offer stays open
    // for another try.
    robot.Do("until streak_dialog; offline; wait 3; key escape; tap keep; wait 0.5");
    EXPECT_TRUE(robot.Text("streak_dialog/message").ends_with("saves your 1 day."));
    EXPECT_TRUE(robot.Shows("text_toast"));
    EXPECT_FALSE(robot.Shows("sample_film"));

    // Closing the film early earns nothing: the streak stays at 0 and the dialog can be used
    // again.
    robot.Do("online; wait 5; tap keep; tap sample_film/close; gone sample_film; wait 3");
    EXPECT_EQ(robot.Ask(DaysNow), "0");
    robot.Do("tap keep; until sample_film; gone sample_film; gone streak_dialog");
    EXPECT_EQ(robot.Text("main_screen/streak/days"), "2");
    EXPECT_FALSE(robot.Shows("streak_toast"));
    // One report is expected although keep was tapped three times.
    EXPECT_EQ(analytics::LoggedReports(robot, "daily_streak_lose"),
              Reports{R"({"daily_streak_lose":{"click_rewarded":"undefined","days_count":1}})"});

    robot.Do("kill; tap continue; until game_screen");
    robot::WinLevel(robot);
    robot.Do("until streak_toast; wait 1.5");
    EXPECT_EQ(ToastTitle(robot), "3 days in a row");
    robot.Until("Steady flame");
}

TEST(StreaksPlay, WithoutAVideoTheOfferWaitsForOneAndThenAddsTodaysWin) {
    Robot robot(OnWednesday());
    StartWith(robot, AddStreak<4, 2>);
    // Declining while offline only puts the offer off. Neither returning from the background nor
    // winning a level brings it back before there is a connection.
    robot.Do("until streak_dialog; offline; tap not_now; gone streak_dialog; hide; show; wait 1");
    EXPECT_FALSE(robot.Shows("streak_dialog"));
    robot.Do("tap continue; until game_screen");
    robot::WinLevel(robot);
    robot.Do("until streak_toast; gone streak_toast; tap final_screen/home; until main_screen; wait 1");
    EXPECT_FALSE(robot.Shows("streak_dialog"));

    robot.Do("online; until let_go; press 320,840; release; wait 1; tap keep; until sample_film");
    robot.Do("gone streak_dialog");
    // Four stored days, the restored Tuesday and today's win make 6.
    EXPECT_EQ(robot.Text("main_screen/streak/days"), "6");
}

TEST(StreaksPlay, TheOfferComesOnlyOnItsDayAndUntilItIsAnswered) {
    Robot robot(OnWednesday());
    StartWith(robot, AddStreak<12, 2>);
    EXPECT_TRUE(robot.Shows("streak_dialog"));
    // The streak ended on the 3rd. On the 4th no day has been missed yet, and on the 6th two have,
    // so neither day gets an offer.
    for (const char* day : {"04", "06"}) {
        robot.Do(std::string("date 2025-03-") + day + "T12:00:00; restart; until main_screen; wait 0.5");
        EXPECT_FALSE(robot.Shows("streak_dialog")) << day;
    }
    // The day is right again here, but the dialog has a setting of its own that has to be on as
    // well.
    robot.Options().remote = R"({"streaks_settings": {"enabled": true}})";
    robot.Do("date 2025-03-05T12:00:00; restart; until main_screen; wait 0.5");
    EXPECT_FALSE(robot.Shows("streak_dialog"));

    robot.Options().remote =
        R"({"streaks_settings": {"enabled": true, "restore_progress_dialog_enabled": true}})";
    // Letting go is a final answer: it is reported with the 12 lost days, and the next start makes
    // no offer.
    robot.Do("restart; tap let_go; gone streak_dialog");
    EXPECT_EQ(analytics::LoggedReports(robot, "daily_streak_lose"),
              Reports{R"({"daily_streak_lose":{"lose_streak":"undefined","days_count":12}})"});
    robot.Do("kill; until main_screen; wait 0.5");
    EXPECT_FALSE(robot.Shows("streak_dialog"));
    EXPECT_EQ(robot.Text("main_screen/streak/days"), "0");
}

TEST(StreaksPlay, TheOfferGreetsWhoeverComesBackToAnOpenGameUntilTheCloudBringsTheMissingDay) {
    const social::SharedCloud cloud;
    Robot robot(cloud.Device(OnWednesday()));
    // On this device the streak runs from the 2nd to the 5th. The cloud save written below runs
    // from the 2nd to the 6th, which is 5 days.
    StartWith(robot, AddStreak<4, 0>);
    const std::string userId = social::SignInAndSync(robot, 2);
    const std::int64_t thursday = engine::ToGlobalDay(engine::DateTime(2025, 3, 6));
    data::Snapshot save = cloud.SaveOf(userId);
    save.WriteNested("Progression", "Streaks", StreakDataSerializer().Serialize({{thursday - 4, thursday}}));
    cloud.StoreSave(userId, save.Write("!ForceLoad", true));

    // The date changes while the game is in the background, so the offer has to come on return,
    // without a restart. On the 7th only the 6th is missing, and the sync then supplies it.
    robot.Do("hide; date 2025-03-07T08:00:00; show; until streak_dialog 0.1");
    social::SignInAndSync(robot, 2);
    EXPECT_FALSE(robot.Shows("streak_dialog"));
    EXPECT_EQ(robot.Text("main_screen/streak/days"), "5");
}

TEST(StreaksPlay, MidnightClosesTheOfferButWaitsForItsVideo) {
    Robot robot(OnWednesday());
    StartWith(robot, AddStreak<12, 2>);
    // One second later it is still the 5th and the offer stands; the wait of 4 seconds then
    // crosses midnight. An offer that lapses this way is not reported as lost.
    robot.Do("date 2025-03-05T23:59:57; wait 1");
    EXPECT_TRUE(robot.Shows("streak_dialog"));
    robot.Wait(4);
    EXPECT_FALSE(robot.Shows("streak_dialog"));
    EXPECT_EQ(analytics::LoggedReports(robot, "daily_streak_lose"), Reports{});

    robot.Do("date 2025-03-05T12:00:00; restart; until streak_dialog; wait 5; tap keep; until sample_film");
    // Midnight passes while the film plays, so the dialog has to stay until the film has ended.
    // Closed early, the film saves nothing and the offer is gone.
    robot.Do("date 2025-03-06T00:00:01; wait 1.5");
    EXPECT_EQ(robot.Ask(robot::CurrentDialog), "StreakRecoverDialog");
    robot.Do("tap sample_film/close; gone sample_film; wait 1");
    EXPECT_FALSE(robot.Shows("streak_dialog"));
    EXPECT_EQ(robot.Text("main_screen/streak/days"), "0");

    // The first request for a video gets no answer. After 20 seconds keep has to work again, and
    // this film runs to its end past midnight. The result is 14, two more than the stored 12,
    // where a video that ends on the same day gives 13.
    robot.Do("date 2025-03-05T12:00:00; restart; until streak_dialog; wait 5; answer ads.show never");
    robot.Do("tap keep; wait 20; tap keep; until sample_film");
    robot.Do("date 2025-03-06T00:00:01; gone sample_film; wait 1");
    EXPECT_EQ(robot.Text("main_screen/streak/days"), "14") << "a video that was watched to its end counts";
}

TEST(StreaksPlay, ASlowVideoIsWaitedForAndSavesTheStreak) {
    Robot robot(OnWednesday());
    StartWith(robot, AddStreak<12, 2>);
    robot.Do("until streak_dialog; tap 320,840; wait 3");  // the tap was meant for "Continue"
    robot.Do(R"(answer ads.show '{"delay": 8}'; tap keep; until busy 3)");
    // While the slow video is awaited the offer cannot be declined, so the tap on let_go has to
    // throw.
    EXPECT_THROW(robot.Tap("let_go"), std::runtime_error);
    robot.Do("until sample_film; gone sample_film; gone streak_dialog");
    EXPECT_EQ(robot.Text("main_screen/streak/days"), "13");
}

TEST(StreaksPlay, MidnightOnTheMainScreenBreaksTheStreakAndTheStatisticsKeepItsRecord) {
    Robot robot(OnWednesday());
    StartWith(robot, AddStreak<4, 1>);
    // A streak that ended yesterday still counts today. Once the 5th has passed without a win it
    // drops to 0, while the record of 4 stays.
    robot.Do("date 2025-03-05T23:59:57; wait 1");
    EXPECT_EQ(robot.Text("main_screen/streak/days"), "4");
    robot.Wait(4);
    EXPECT_EQ(robot.Text("main_screen/streak/days"), "0");
    robot.Ask(robot::OpenScreenNamed<"StatisticsScreenView">);
    robot.Do("gone main_screen; wait 0.5");
    EXPECT_EQ(robot.Text("statistics_screen/streak/record"), "4 days");
}

// The cast to a reference throws if the current screen is not a component, so a wrong screen fails
// the test at once.
engine::Node& ScreenNode(app::Game& game) {
    return dynamic_cast<engine::Component&>(*game.Services().Resolve<ui::IScreensManager>().CurrentScreen())
        .GetNode();
}

// Returns the name and the marked days of the month that stands in the middle.
std::string MarkedDays(app::Game& game) {
    // Two pages take turns, and the one at x 0 is in the middle. The second is taken without a
    // check, so call this only after paging has come to rest, hence the waits of 0.4 in the tests.
    engine::Node* page = ScreenNode(game).FindNode("first_page");
    if (page->AnchoredPosition().x != 0) page = ScreenNode(game).FindNode("second_page");
    std::string days = page->FindDown<engine::Label>()->GetText() + ":";
    for (engine::Node* week : page->FindNode("weeks")->Children()) {
        for (engine::Node* day : week->Children()) {
            // A cell counts when it is visible itself and its ground has a colour that is not
            // fully transparent. The node's name and its label then give, for example, "tue4".
            const bool isMarked = day->Find<engine::CanvasGroup>()->Alpha() > 0 &&
                                  day->FindNode("ground")->Find<engine::Image>()->GetColor().a > 0;
            if (isMarked) days += " " + day->Name().substr(0, 3) + day->FindDown<engine::Label>()->GetText();
        }
    }
    return days;
}

TEST(StreaksPlay, NoiseInTheHistoryIsLoggedAndTheCalendarIsEmpty) {
    Robot robot(OnWednesday());
    robot.ExpectComplaint("the streaks cannot be read");
    StartWith(robot, [](app::Game& game) {
        AddStreak<3, 0>(game);
        // The streak starts after it ends, so the history is refused as a whole. This has to
        // follow AddStreak, whose valid history it replaces.
        robot::Stored<StreaksStorage>(game).Streaks.SetValue(R"([{"_startDay":7,"_endDay":2}])");
    });
    robot.Do(ToStreaksScreen);
    EXPECT_EQ(robot.Text("streaks_screen/rank"), "Solve 1 puzzle to start a streak");
    robot.Do("tap earlier; wait 0.4; tap later; wait 0.4; drag 100,900 500,900; wait 0.4");
    EXPECT_EQ(robot.Ask(MarkedDays), "March 2025:");
}

TEST(StreaksPlay, TheCalendarPagesByArrowsAndByLongDrags) {
    Robot robot(OnWednesday());
    // The first streak runs from 30 January to 2 February, across two months. The second runs from
    // the 4th to the 7th of March, past today.
    StartWith(robot, [](app::Game& game) { AddStreak<4, 31>(game), AddStreak<4, -2>(game); });
    robot.Do(ToStreaksScreen);
    EXPECT_EQ(robot.Ask(MarkedDays), "March 2025: tue4 wed5") << "days to come are not marked";
    // A drag of 118 is too short to turn the page, and a long one to the left finds no month after
    // the current one.
    robot.Do("drag 200,900 318,900; wait 0.4; drag 500,900 100,900; wait 0.4");
    EXPECT_EQ(robot.Ask(MarkedDays), "March 2025: tue4 wed5");
    robot.Do("drag 200,900 420,900; wait 0.4");
    EXPECT_EQ(robot.Ask(MarkedDays), "February 2025: sat1 sun2");
    // The second tap has no effect, as January holds the first day of the history.
    robot.Do("tap earlier; wait 0.4; tap earlier; wait 0.4");
    EXPECT_EQ(robot.Ask(MarkedDays), "January 2025: thu30 fri31");

    // Opening and closing the tutorial brings the calendar back from February to the current
    // month.
    robot.Do("tap later; wait 0.4; tap streaks_screen/action; tap ok; gone streak_tutorial; wait 0.4");
    EXPECT_EQ(robot.Ask(MarkedDays), "March 2025: tue4 wed5");
    robot.Do("drag 200,900 420,900; wait 0.4");
    EXPECT_EQ(robot.Ask(MarkedDays), "February 2025: sat1 sun2");
}

// Gives the sprite names of the rewards in sight, then a mark for each page dot: O for the lit one
// and a point for the others.
std::string RewardsInSight(app::Game& game) {
    const auto& list = *ScreenNode(game).FindDown<StreakRewardsListAdapter>();
    std::string text;
    for (int place = 0; place < list.VisibleCount(); ++place) {
        text += list.VisibleHolder(place).Root().FindDown<engine::Image>()->GetSprite()->name + " ";
    }
    const auto lit = game.Services().Resolve<ui::IThemesManager>().GetValue<engine::Color>("accent.base");
    for (const StreakPageDot* dot : ScreenNode(game).FindAllDown<StreakPageDot>()) {
        text += dot->GetNode().Find<engine::Image>()->GetColor() == lit ? "O" : ".";
    }
    return text;
}

TEST(StreaksPlay, ATestersStreakIsMarkedAndEarnsItsRewards) {
    Robot robot(OnWednesday());
    StartWith(robot, AddStreak<1, 0>);
    cheats::OpenDebugScreen(robot);
    cheats::Enter(robot, "Стрик", "10/2");
    cheats::Press(robot, "Установить");
    robot.Do("until streak_toast; gone streak_toast; wait 4; key escape; until main_screen");
    robot.Do(ToStreaksScreen);
    EXPECT_EQ(robot.Text("streaks_screen/count/number"), "5");
    EXPECT_EQ(robot.Text("streaks_screen/rank"), "Longer than 57% of players");
    EXPECT_EQ(robot.Ask(MarkedDays), "March 2025: sat1 sun2 mon3 tue4 wed5");

    // A streak of 5 days has passed 3 but not 7, so only the first reward lacks the "-off" sprite.
    const std::string firstPage = "streak-3 streak-7-off streak-14-off streak-30-off O.";
    EXPECT_EQ(robot.Ask(RewardsInSight), firstPage);
    robot.Do("drag 560,500 60,500; wait 1.5");
    EXPECT_TRUE(robot.Ask(RewardsInSight).ends_with("streak-365-off .O"));
    robot.Do("tap streaks_screen/action; tap ok; gone streak_tutorial; wait 0.4");
    EXPECT_EQ(robot.Ask(RewardsInSight), firstPage);
}

}  // namespace

}  // namespace streaks

/*
 * Plays postcard events from beginning to end with a robot that taps, waits, sets the date and
 * cuts the network. Commands are given as text with Do, while Ask runs a function inside the game
 * and returns its answer. Several tests begin with an announced event and a level to continue, add
 * points up to shortly before the outcome they need, and then compare the record, the standing and
 * the pictures on the screen.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "data/files/WebFileLoader.h"
#include "engine/data/RunFolder.h"
#include "engine/data/http/HttpClient.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/render/Picture.h"
#include "engine/scene/World.h"
#include "features/collections/postcards/PostcardSteps.h"
#include "features/collections/postcards/PostcardsLoader.h"
#include "features/collections/postcards/screens/PostcardsWidgetView.h"
#include "features/events/difficulty/IEventsDifficultyService.h"
#include "meta/daily/DailyStorage.h"
#include "meta/rateus/RateUsStorage.h"
#include "robot/walks/Steps.h"
#include "sdk/simulation/Simulation.h"
#include "services/analytics/LoggedReports.h"
#include "tools/debug/DebugSteps.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IScreensManager.h"

namespace postcards {

namespace {

using robot::Robot;
using testing::ElementsAre;
using testing::HasSubstr;

constexpr const char* Pictures = "assets/services/content/postcards/";

// Leaves the robot on the main screen, with a level to continue and an event that has just been announced.
void BeginPostcard(Robot& robot) {
    robot::ReachMainScreen(robot);
    // Logging starts before the event is opened, so that its reports can be asked for at the end
    // of a test.
    analytics::LogReports(robot);
    robot.Do(ToThursday);
    robot.Ask(OpenEvents);
    robot.Do(
        "tap postcards_started/play; tap postcards_help/ok; wait 0.5; key escape; gone postcards_screen");
}

std::string Record(app::Game& game) {
    const auto& counts = game.Services().Resolve<PostcardsStatistics>();
    return fmt::format("{} begun, {} claimed, {} won, {} in the history, difficulty {}",
                       counts.StartedCount(), counts.CompletedCount(), counts.WinsCount(),
                       game.Services().Resolve<PostcardsEventsHistory>().GetSaves().size(),
                       game.Services().Resolve<events::IEventsDifficultyService>().GetModifier());
}

std::string FolderOfRun(app::Game& game) {
    return game.Services().Resolve<engine::RunFolder>().Root();
}

// Returns for each of the nine tiles whether the screen shows that piece of this picture there: "x--------".
std::string PiecesShown(Robot& robot, const std::string& file) {
    const engine::Picture picture = engine::DecodePicture(engine::ReadFile(Pictures + file).value()).value();
    const engine::Picture screen = robot.Shoot();
    // The place of the nine tiles in the screenshot, in pixels. It fits only the window size and
    // layout used here and has to follow any change of them.
    const engine::Rect grid{73.3F, 351.3F, 493.3F, 335.4F};
    std::string pieces;
    for (int tile = 0; tile < 9; ++tile) {
        int matches = 0;
        for (int spot = 0; spot < 25; ++spot) {
            // A tile is 6 of 18 parts wide and its 25 spots lie on the parts 1 to 5, which keeps
            // them off the edges. For the middle tile 4 and its middle spot 12, x is (6 + 2 + 1) /
            // 18 = 0.5.
            const float x = (static_cast<float>(tile % 3 * 6 + spot % 5) + 1) / 18;
            const float y = (static_cast<float>(tile / 3 * 6 + spot / 5) + 1) / 18;
            const auto* shown = screen.At(static_cast<int>(grid.x + x * grid.width),
                                          static_cast<int>(grid.y + y * grid.height));
            const auto* meant = picture.At(static_cast<int>(x * static_cast<float>(picture.width)),
                                           static_cast<int>(y * static_cast<float>(picture.height)));
            // The three color channels may each differ by up to 7, which allows for scaling and
            // compression.
            matches += std::equal(shown, shown + 3, meant, [](int a, int b) { return std::abs(a - b) < 8; });
        }
        // At least 16 of the 25 spots must match, so up to nine may be covered by something else.
        pieces += matches > 15 ? 'x' : '-';
    }
    return pieces;
}

std::string ConfettiOfResult(app::Game& game) {
    auto* result =
        dynamic_cast<engine::Component*>(game.Services().Resolve<ui::IScreensManager>().CurrentScreen());
    // The result may have other particle effects, so only active ones on a node named confetti
    // count.
    const auto isOn = [](const engine::ParticleSystem* effect) {
        return effect->GetNode().Name() == "confetti" && effect->IsActive();
    };
    return std::ranges::any_of(result->GetNode().FindAllDown<engine::ParticleSystem>(), isOn) ? "on" : "off";
}

TEST(PostcardPlay, AFirstEventIsPointedAtAndAWinOpensItsFirstPiece) {
    // Features set to 99 stay out of the way in a test of two levels. Events open with the first
    // win, and the request for a rating can come with the second.
    Robot robot(
        {.utcTicks = engine::DateTime(2025, 3, 13, 9).Ticks(),
         .remote =
             R"({"features_activation_settings": {"events": 1, "daily": 99, "daily_streak": 99, "save_progress": 99, "rate_us": 2, "levels_history": 99, "battle": 99, "booster_all_notes": 99}, )" +
             SmallPostcards() + "}"});
    robot::LevelPlayer(robot).BeginFirstLevel();
    // The unlocking is reported with the win, so logging has to start before it.
    analytics::LogReports(robot);
    robot::WinLevel(robot);
    robot.Do("until final_screen; wait 3");
    EXPECT_FALSE(robot.Shows("postcards_widget"));
    robot.Do("tap final_screen/on; tap lifted/postcards; tap postcards_help/ok; wait 0.5");
    EXPECT_EQ(robot.Ask(Standing), "Active, postcard 0: 0 of 900");
    EXPECT_THAT(analytics::LoggedReports(robot, R"({"pictures")"),
                testing::IsSupersetOf(
                    {R"({"pictures":"unlock"})", R"({"pictures":"start","total_levels_completed":1})"}));
    EXPECT_EQ(PiecesShown(robot, "lakes/lakes_1.jpg"), "---------");
    EXPECT_TRUE(robot.Shows("postcards_screen/status"));

    robot.Do("tap postcards_screen/new_game; wait 0.5; tap difficulty#1; gone postcards_screen; wait 3");
    robot.Ask([](app::Game& game) {
        // Gives the result something left to say once the postcards screen is closed, which is
        // checked at the end.
        robot::Stored<meta::RateUsStorage>(game).WillPrompt.SetValue(true);
        robot::CloseDialogs(game);
    });
    robot::WinLevel(robot);
    robot.Do("until postcards_widget/points");
    // The widget first shows the points from before the win; they are counted up afterwards.
    EXPECT_EQ(robot.Text("postcards_widget/points"), "0/90");
    EXPECT_EQ(robot.Ask(ConfettiOfResult), "on");
    // Listening begins before the pieces are opened, because the order of the sounds is compared.
    robot.Do("listen; until postcards_screen");
    EXPECT_THAT(robot.Do("heard"),
                testing::ContainsRegex(
                    "SfxEventProgress1.*SfxCounterPlateHide.*SfxEventProgress2.*SfxPostcardsScreenRegular"));
    // The toast has to be gone before the screenshot, as the pieces are compared by their pixels.
    robot.Do("wait 2; gone achievement_toast 30");
    EXPECT_EQ(PiecesShown(robot, "lakes/lakes_1.jpg"), "x--------");
    // The win brought 100 points: 90 opened the first piece, and the 10 left over count towards
    // the second, which takes 90 as well.
    EXPECT_EQ(robot.Text("pieces/points"), "10");

    robot.Do("tap postcards_screen/back; gone postcards_screen; wait 1");
    EXPECT_EQ(robot.Text("postcards_widget/points"), "10/90");
    EXPECT_EQ(robot.Text("postcards_widget/amount"), "1/9");
    EXPECT_EQ(robot.Ask(ConfettiOfResult), "off") << "a win is celebrated once";
    EXPECT_THAT(robot.Ask(robot::CurrentDialog), HasSubstr("RateUs")) << "the result still has its say";
    robot.Ask(robot::CloseDialogs);
    robot.Do("tap final_screen/home; gone final_screen; wait 1");
    EXPECT_FALSE(robot.Shows("postcards_started"));
}

TEST(PostcardPlay, TheLastPieceGivesAPostcardToSaveAndShare) {
    Robot robot({.remote = OnlyPostcards()});
    BeginPostcard(robot);
    // 850 of 900 points leave the postcard one win short. The win adds 100, hence the 950 in the
    // report below.
    robot.Ask(Earn<850>);
    robot.Tap("main_screen/continue");
    robot::WinLevel(robot);
    robot.Do(
        "until postcards_screen 30; until postcards_win; until Traveller 20; key escape; wait 0.5; until "
        "postcards_win/photo");
    robot.Do(
        "tap postcards_win/ok; gone postcards_screen; gone postcards_widget/card; tap final_screen/home; "
        "gone final_screen");
    EXPECT_EQ(robot.Ask(Record), "1 begun, 1 claimed, 1 won, 1 in the history, difficulty 1.75");
    EXPECT_THAT(
        analytics::LoggedReports(robot, "pictures_finish"),
        ElementsAre(
            R"({"pictures":{"finish":"win"},"pictures_finish_points":950,"total_levels_completed":1})"));
    robot.Do("hide; wait 600; show; wait 1");
    EXPECT_FALSE(robot.Shows("main_screen/postcards")) << "no second one comes in this week";
    robot.Do("tap main_screen/rank; wait 0.5; key escape; wait 0.5");  // The empty strip must not block taps.

    robot.Ask(OpenTrophies);
    robot.Ask([](app::Game& game) {
        // The first attempt to save is refused, so the message may appear only after the second.
        // The link is delayed so that the second tap on share falls into the time while it is
        // made.
        game.Services().Resolve<sdk::Simulation>().Prepare(engine::Json::Parse(
            R"({"system.saveToGallery": {"next": ["refused"]}, "appsFlyer.generateInviteLink": {"next": [{"delay": 2}]}})"));
    });
    robot.Do(
        "until postcard_trophy/photo; tap postcard_trophy; until '13 March 2025'; tap postcard_dialog/save; "
        "wait 1");
    EXPECT_FALSE(robot.Shows("Saved to your gallery"));
    robot.Do("tap postcard_dialog/save; until 'Saved to your gallery'");
    const std::string folder = robot.Ask(FolderOfRun);
    // The saved file equals the original byte for byte, so the picture is not encoded anew. The
    // shared one is a PNG, as its first bytes show.
    EXPECT_EQ(engine::ReadFile(folder + "/gallery/Sudoku/Postcard-13-03-2025.jpg"),
              engine::ReadFile(Pictures + std::string("lakes/lakes_1.jpg")));
    robot.Do("tap postcard_dialog/share; tap postcard_dialog/share; tap service_panel/OK");
    EXPECT_EQ(robot.Ask([](app::Game& game) {
        return std::to_string(
            game.Services().Resolve<sdk::Simulation>().CallsOf("appsFlyer.generateInviteLink").size());
    }),
              "1")
        << "the second tap came while the link was made";
    EXPECT_THAT(engine::ReadFile(folder + "/shared/Image.png").value(), testing::StartsWith("\x89PNG"));
    EXPECT_THAT(engine::ReadFile(folder + "/shared/text.txt").value(),
                testing::ContainsRegex(" https://.*share_postcard"));
}

TEST(PostcardPlay, TheOnlyButtonOfAResultIsAlsoTheWayOnFromThePostcard) {
    Robot robot({.remote = OnlyPostcards()});
    BeginPostcard(robot);
    robot.Tap("main_screen/continue");
    // Unlocking the daily puzzle just now makes the result lead to the main screen.
    robot.Ask([](app::Game& game) { robot::Stored<daily::DailyStorage>(game).IsUnlocked.SetValue(true); });
    robot::WinLevel(robot);
    robot.Do("until postcards_screen 30; wait 2");
    // As the result leads home, the postcards screen offers the same way on and no new game. The
    // escape key must take that way too instead of returning to the result.
    EXPECT_EQ(robot.Text("postcards_screen/on"), "Home");
    EXPECT_FALSE(robot.Shows("postcards_screen/new_game"));
    robot.Do("key escape; gone postcards_screen");
    EXPECT_EQ(robot.Ask(robot::CurrentScreen), "MainScreenView");
}

TEST(PostcardPlay, WhenTheTimeRunsOutTheNextOneIsEasierAndHasAnotherPicture) {
    Robot robot({.remote = OnlyPostcards()});
    BeginPostcard(robot);
    robot.Ask(Earn<200>);
    // The clock is set two seconds before midnight, so that the event runs out while its screen is
    // open.
    robot.Do(
        "tap main_screen/postcards; wait 2; date 2025-03-14T23:59:58; until postcards_lose; key escape; wait "
        "0.5");
    robot.Do("tap postcards_lose/ok; gone postcards_screen");
    // A lost event counts as claimed and enters the history too, but the difficulty is 1 here and
    // not the 1.75 that follows a win.
    EXPECT_EQ(robot.Ask(Record), "1 begun, 1 claimed, 0 won, 1 in the history, difficulty 1");
    EXPECT_FALSE(robot.Shows("main_screen/postcards"));

    // Ten seconds before the next event begins, the button opens a notice that it comes soon,
    // which must give way to the announcement by itself.
    robot.Do(
        "date 2025-03-19T23:59:50; tap main_screen/postcards; until postcards_soon; until postcards_started "
        "20; gone postcards_soon");
    // These points are earned before play is tapped and still count. The postcard now needs 600
    // points instead of 900, and 130 are enough for two pieces.
    robot.Ask(Earn<130>);
    robot.Do("tap postcards_started/play; wait 2");
    EXPECT_EQ(robot.Ask(Standing), "Active, postcard 1: 130 of 600");
    EXPECT_EQ(PiecesShown(robot, "towns/towns_1.jpg"), "xx-------");
}

TEST(PostcardPlay, OfflineNothingIsClaimedAndOnlineItIsClaimedOnceThroughAKill) {
    Robot robot({.remote = OnlyPostcards()});
    robot.AllowComplaint("[Internet]");
    BeginPostcard(robot);
    robot.Ask(Earn<850>);
    robot.Do("tap main_screen/continue; offline; wait 3");
    robot::WinLevel(robot);
    // All nine pieces are there, but without a network neither the card nor the button leads to
    // the win. The event stays completed and unclaimed, with its points kept.
    robot.Do(
        "until '9/9' 30; wait 1; tap postcards_widget/card; wait 0.5; tap final_screen/home; gone "
        "final_screen; tap 'See result'; wait 0.5");
    EXPECT_TRUE(robot.Shows("main_screen"));
    EXPECT_EQ(robot.Ask(Standing), "Completed, postcard 0: 950 of 900");

    // The game is killed while the win is shown and before it is confirmed. The claim must be
    // stored by then, or the next start would show and count it again.
    robot.Do("online; restart; until postcards_win; kill; until main_screen; wait 2");
    EXPECT_EQ(robot.Ask(Record), "1 begun, 1 claimed, 1 won, 1 in the history, difficulty 1.75");
    EXPECT_EQ(robot.Ask(Standing), "none");
    EXPECT_FALSE(robot.Shows("postcards_win"));
}

// The status and the delay are template parameters, so that each variant is a plain function and
// the variants fit into one list. The body is not a picture even when the status is 200.
template <int Status, int Delay = 0>
void AnswerWithNoise(app::Game& game) {
    game.Services().Resolve<engine::HttpClient>().Answers().Add(
        "https://content.example/postcards/",
        {.response = engine::BookAnswer::ResponseOf(Status, "noise"), .file = {}, .delay = Delay});
}

TEST(PostcardPlay, ABadServerCostsOnlyThePictureAndOnlyWhileItIsBad) {
    // The server fails in three ways: it refuses, it sends something that cannot be decoded, or it
    // does not answer in time.
    for (const auto breakServer :
         {AnswerWithNoise<404>, AnswerWithNoise<200>, AnswerWithNoise<200, 100000>}) {
        Robot robot({.remote = OnlyPostcards()});
        robot.AllowComplaint("[Internet]");
        robot.Until("game_screen");
        // The answers are prepared before the event is opened, so that its first request for a
        // picture already meets them.
        robot.Ask(breakServer);
        BeginPostcard(robot);
        // 900 points complete the postcard without a level being played.
        robot.Ask(Earn<900>);
        robot.Do("tap main_screen/postcards; until postcards_win; wait 1");
        // The win can be confirmed and gives its trophy without the photo, but tapping that trophy
        // opens no dialog.
        EXPECT_FALSE(robot.Shows("postcards_win/photo"));
        robot.Do("tap postcards_win/ok; gone postcards_screen");
        robot.Ask(OpenTrophies);
        robot.Do("tap postcard_trophy; wait 0.5");
        EXPECT_FALSE(robot.Shows("postcard_dialog"));

        // The second time the picture comes from the device.
        for (const char* network : {"online", "offline"}) {
            // The order matters: the first pass loads the picture from the network, and the second
            // can only show what was kept then.
            robot.Do(std::string("restart; until main_screen; ") + network);
            robot.Ask(OpenTrophies);
            robot.Until("postcard_trophy/photo");
        }
    }
}

// Counts the pictures of the first postcards that are in memory, by whether anybody else holds their sprite.
std::string PicturesHeld(app::Game& game) {
    int held = 0;
    for (int postcard = 0; postcard < 24; ++postcard) {
        // The result of the loader is gone at the end of this statement, and a weak pointer holds
        // nothing. The sprite is still there on the next line only if somebody else keeps it, so
        // asking does not distort the count.
        std::weak_ptr<const engine::Sprite> sprite =
            game.Services().Resolve<PostcardsLoader>().TryGetLocal(postcard).Sprite();
        held += !sprite.expired();
    }
    return std::to_string(held);
}

TEST(PostcardPlay, ThePanelSharesItsPicturesAndLetsThemGoHalfAMinuteLater) {
    Robot robot({.remote = R"({"cheat_panel": true})"});
    robot::ReachMainScreen(robot);
    // The button in the debug screen adds one to these 99, which makes the 100 expected below.
    robot.Ask(Collect<99>);
    cheats::OpenDebugScreen(robot, "События");
    cheats::Press(robot, "Собрать");
    EXPECT_THAT(robot.Ask(Record), HasSubstr("100 won, 100 in the history"));

    robot.Ask(OpenTrophies);
    robot.Do("until postcard_trophy/photo; wait 1");
    // The panel has 100 postcards, yet their pictures are the 24 that the count looks at, which is
    // also the highest number it can give.
    EXPECT_EQ(robot.Ask(PicturesHeld), "24");
    robot.Ask(robot::OpenScreenNamed<"AchievementsScreenView">);
    // 280 steps of 0.1 seconds are 28 seconds after leaving the panel, when the pictures are still
    // held. Another 40 make 32 seconds, which is past the half minute.
    robot.Do("step 280 0.1");
    EXPECT_EQ(robot.Ask(PicturesHeld), "24");
    robot.Do("step 40 0.1");
    EXPECT_EQ(robot.Ask(PicturesHeld), "0");
}

}  // namespace

}  // namespace postcards

/*
 * Walks through the profile screen in a running game, both as the player's own page and as a visit
 * to a friend. Each test starts at the hub on a device connected to a simulated cloud, which the
 * tests also use to bring in progress from a second device or to change a friend's save. What is
 * on the screen is read as text by the robot, and the two helpers below turn the showcase and the
 * reported profile properties into strings that can be compared.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/base/DateTimeExtensions.h"
#include "features/collections/achievements/AchievementSteps.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"
#include "features/collections/achievements/views/AchievementIconViews.h"
#include "features/collections/streaks/record/StreaksStorage.h"
#include "features/events/competitions/CompetitionSteps.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/rewards/DailyTrophiesProvider.h"
#include "meta/history/LevelsHistoryStorage.h"
#include "meta/profile/ProfileAchievementView.h"
#include "robot/walks/Steps.h"
#include "sdk/simulation/Simulation.h"
#include "social/cloud/SharedCloud.h"
#include "social/friends/FriendsSteps.h"

namespace meta {
namespace {

using robot::Robot;

// Returns the Ids in the slots, "-" for an empty one.
std::string ShownShowcase(app::Game& /*game*/) {
    // Each slot adds its Id or a dash and then a space, so three empty slots give "- - - " with a
    // space at the end.
    std::string ids;
    for (const auto& slot : engine::World::Current().Find<ProfileAchievementView>()->Achievements) {
        const auto& achievement = slot->ViewModel()->GetAchievement();
        ids += (achievement ? achievement->Id : "-") + " ";
    }
    return ids;
}

std::string ProfileProperties(app::Game& game) {
    std::string all;
    for (const auto& call :
         game.Services().Resolve<sdk::Simulation>().CallsOf("appMetrica.reportUserProfile")) {
        const auto name = call.Get<std::string>("name");
        // Other properties of the profile are skipped, so the result doesn't depend on what else
        // is reported. Values follow in the order of the calls, each with a space behind it.
        if (name == "trophies_earned" || name.contains("showcase")) all += call.Find("value")->ToText() + " ";
    }
    return all;
}

class ProfileScreen : public testing::Test {
protected:
    ProfileScreen() {
        social::ReachHub(robot);
        robot.Ask([](app::Game& game) {
            // Done before a test opens the profile, so the tutorial counts as seen in each of
            // them.
            robot::Stored<achievements::AchievementsStorage>(game).TutorialShown.SetValue(true);
        });
    }

    void OpenProfile() { robot.Do("tap bottom_panel/profile; gone main_screen"); }

    // The robot is created from a device of this cloud, so the cloud must be declared first and
    // outlive it.
    social::SharedCloud cloud;
    Robot robot{cloud.Device()};
};

TEST_F(ProfileScreen, LeadsToSettingsStatisticsAchievementsTrophiesAndTheName) {
    robot.Ask([](app::Game& game) {
        robot::Stored<daily::DailyStorage>(game).IsUnlocked.SetValue(true);
        game.Services().Resolve<daily::DailyTrophiesProvider>().GrantTrophy(739'300);
        // One first place and two thirds are shown below as "1 2": the missing second place has no
        // number of its own, and the fifth place brings no trophy.
        events::RecordPlaces(game.Services(), events::CompetitionType::SpaceRace, {1, 3, 3, 5}, {2025, 1, 7});
        robot::SetPoints<2480>(game);
    });
    OpenProfile();
    // One trophy is reported, and no showcase property yet.
    EXPECT_EQ(robot.Ask(ProfileProperties), "1.0 ");
    // Label and number are two texts on the screen, joined here for one comparison.
    EXPECT_EQ(robot.Text("points_label") + robot.Text("card/points"), "Points:2 480");
    EXPECT_EQ(robot.Text("card/since"), "With us since 03 / 2025");
    EXPECT_EQ(robot.Text("started/value"), "0");
    EXPECT_EQ(robot.Text("space_race_trophies"), "1 2");
    EXPECT_FALSE(robot.Shows("paper_race_trophies"));
    EXPECT_FALSE(robot.Shows("remove_friend") || robot.Shows("profile_screen/back") ||
                 robot.Shows("no_trophies"));

    // The cursor goes to the end first, so X is added to the existing name. The check for the
    // ending works with whatever name the player was given.
    robot.Do(
        "tap card/edit; tap profile_dialog/name; key end; type X; key enter; tap profile_dialog/save; gone "
        "profile_dialog");
    EXPECT_THAT(robot.Text("card/name"), testing::EndsWith("X"));
    // Pairs each button with the screen it must open. Escape has to lead back to the profile, or
    // the tap of the next round would find nothing.
    for (const auto& [way, screen] : {std::pair{"profile_screen/action", "SettingsScreenView"},
                                      {"daily_trophies", "TrophiesScreenView"},
                                      {"statistics/see_all", "StatisticsScreenView"}}) {
        robot.Tap(way);
        EXPECT_EQ(robot.Ask(robot::CurrentScreen), screen);
        robot.Do("gone profile_screen; key escape; wait 0.5");
    }
    // Going back keeps the scroll position.
    robot.Do("scroll profile_screen -20; wait 1");
    // The description of the button after scrolling is kept as text and has to be the same after
    // the way there and back.
    const std::string scrolled = robot.Do("tree showcase/see_all");
    robot.Do(
        "tap showcase/see_all; gone profile_screen; tap achievements_screen/back; gone achievements_screen");
    EXPECT_EQ(robot.Do("tree showcase/see_all"), scrolled);
}

TEST_F(ProfileScreen, ASignInShowsTheRestoredProgressAndASlotStillOpensOneChooser) {
    {
        // A second device earns the progress and syncs it to account 2. The block ends its game
        // before the player's own robot signs in to the same account.
        Robot old(cloud.Device());
        social::ReachHub(old);
        old.Ask([](app::Game& game) {
            achievements::EarnAllKinds(game.Services());
            robot::SetPoints<9000>(game);
        });
        social::SignInAndSync(old, 2);
    }
    OpenProfile();
    // The prepared answer makes the Google sign-in return account 2, the one the other device has
    // used.
    robot.Do(R"(answer google.signIn '{"account": 2}'; tap profile_screen/save; tap sign_in_dialog/google;
                gone sign_in_dialog; gone text_toast)");
    EXPECT_EQ(robot.Text("card/points"), "9 000");
    EXPECT_TRUE(robot.Shows("profile_screen/saved"));
    EXPECT_FALSE(robot.Shows("profile_screen/sign_in"));

    robot.Do(
        "scroll profile_screen -20; tap slot_2; tap choice#2; tap choose_achievement_dialog/save; wait 0.5");
    // An empty answer means that no dialog is left. A second chooser opened by the same tap would
    // still be there after the first was saved.
    EXPECT_EQ(robot.Ask(robot::CurrentDialog), "");
    const std::string showcase = robot.Ask(ShownShowcase);
    // The middle slot is filled and its neighbours are empty, so slot_2 counts from one.
    EXPECT_THAT(showcase, testing::MatchesRegex("- [a-z_]+ - "));
    // The pattern allows a space at the end and nowhere else, so exactly one value was reported:
    // the whole showcase, with none for both empty slots.
    EXPECT_THAT(robot.Ask(ProfileProperties), testing::MatchesRegex("[^ ]*none[^ ]*none[^ ]* "));
    robot.Do("kill; until main_screen");
    OpenProfile();
    // The choice must come back from the save after the game was killed.
    EXPECT_EQ(robot.Ask(ShownShowcase), showcase);
}

TEST_F(ProfileScreen, AVisitShowsTheFriendsFiguresAndNothingToPress) {
    social::SignInAndSync(robot, 2);
    robot.Ask([](app::Game& game) { robot::Stored<LevelsHistoryStorage>(game).Unlocked.SetValue(true); });
    OpenProfile();
    EXPECT_EQ(robot.Text("record_percent"), "100%");
    // Two visits in a row: the figures below must be those of the second friend, with nothing left
    // from the first.
    robot.Do("link " + social::InvitationOf(social::MiraCode) + "; until Mira; link " +
             social::InvitationOf(social::KofiCode) + "; until Kofi");
    EXPECT_EQ(robot.Text("card/points"), "93 400");
    EXPECT_EQ(robot.Text("card/since"), "With us since 01 / 2024");
    EXPECT_EQ(robot.Text("daily_trophies/count"), "1/15");
    EXPECT_EQ(robot.Text("started/value"), "1 363");
    EXPECT_EQ(robot.Text("favorite/value"), "Expert");
    EXPECT_EQ(robot.Text("record_percent"), "93%");
    EXPECT_EQ(robot.Text("paper_race_trophies"), "1 2 2");
    EXPECT_EQ(robot.Text("space_race_trophies"), "2 1 2");
    EXPECT_EQ(robot.Text("battle_trophies"), "1 4");
    EXPECT_EQ(robot.Text("climb_trophies"), "2 1 2");
    EXPECT_EQ(robot.Text("postcards_trophies"), "5");
    EXPECT_EQ(robot.Ask(ShownShowcase), "marathon_runner no_mistakes master ");
    // Controls that belong to one's own profile must be missing on a visit.
    for (const char* own : {"card/edit", "see_all", "profile_screen/action", "profile_screen/bottom_panel",
                            "saved", "to_history"})
        EXPECT_FALSE(robot.Shows(own)) << own;
    robot.Do("tap daily_trophies; scroll profile_screen -20; tap slot_1; wait 0.5");
    // Screen and dialog are joined, so the bare screen name also proves that none of the taps
    // opened a dialog.
    EXPECT_EQ(robot.Ask(robot::CurrentScreen) + robot.Ask(robot::CurrentDialog), "ProfileScreenView");

    // The shine reaches the second slot while it still passes over the first.
    const auto shining = [](app::Game&) {
        std::string slots;
        for (const auto& slot : engine::World::Current().Find<ProfileAchievementView>()->Achievements) {
            const float progress =
                slot->GetViewComponent<achievements::AchievementIconAnimation>()->Progress();
            // A progress of exactly 0 or 1 counts as resting; a star marks a slot whose shine is
            // on its way.
            slots += progress > 0 && progress < 1 ? "*" : "-";
        }
        return slots;
    };
    std::string seen;
    // Forty looks, 0.2 seconds apart, cover about eight seconds. A look equal to the previous one
    // is not added, so the string holds the changes in order, however long each state lasted.
    for (int look = 0; look < 40; ++look, robot.Wait(0.2)) {
        if (const std::string now = robot.Ask(shining) + " "; !seen.ends_with(now)) seen += now;
    }
    EXPECT_THAT(seen, testing::HasSubstr("--- *-- **- "));

    robot.Do(
        "tap profile_screen/back; until social_screen/friend; tap bottom_panel/profile; gone social_screen");
    EXPECT_TRUE(robot.Shows("card/edit"));
    // The player's own empty showcase is back, without the friend's achievements.
    EXPECT_EQ(robot.Ask(ShownShowcase), "- - - ");
}

TEST_F(ProfileScreen, AFriendsStreakCountsOnlyOnTheDayOfItsLastWin) {
    social::SignInAndSync(robot, 2);
    robot.Ask([](app::Game& game) { robot::Stored<streaks::StreaksStorage>(game).Unlocked.SetValue(true); });
    const std::int64_t today = engine::ToGlobalDay(engine::DateTime(2025, 3, 12));
    // The same streak of twelve days is saved twice, ending yesterday and then today. Both ends
    // count, so the first day is last - 11.
    for (const std::int64_t last : {today - 1, today}) {
        data::Snapshot save = cloud.SaveOf("sample-6");
        // The doubled braces are fmt's way to write single ones; with a last day of 20 the text
        // becomes [{"_startDay":9,"_endDay":20}].
        save.WriteNested("Progression", "Streaks",
                         fmt::format(R"([{{"_startDay":{},"_endDay":{}}}])", last - 11, last));
        // The changed save has to be in the cloud before the link opens the profile that shows it.
        cloud.StoreSave("sample-6", save);
        robot.Do("link " + social::InvitationOf(social::MiraCode) + "; wait 1");
        EXPECT_EQ(robot.Shows("12 days in a row"), last == today);
        // The streak takes the place of the date on the card, so exactly one of the two is
        // visible.
        EXPECT_EQ(robot.Shows("card/since"), last != today);
    }
}

}  // namespace
}  // namespace meta

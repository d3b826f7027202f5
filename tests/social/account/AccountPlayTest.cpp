/*
 * Plays signing in, syncing, signing out and deleting an account with whole games that share one
 * cloud. Each Robot is a device, and SharedCloud lets a test read, replace and remove what they
 * have stored. The tests steer the robots by steps, run functions inside the game through Ask and
 * compare the points on a device with those in the cloud. The points are chosen so that the number
 * left at the end tells whose progress has won.
 */
#include <gmock/gmock.h>

#include "core/ProjectStage.h"
#include "data/location/IProviderUserGeoLocation.h"
#include "data/storage/GenericStorage.h"
#include "engine/async/Combine.h"
#include "engine/data/Files.h"
#include "engine/data/preferences/Preferences.h"
#include "features/events/races/RaceSteps.h"
#include "robot/Survivor.h"
#include "robot/walks/Steps.h"
#include "sdk/simulation/Simulation.h"
#include "services/analytics/LoggedReports.h"
#include "social/account/AuthenticationDialogPrompt.h"
#include "social/account/LoginProvidersManager.h"
#include "social/cloud/SharedCloud.h"
#include "social/profile/IProfile.h"

namespace social {
namespace {

using robot::Robot;
using robot::Stored;
using testing::ElementsAre;

constexpr const char* SignInAsAnna = "tap sign_in_dialog/google; tap 'Anna Berg'; gone sign_in_dialog";
// Scrolls to the lower part of the screen and lets it come to rest, so that the next tap meets its
// button.
constexpr const char* OpenSettings =
    "open SettingsScreenView; gone main_screen; scroll settings_screen -20; wait 0.5";
constexpr const char* ConfirmDeletion =
    "tap delete_account; tap delete_dialog/word; type DELETE; tap delete_dialog/delete";

// The value is taken without a check, so the save must exist and hold points.
std::int64_t PointsIn(const data::Snapshot& save) {
    return *save.TryReadNested<std::int64_t>("Progression", "Points");
}

// The points come first, which lets PointsOn read them alone and lets tests match the beginning,
// as in "500 17".
std::string PointsAndHints(app::Game& game) {
    return std::to_string(Stored<statistics::StatisticsStorage>(game).Points.Value()) + " " +
           std::to_string(Stored<data::GenericStorage>(game).Hints.Value());
}

void Earn100Points(app::Game& game) {
    auto& points = Stored<statistics::StatisticsStorage>(game).Points;
    points.SetValue(points.Value() + 100);
}

// Only starts the sign-out, which goes on in the frames after Ask has returned. Whoever needs it
// finished has to let time pass.
void BeginSignOut(app::Game& game) {
    game.Start(engine::WithoutResult(game.Services().Resolve<IAuthenticationManager>().SignOut()));
}

// Likewise only begins, so that a test can do something else while the upload is under way.
void BeginUpload(app::Game& game) {
    game.Start(game.Services().Resolve<IRemoteStorage>().Write());
}

void PrepareAll(app::Game& game, const char* answers) {
    game.Services().Resolve<sdk::Simulation>().Prepare(engine::Json::Parse(answers));
}

// The count is a template argument because Ask takes a function that gets nothing but the game.
template <int Count>
void SetFinishedLevels(app::Game& game) {
    Stored<statistics::StatisticsStorage>(game).LevelFinishedCount.Set(model::ComplexityType::Easy, Count);
}

// The device exists only within this function. What remains is the save of the default account in
// the cloud.
template <int Points>
void SaveOnAnotherDevice(const SharedCloud& cloud) {
    Robot there(cloud.Device());
    AwaitFirstScreen(there);
    there.Ask(robot::SetPoints<Points>);
    SignInAndSync(there);
}

TEST(Account, TwoDevicesAgreeOnTheBetterProgress) {
    const SharedCloud cloud;
    Robot there(cloud.Device());
    AwaitFirstScreen(there);
    // More points than the 400 set on the other device below, so this progress is the better one
    // and must replace the other as a whole, including the 17 hints.
    there.Ask(robot::SetPoints<500>);
    there.Ask([](app::Game& game) { Stored<data::GenericStorage>(game).Hints.SetValue(17); });
    const std::string anna = SignInAndSync(there);
    EXPECT_EQ(*cloud.SaveOf(anna).TryRead<std::string>("ProviderID"), "100200300401");

    Robot here(cloud.Device());
    robot::ReachMainScreen(here);
    analytics::LogReports(here);
    here.Ask(robot::SetPoints<400>);
    here.Tap("main_screen/save_progress");
    here.Do(SignInAsAnna);
    EXPECT_EQ(here.Ask(PointsAndHints), "500 17");
    EXPECT_FALSE(here.Shows("main_screen/save_progress"));
    EXPECT_FALSE(here.Shows("main_screen/continue")) << "the level belonged to the progress that is gone";
    EXPECT_THAT(analytics::LoggedReports(here, "save_"),
                testing::IsSupersetOf({R"({"save_progress":{"open":"appbar"},"total_levels_completed":0})",
                                       R"({"save_progress":{"save_progress":"Google"}})",
                                       R"({"save_success":"undefined"})",
                                       R"({"save_progress":"close","total_levels_completed":0})"}));

    // The game is killed a tenth of a second after the points were set, and yet they must be in
    // the cloud by the time the main screen is back, with Anna still signed in.
    here.Ask(robot::SetPoints<600>);
    here.Do("wait 0.1; kill; until main_screen");
    EXPECT_EQ(here.Ask(UserIdOf), anna);
    EXPECT_EQ(PointsIn(cloud.SaveOf(anna)), 600);

    robot::Survivor(here).Win();
    EXPECT_GT(PointsIn(cloud.SaveOf(anna)), 600);
    // The space after the number keeps 700 from matching 7000.
    EXPECT_THAT(here.Ask(PointsAndHints),
                testing::StartsWith(std::to_string(PointsIn(cloud.SaveOf(anna))) + " "));
}

// The conversion stops at the space, so the hints are left out.
std::int64_t PointsOn(Robot& robot) {
    return std::stoll(robot.Ask(PointsAndHints));
}

// Needs a level that has been begun and not finished, since the step waits for the question
// whether to start a new one.
void WinHardLevel(Robot& robot) {
    robot.Do("tap 'New game'; tap Hard; tap 'Start a new one'; until board");
    robot::Survivor(robot).Win();
}

// Both belong to the same player.
struct TwoDevices {
    // Both take the default account and have synced before the test begins.
    TwoDevices() {
        for (Robot* device : {&tablet, &phone}) {
            robot::ReachMainScreen(*device);
            SignInAndSync(*device);
        }
    }

    SharedCloud cloud;
    Robot tablet{cloud.Device()};
    Robot phone{cloud.Device()};
};

// Follows one player through wins on two devices. A hard win is worth 300 points and an easy one
// 100, so the totals run 300, 400, 700 and 1000. The save with more points replaces the other and
// is not added to it.
TEST(Account, WhoComesBackToADeviceFindsWhatHeHasWonOnTheOther) {
    TwoDevices player;
    auto& [cloud, tablet, phone] = player;

    tablet.Do("blur");
    WinHardLevel(phone);
    // After 50 seconds away the cloud is not asked again, after 60 it is. The limit lies between
    // the two.
    tablet.Do("step 50 1; focus; wait 1; blur");
    EXPECT_EQ(PointsOn(tablet), 0) << "he was hardly away";
    tablet.Do("step 60 1; focus; wait 1");
    EXPECT_EQ(PointsOn(tablet), 300);
    EXPECT_TRUE(tablet.Shows("main_screen/continue")) << "the other device has won no easy puzzle";
    // The phone is left on an easy board, while the tablet wins an easy puzzle and comes to 300 +
    // 100.
    phone.Do("tap 'New game'; tap Easy; until board; hide");
    robot::Survivor(tablet).Win();
    phone.Do("step 60 1; show; wait 1");
    EXPECT_EQ(PointsOn(phone), 400);
    // Leaving the board that was open when the save arrived must not bring the old progress back.
    robot::Survivor(phone).GoHome();
    EXPECT_EQ(PointsOn(phone), 400);

    phone.ExpectComplaint("The cloud cannot be reached");
    phone.Do("kill; offline; until main_screen; wait 1");
    // Won without a network on top of 400. The tablet's hard win makes 700, which the phone then
    // takes over without adding its own win.
    robot::Survivor(phone).Win();
    phone.Do("tap 'New game'; tap Medium; until board");
    robot::Survivor(phone).GoHome();
    phone.Do("blur");
    tablet.Do("tap 'New game'; tap Hard; until board");
    robot::Survivor(tablet).Win();
    phone.Do("online; step 60 1; focus; wait 1");
    EXPECT_EQ(PointsOn(phone), 700);
    EXPECT_TRUE(phone.Shows("main_screen/continue")) << "he has begun it himself";

    phone.Do("kill; offline; until main_screen");
    tablet.Do("tap 'New game'; tap Hard; until board");
    robot::Survivor(tablet).Win();
    // The game stays in front this time, so the save must be fetched because the network is back
    // and not because the player returns.
    phone.Do("online; wait 12");
    EXPECT_EQ(PointsOn(phone), 1000) << "or he would lose what he wins now";
}

// He has 700 points and has signed out, and Anna has 200 in the cloud.
void LeaveProgressOfLuis(Robot& phone, const SharedCloud& cloud) {
    // Anna's save is made first, on a device of its own, so that this phone has not seen it. The
    // number given to SignInAndSync picks the account: 1 is Anna, 2 is Luis.
    SaveOnAnotherDevice<200>(cloud);
    robot::ReachMainScreen(phone);
    phone.Ask(robot::SetPoints<700>);
    SignInAndSync(phone, 2);
    phone.Ask(BeginSignOut);
}

TEST(Account, WhoSignsInFindsHisOwnProgressHoweverMuchSomebodyElseHasLeft) {
    const SharedCloud cloud;
    Robot phone(cloud.Device());
    LeaveProgressOfLuis(phone, cloud);
    // The phone still shows the 700 points of Luis. They are safe in his cloud and do not count
    // against Anna's 200.
    const std::string anna = SignInAndSync(phone, 1);
    EXPECT_EQ(PointsOn(phone), 200);
    EXPECT_FALSE(phone.Shows("main_screen/continue")) << "somebody else has begun that puzzle";
    robot::Survivor(phone).Win();
    EXPECT_EQ(PointsIn(cloud.SaveOf(anna)), 300);
    EXPECT_FALSE(*cloud.SaveOf(anna).TryRead<bool>("!ForceLoad"));
    phone.ExpectComplaint("The cloud cannot be reached");
    phone.Do("offline");
    // This win brings 300 to 400 but cannot be uploaded at once. It must reach the cloud before
    // the sign-out is over, or it would be lost to her.
    robot::Survivor(phone).Win();
    phone.Do("online; wait 12");
    phone.Do(OpenSettings);
    phone.Do("tap settings_screen/sign_in; tap sign_out_dialog/sign_out; gone sign_out_dialog");
    EXPECT_EQ(PointsIn(cloud.SaveOf(anna)), 400) << "won without a network";
    SignInAndSync(phone, 2);
    EXPECT_EQ(PointsOn(phone), 700);
}

TEST(Account, OnlyWhatLiesInNoCloudCountsAgainstTheSaveOfWhoSignsIn) {
    const SharedCloud cloud;
    Robot phone(cloud.Device());
    LeaveProgressOfLuis(phone, cloud);
    // Makes 800 on the phone, of which 700 lie in the cloud of Luis. The 100 left are fewer than
    // Anna's 200, so her save wins.
    robot::Survivor(phone).Win();
    const std::string anna = SignInAndSync(phone, 1);
    EXPECT_EQ(PointsOn(phone), 200) << "her save is worth more than that win";
    EXPECT_EQ(PointsIn(cloud.SaveOf(anna)), 200);

    phone.Ask(BeginSignOut);
    // Lets the sign-out finish, so that the points set next belong to nobody.
    phone.Wait(0.1);
    // Anna's cloud holds 200 of them, so 701 are new, just one more than the 700 in the save of
    // Luis. With 900 the two would be level.
    phone.Ask(robot::SetPoints<901>);
    SignInAndSync(phone, 2);
    EXPECT_EQ(PointsOn(phone), 901) << "701 of them are new, and his save has 700";

    phone.ExpectComplaint("The cloud cannot be reached");
    phone.Do("kill; offline; until main_screen; wait 1");
    // Raises 901 to 1001 in a run that has not yet heard from the cloud, so the game cannot know
    // how much of it is stored there. The same player must get the whole back.
    robot::Survivor(phone).Win();
    phone.Ask(BeginSignOut);
    phone.Do("wait 1; online; wait 12");
    SignInAndSync(phone, 2);
    EXPECT_EQ(PointsOn(phone), 1001) << "his cloud had not answered before that win";

    // Set while Luis is signed in, unlike the 901 above. What he has not uploaded is his own and
    // must not go to Anna, although it is more than her 200.
    phone.Ask(robot::SetPoints<2000>);
    phone.Ask(BeginSignOut);
    SignInAndSync(phone, 1);
    EXPECT_EQ(PointsOn(phone), 200) << "she has won none of what he could not upload";
}

std::string FaceOn(Robot& robot) {
    return robot.Ask([](app::Game& game) { return game.Services().Resolve<IProfile>().AvatarID(); });
}

TEST(Account, ANewFaceReachesTheOtherDeviceAlthoughThatHasMorePoints) {
    TwoDevices player;
    auto& [cloud, tablet, phone] = player;
    phone.Ask(robot::OpenDialog<"ProfileDialog">);
    // The new face is saved on the device with fewer points. The wait before the blur leaves time
    // for the upload.
    phone.Do("wait 0.5; tap profile_dialog/owl; tap profile_dialog/save; gone profile_dialog; wait 1; blur");

    tablet.Ask(robot::SetPoints<500>);
    // Here the tablet has more points and keeps them, but must take the face all the same: it is
    // not decided by the points.
    tablet.Do("blur; step 70 1; focus; wait 1");
    EXPECT_EQ(FaceOn(tablet), "owl");
    // Now the phone takes in the progress of the tablet, which must not bring the former face
    // back.
    phone.Do("step 70 1; focus; wait 1");
    EXPECT_EQ(FaceOn(phone), "owl");
}

TEST(Account, ACloudThatTakesTwelveSecondsHoldsTheStartUpForTenAndChangesNothing) {
    const SharedCloud cloud;
    Robot robot(cloud.Device());
    robot::ReachMainScreen(robot);
    const std::string anna = SignInAndSync(robot);
    // Changed behind the back of the device, so these points can be seen there only if the save is
    // really read.
    cloud.StoreSave(anna, cloud.SaveOf(anna).WriteNested("Progression", "Points", 50'000));
    robot.Options().answers = R"({"firestore.get": {"default": {"delay": 12}}})";
    // A hundred steps of a tenth are 10 seconds, at the end of which the start still waits and
    // shows no screen.
    robot.Do("restart; step 100 0.1");
    EXPECT_EQ(robot.Ask(robot::CurrentScreen), "");
    // The further 3 seconds go past the twelfth, when the answer arrives. Coming late, it must
    // leave the running game at 0 points.
    robot.Do("until main_screen 5; step 30 0.1");
    EXPECT_THAT(robot.Ask(PointsAndHints), testing::StartsWith("0 "));
    robot::Survivor(robot).Win();
    // A save that the game has not taken in must not be overwritten by its smaller progress, even
    // after a win.
    EXPECT_EQ(PointsIn(cloud.SaveOf(anna)), 50'000);
}

TEST(Account, EveryFailedSignInIsToldAndLeavesTheDialogUsable) {
    Robot robot;
    robot.ExpectComplaint("Google login got error");
    robot::ReachMainScreen(robot);
    robot.Do(OpenSettings);
    robot.Tap("settings_screen/sign_in");
    // The dialog is not opened again between the rounds, so each failure must leave it ready for
    // the next try. Waiting for the toast to go keeps the second round from reading the text of
    // the first.
    for (const char* button : {"Cancel", "Fail"}) {
        robot.Tap("sign_in_dialog/google");
        robot.Tap(button);
        robot.Until("text_toast");
        EXPECT_THAT(robot.Text("text_toast"), testing::StartsWith("Could not sign in with"));
        robot.Do("gone text_toast");
    }
    // The 12 seconds give the game time to notice that the network has gone or come back.
    robot.Do("offline; wait 12; tap sign_in_dialog/google; until 'You seem to be offline.'; online; wait 12");
    robot.Do("tap sign_in_dialog/facebook; tap 'Mei Tanaka'; gone sign_in_dialog; until 'Signed in'");

    // Whoever chooses to stay must remain signed in; only the second visit to the dialog signs him
    // out.
    robot.Do("tap settings_screen/sign_in; tap sign_out_dialog/stay; gone sign_out_dialog");
    EXPECT_NE(robot.Ask(UserIdOf), "");
    robot.Do("wait 8; tap settings_screen/sign_in; tap sign_out_dialog/sign_out; until text_toast; wait 0.5");
    EXPECT_THAT(robot.Text("text_toast"), testing::HasSubstr("Facebook"));
    EXPECT_EQ(robot.Ask(UserIdOf), "");
}

TEST(Account, ProgressThatLoadsWhileThePlayerIsAwayIsRestored) {
    const SharedCloud cloud;
    SaveOnAnotherDevice<500>(cloud);
    Robot here(cloud.Device());
    robot::ReachMainScreen(here);
    here.Ask([](app::Game& game) { PrepareAll(game, R"({"firestore.get": {"default": {"delay": 3}}})"); });
    here.Do("tap main_screen/save_progress; tap sign_in_dialog/google; tap 'Anna Berg'; wait 1");
    // The save takes 3 seconds to arrive and the game is hidden after 1, so it loads in the
    // background.
    here.Do("hide; wait 40; show; gone sign_in_dialog; wait 0.5");
    EXPECT_THAT(here.Ask(PointsAndHints), testing::StartsWith("500 "));
}

TEST(Account, ASignInThatSucceedsAfterItsDialogHasLeftStillSavesTheProgress) {
    const SharedCloud cloud;
    Robot robot(cloud.Device());
    robot::ReachMainScreen(robot);
    robot.Do(R"(answer firebase.signIn '{"delay": 25}')");
    // About 21 seconds pass before an account is chosen. They must not count towards the limit for
    // the answer of the server.
    robot.Do("tap main_screen/save_progress; tap sign_in_dialog/google; wait 1; hide; wait 9; show; wait 11");
    EXPECT_FALSE(robot.Shows("You seem to be offline.")) << "the player may take his time to choose";
    // Nine seconds after the choice the dialog must still be busy. It gives up later, but well
    // before the 25 seconds that the answer takes.
    robot.Do("tap 'Anna Berg'; wait 9");
    EXPECT_FALSE(robot.Shows("You seem to be offline."));
    EXPECT_TRUE(robot.Shows("busy"));
    robot.Do("until 'You seem to be offline.'; tap sign_in_dialog/close; gone sign_in_dialog");

    robot::Survivor(robot).ComeToBoard();
    // Long enough for the late answer, which signs the player in although the dialog is closed.
    robot.Wait(20);
    const std::string anna = robot.Ask(UserIdOf);
    // Reading the points also proves that the save exists, as PointsIn needs one.
    EXPECT_EQ(PointsIn(cloud.SaveOf(anna)), 0);
    robot::Survivor(robot).Win();
    EXPECT_GT(PointsIn(cloud.SaveOf(anna)), 0);
}

TEST(Account, OfTwoSignInsTheOneThatWasBegunLastCounts) {
    Robot robot;
    robot::ReachMainScreen(robot);
    robot.Do(R"(answer firebase.signIn '{"delay": 25}')");
    // After 11 seconds the first sign-in has been given up, though its answer is still to come.
    robot.Do("tap main_screen/save_progress; tap sign_in_dialog/google; tap 'Anna Berg'; wait 11");
    robot.Do("tap sign_in_dialog/google; tap 'Luis Romero'; gone sign_in_dialog; wait 1");
    const std::string luis = robot.Ask(UserIdOf);
    // Brings the time since the first choice to more than 30 seconds, past the 25 after which
    // Anna's answer arrives.
    robot.Wait(20);
    EXPECT_THAT(robot.Ask(UserIdOf), testing::AnyOf(luis, "")) << "not the account that he has given up";
}

TEST(Account, AProviderThatFailsDoesNotKeepThePlayerSignedIn) {
    Robot robot;
    robot.ExpectComplaint("the service is busy");
    robot::ReachMainScreen(robot);
    SignInAndSync(robot, 1);
    robot.Ask([](app::Game& game) {
        game.Services().Resolve<sdk::Simulation>().PrepareNext(
            "google.signOut", engine::Json::Object{{"error", 8}, {"message", "the service is busy"}});
    });
    robot.Do(OpenSettings);
    // The restart shows that the sign-out was stored and did not just hold for the run in which
    // the provider failed.
    robot.Do("wait 8; tap settings_screen/sign_in; tap sign_out_dialog/sign_out; until text_toast; restart");
    AwaitFirstScreen(robot);
    EXPECT_EQ(robot.Ask(UserIdOf), "");
}

TEST(Account, TheFirstSignInIsToldByItsAchievementAndLaterOnesByAToast) {
    Robot robot(
        {.remote =
             R"({"features_activation_settings": {"battle": 9999, "achievements": 0, "daily": 99, "daily_streak": 99, "events": 99},
                              "all_notes_settings": {}})"});
    robot::ReachMainScreen(robot);
    robot.Tap("main_screen/save_progress");
    robot.Do(SignInAsAnna);
    robot.Until("Safe and sound");
    // Looks once a second for eight seconds, since a toast goes away by itself and one look could
    // miss it.
    for (int second = 0; second < 8; ++second, robot.Wait(1)) EXPECT_FALSE(robot.Shows("text_toast"));

    robot.Ask(BeginSignOut);
    robot.Tap("main_screen/save_progress");
    robot.Do(SignInAsAnna);
    EXPECT_THAT(robot.Text("text_toast"), testing::StartsWith("Signed in with"));
    EXPECT_FALSE(robot.Shows("Safe and sound"));
}

TEST(Account, ASecondAccountWhoseSaveWasNotReadKeepsIt) {
    const SharedCloud cloud;
    Robot robot(cloud.Device());
    robot::LevelPlayer(robot).BeginFirstLevel();
    const std::string luis = SignInAndSync(robot, 2);
    // Anna signs in between, so that the phone last belonged to somebody else and the save of Luis
    // has to be read anew.
    robot.Ask(BeginSignOut);
    SignInAndSync(robot, 1);
    robot.Ask(BeginSignOut);
    const data::Snapshot before = cloud.SaveOf(luis);

    robot.ExpectComplaint("The cloud refused the request");
    // All reads fail, since the friends ask for their document before the save is read.
    robot.Ask([](app::Game& game) { PrepareAll(game, R"({"firestore.get": {"default": {"error": 14}}})"); });
    // The sign-in itself succeeds although the save cannot be read.
    EXPECT_EQ(SignInAndSync(robot, 2), luis);
    robot::WinLevel(robot);
    robot.Until("final_screen");
    // The game does not know what the save contains, so the win must not be written over it.
    EXPECT_EQ(cloud.SaveOf(luis).Data, before.Data);
}

TEST(Account, TheThirteenthWinSuggestsSigningInAndThenEveryTwentieth) {
    const SharedCloud cloud;
    SaveOnAnotherDevice<9000>(cloud);
    Robot robot(cloud.Device(
        {.remote = races::ClimbOf(races::StageOf(4), R"(, "offers_settings": {"enabled": false})")}));
    // Sets the number of finished levels and asks whether the dialog is due. The answer travels as
    // text, where true becomes "1".
    const auto isDue = [&](void (*setLevels)(app::Game&)) {
        robot.Ask(setLevels);
        return robot.Ask([](app::Game& game) {
            return std::to_string(game.Services().Resolve<AuthenticationDialogPrompt>().ShouldPrompt());
        }) == "1";
    };
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot.Do(races::ToMonday);
    robot.Ask(races::OpenEvents);
    // Clears what earlier steps may have noted, so that the count begins with the win below.
    robot.Ask([](app::Game& game) { Stored<AuthenticationStorage>(game).LastPrompt.DeleteValue(); });
    EXPECT_FALSE(isDue(SetFinishedLevels<12>));
    // Turns 12 into 13, and the dialog follows the result. The next one is due 20 levels later:
    // not at 32, but at 33.
    robot::WinLevel(robot);
    robot.Do("until final_screen; until sign_in_dialog; tap sign_in_dialog/close; gone sign_in_dialog");
    EXPECT_FALSE(isDue(SetFinishedLevels<32>));
    EXPECT_TRUE(isDue(SetFinishedLevels<33>));

    // Better progress arrives while the player is with his friends. The result to which he returns leads to a
    // race that is gone, and yet he gets on.
    robot.Do("open SocialScreen; wait 1");
    SignInAndSync(robot);
    // The same 33 levels that were due a moment ago are not once he is signed in.
    EXPECT_FALSE(isDue(SetFinishedLevels<33>));
    robot.Do("key escape; tap final_screen/on; until main_screen");
    EXPECT_THAT(robot.Ask(PointsAndHints), testing::StartsWith("9000 "));
}

TEST(Account, FacebookIsOfferedOnlyWhereItCanBeReached) {
    struct Somewhere final : data::IProviderUserGeoLocation {
        const data::ModelUserGeoLocation& UserGeoLocation() const override { return place; }
        engine::Task<data::ModelUserGeoLocation> LoadUserLocationRemote() override { co_return place; }
        data::ModelUserGeoLocation place;
    } location;
    core::ProjectStage stage;
    const LoginProvidersManager providers(stage.services.ResolveAll<signin::ILoginProvider>(), location,
                                          stage.Get<LoginProvidersConfig>(),
                                          stage.Get<engine::Preferences>());
    for (const auto& [country, isOffered] : {std::pair("DE", true), {"RU", false}, {"", false}}) {
        // Changed after the manager was made, so it has to ask for the location at each call. An
        // empty country counts as one where Facebook cannot be reached.
        location.place.CountryCode = country;
        EXPECT_EQ(providers.IsAvailable(signin::ProviderClass::FacebookLoginProvider), isOffered) << country;
        EXPECT_TRUE(providers.IsAvailable(signin::ProviderClass::GoogleLoginProvider));
        EXPECT_FALSE(providers.IsAvailable(signin::ProviderClass::AppleLoginProvider));
    }
}

TEST(AccountDeletion, RemovesAllHereAndInTheCloudThoughAnUploadIsUnderWay) {
    const SharedCloud cloud;
    const TempFolder folder;
    Robot robot(cloud.Device({.folder = folder.Path()}));
    robot::ReachMainScreen(robot);
    robot.Ask(robot::SetPoints<500>);
    const std::string path = "users/" + SignInAndSync(robot);
    cloud.Store({path + "/year_recaps/2024"});
    // Belongs to another user and must outlive the deletion, while the document below the player's
    // own must go with him.
    cloud.Store({"users/somebody"});
    // Stands for a file that the game itself did not write in this run; the data folder must lose
    // it as well.
    engine::WriteFile(folder / "data/picture", "");
    robot.Do(OpenSettings);
    // The upload needs 5 seconds and is still on its way when the deletion begins. If it took
    // effect afterwards, it would bring the save back.
    robot.Do(R"(answer firestore.commit '{"delay": 5}')");
    robot.Ask(BeginUpload);

    robot.Do(ConfirmDeletion);
    // Waits until the delayed upload is over. Escape must not close the dialog, since the only way
    // on is to quit.
    robot.Do("until deleted_dialog; wait 6; key escape; wait 1");
    EXPECT_TRUE(robot.Shows("deleted_dialog"));
    // The button ends the game, which the robot reports as an exception.
    EXPECT_THAT([&] { robot.Do("tap deleted_dialog/quit; wait 1"); },
                testing::ThrowsMessage<std::exception>(testing::HasSubstr("the game has ended itself")));
    // The robot has to let go of the ended game before the folder is looked at and the next start
    // is made.
    robot.Quit();
    EXPECT_FALSE(cloud.Document(path) || cloud.Document(path + "/year_recaps/2024"));
    EXPECT_TRUE(cloud.Document("users/somebody"));
    EXPECT_THAT(engine::ListFiles(folder / "data"), ElementsAre(".made-by-the-game"));
    EXPECT_THAT(engine::ListFolders(folder / "data"), ElementsAre());

    // The game starts from an empty folder, so the robot must expect the terms again.
    robot.Options().isNew = true;
    robot.Do("start; tap terms/agree; until skill_check");
    EXPECT_THAT(robot.Ask(PointsAndHints), testing::StartsWith("0 "));
    EXPECT_EQ(robot.Ask(UserIdOf), "");
}

TEST(AccountDeletion, EndsWellThoughThePlayerIsAwayAndTheProviderFails) {
    const SharedCloud cloud;
    const TempFolder folder;
    Robot robot(cloud.Device({.folder = folder.Path()}));
    robot.ExpectComplaint("the service is busy");
    robot::ReachMainScreen(robot);
    const std::string path = "users/" + SignInAndSync(robot);
    robot.Do(OpenSettings);
    robot.Do(R"(answer google.signOut '{"error": 8, "message": "the service is busy"}')");
    // The server answers after 40 seconds, within the 60 for which the game is hidden. Neither
    // that nor the failing provider may keep the deletion from being completed.
    robot.Do(R"(answer functions.call '{"delay": 40}')");
    robot.Do(ConfirmDeletion);
    robot.Do("wait 1; hide; wait 60; show; until deleted_dialog");
    robot.Quit();

    robot.Options().isNew = true;
    robot.Do("start; tap terms/agree; until skill_check; wait 1");
    EXPECT_EQ(robot.Ask(UserIdOf), "");
    EXPECT_FALSE(cloud.Document(path));
}

TEST(AccountDeletion, WithoutAnAnswerNothingIsUploadedUntilItIsKnownWhatTheServerHasDone) {
    const SharedCloud cloud;
    Robot robot(cloud.Device());
    robot.ExpectComplaint("the account is not deleted");
    robot::ReachMainScreen(robot);
    // Asks for the deletion, waits until the game gives up on the answer and then earns points.
    // The upload begun afterwards must not change the cloud, as the server may yet delete the
    // account. Returns the user's id.
    const auto deleteInVain = [&](const char* answer) {
        std::string anna = SignInAndSync(robot);
        const std::int64_t before = PointsIn(cloud.SaveOf(anna));
        robot.Do(OpenSettings);
        robot.Do(std::string("answer functions.call ") + answer);
        robot.Do(ConfirmDeletion);
        robot.Do("wait 68; until 'You seem to be offline.'; gone delete_dialog");
        robot.Ask(Earn100Points);
        robot.Ask(BeginUpload);
        robot.Wait(0.5);
        EXPECT_EQ(PointsIn(cloud.SaveOf(anna)), before);
        return anna;
    };
    const std::string anna = deleteInVain(R"('{"delay": 100}')");
    // Carries the time past the 100 seconds of the delayed answer, which then counts although the
    // dialog has gone.
    robot.Wait(30);
    EXPECT_EQ(robot.Ask(UserIdOf), "") << "the late answer says that the account is gone";
    EXPECT_FALSE(cloud.Document("users/" + anna));

    // After a restart the cloud itself tells what has happened.
    robot.Do("restart; until main_screen");
    // The 100 points earned in the first round are uploaded with the new sign-in, so the cloud
    // starts at 100 here and the next 100 are held back.
    deleteInVain("never");
    robot.Do("kill; until main_screen; wait 60");
    EXPECT_EQ(PointsIn(cloud.SaveOf(anna)), 100) << "the server may still be at work";
    // With no answer at all the game waits between 60 and 75 seconds after the restart. The save
    // still exists then, so uploads begin again and the cloud comes to 200.
    robot.Wait(15);
    EXPECT_EQ(PointsIn(cloud.SaveOf(anna)), 200);

    deleteInVain("never");
    // Does in the place of the server what it would have done without answering. The next start
    // must find the save missing and sign out, and not upload it anew.
    sdk::CloudFile file(cloud.File(), sdk::CloudFile::Access::Write);
    file.DeleteTree("users/" + anna);
    file.Commit();
    robot.Do("kill; until main_screen; wait 1");
    EXPECT_EQ(robot.Ask(UserIdOf), "");
    EXPECT_FALSE(cloud.Document("users/" + anna));
}

TEST(AccountDeletion, NeedsTheWordAConnectionAndTheServersConsent) {
    const SharedCloud cloud;
    Robot robot(cloud.Device());
    robot::ReachMainScreen(robot);
    robot.Ask(robot::SetPoints<500>);
    const std::string anna = SignInAndSync(robot);
    robot.Do(OpenSettings);
    robot.Do("offline; wait 12; tap delete_account; until 'You seem to be offline.'; online; wait 12");
    EXPECT_FALSE(robot.Shows("delete_dialog"));

    // The word followed by a blank is not the word, so the dialog must still be there for the tap
    // on cancel.
    robot.Do(
        "tap delete_account; tap delete_dialog/word; type DELETE; type ' '; tap delete_dialog/delete; wait "
        "1");
    robot.Do("tap delete_dialog/cancel; gone delete_dialog");

    robot.ExpectComplaint("deleteUserData");
    robot.ExpectComplaint("the account is not deleted");
    // A refusal, unlike silence, tells for certain that nothing was deleted. The player therefore
    // stays signed in and uploads are not held back.
    robot.Do(R"(answer functions.call '{"error": 13}')");
    robot.Do(ConfirmDeletion);
    robot.Do("until 'You seem to be offline.'; gone delete_dialog");
    EXPECT_EQ(robot.Ask(UserIdOf), anna);
    robot.Ask(robot::SetPoints<600>);
    robot.Ask(BeginUpload);
    robot.Wait(0.5);
    EXPECT_EQ(PointsIn(cloud.SaveOf(anna)), 600) << "uploads go on";
}

}  // namespace
}  // namespace social

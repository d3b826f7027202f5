/*
 * Plays the game through a robot to check how friends are found, invited, overtaken and removed,
 * and what happens when the cloud refuses, is silent or cannot be reached. The cloud is a file
 * that tests change and read while the game runs, so a test can act for other players. Scripts
 * drive the screens, and small functions passed to Ask run inside the game and read its storage,
 * its service calls and its reports. SignInAlone sets the user id from which SetFriends and ListOf
 * build their paths, so it has to come before them.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/async/Combine.h"
#include "engine/base/Text.h"
#include "features/battle/BattleSteps.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "robot/Survivor.h"
#include "robot/walks/Steps.h"
#include "sdk/simulation/Simulation.h"
#include "social/account/IAuthenticationManager.h"
#include "social/cloud/SharedCloud.h"
#include "social/friends/FriendsSteps.h"
#include "social/friends/ISocialManager.h"
#include "social/friends/SocialIDGenerator.h"
#include "social/friends/SocialStorage.h"
#include "social/friends/screen/DeleteFriendDialog.h"
#include "social/profile/IProfile.h"

namespace social {
namespace {

using robot::Robot;
using sdk::CloudValue;
using testing::HasSubstr;

constexpr const char* ToFriends = "tap bottom_panel/friends; gone main_screen; wait 0.5";

// Read from the storage and not from the screen. Empty while the account has no code yet.
std::string OwnCode(app::Game& game) {
    return robot::Stored<SocialStorage>(game).ID;
}

// A semicolon stands before each code, as in ";01AAAAAB". Empty when no invitation is waiting.
std::string PendingCodes(app::Game& game) {
    return robot::Stored<SocialStorage>(game).PendingFriends;
}

std::vector<engine::Json> ServiceCalls(app::Game& game, const char* name) {
    return game.Services().Resolve<sdk::Simulation>().CallsOf(name);
}

// Counts the queries of the running game; after a kill it begins at 0 again. Tests compare it with
// an earlier count from the same run.
std::string QueryCount(app::Game& game) {
    return std::to_string(ServiceCalls(game, "firestore.query").size());
}

// Joins the parameters of the matching reports in the order of the calls, so a test can also check
// that one event came before another. Calls without parameters add nothing.
std::string SocialReports(app::Game& game) {
    std::string all;
    for (const auto& call : ServiceCalls(game, "appMetrica.reportEvent")) {
        const std::string text = call.Has("parameters") ? call.Find("parameters")->ToText() : "";
        if (text.contains(R"("social":)") || text.contains("friend_ahead")) all += text;
    }
    return all;
}

// Returns what the achievement for friends counts and has reached.
std::string FriendsCounted(app::Game& game) {
    using namespace achievements;
    // The progress follows the list down as well as up, while the stage stays: one friend won and
    // lost gives "0 friends, stage 1".
    const auto achievement = game.Services().Resolve<IAchievementsManager>().GetAchievement("social");
    return fmt::format("{} friends, stage {}",
                       achievement->GetComponent<ProgressAchievementState>()->CurrentProgress,
                       achievement->GetComponent<StagedAchievementState>()->CurrentStage);
}

// The flag is a template argument because Ask hands its function nothing but the game.
template <bool IsAllowed>
void AllowUploads(app::Game& game) {
    game.Services().Resolve<IRemoteStorage>().AllowUploads(IsAllowed);
}

// The robot is declared after the cloud whose file it opens, so it is built later and destroyed
// earlier.
class FriendsPlay : public testing::Test {
protected:
    // The second account begins without friends.
    void SignInAlone() {
        ReachHub(robot);
        userId = SignInAndSync(robot, 2);
    }

    // Puts a player with this number into the cloud and returns his code.
    std::string AddPlayer(int number, const CloudValue& name, const CloudValue& points) const {
        // Starting at 5000 keeps these codes away from the low numbers the counter gives to new
        // players. Number 1 becomes 5001, thus 01AAAHKJ. The same number used again replaces the
        // player's document, which is how a friend gains points.
        const std::string code = SocialIDGenerator::GeneratePlayerID(5000 + number);
        const CloudValue::Map progress{{"SocialID", code},
                                       {"Profile", CloudValue::Map{{"Name", name}}},
                                       {"Progression", CloudValue::Map{{"Points", points}}}};
        cloud.Store({"users/p" + std::to_string(number), {{"Data", progress}}});
        return code;
    }

    // The half second lets the running game hear of the change before the test goes on.
    void SetFriends(const char* list, CloudValue::List codes) {
        cloud.Store({"users/" + userId + "/social/friends", {{list, std::move(codes)}}});
        robot.Wait(0.5);
    }

    // Looks into the cloud, not into the game, so it shows the lists of other players as well. A
    // missing document or list gives an empty text. The entries must all be texts.
    std::string ListOf(const std::string& user, const char* list = "Accepted") const {
        const auto document = cloud.Document("users/" + user + "/social/friends");
        const CloudValue* field = document ? document->fields.Find(list) : nullptr;
        std::vector<std::string> codes;
        for (const auto& code : field ? *field->As<CloudValue::List>() : CloudValue::List())
            codes.push_back(*code.As<std::string>());
        return engine::Join(codes, " ");
    }

    SharedCloud cloud;
    Robot robot{cloud.Device()};
    std::string userId;
};

TEST_F(FriendsPlay, TheFirstAccountFindsFourFriendsAndAnotherAccountNothingOfThem) {
    ReachHub(robot);
    robot.Ask(robot::SetPoints<2340>);  // as many as Sora
    EXPECT_TRUE(robot.Shows("friends_new"));
    robot.Do(ToFriends);
    robot.Do(R"(answer google.signIn '{"account": 1}'; tap social_screen/google; until Ivan)");
    // With equal points the player stands above his friend, here above Sora.
    EXPECT_EQ(robot.Ask(ShownFriends), "Jonas Elif me Sora Ivan");
    EXPECT_EQ(robot.Ask(FriendsCounted), "4 friends, stage 2");

    // The wait ends while the refresh is still trying, so the loading sign must be visible
    // although there is no network.
    robot.Do("offline; until no_network; tap no_network/refresh; wait 0.9");
    EXPECT_TRUE(robot.Shows("social_screen/loading"));
    robot.Do("gone social_screen/loading; online; until Ivan; tap invite; wait 1");
    EXPECT_EQ(robot.Ask(OwnCode), "01QVREDP");
    EXPECT_THAT(robot.Ask(SocialReports),
                testing::AllOf(HasSubstr("no_login"), HasSubstr("save_progress"), HasSubstr("common"),
                               HasSubstr("no_internet"), HasSubstr("send_link")));

    robot.ExpectComplaint("The cloud cannot be reached");
    // The game starts without a network here, so the four friends counted below come from what the
    // device has kept.
    robot.Do("kill; offline; until main_screen; wait 1; online; wait 1");
    EXPECT_EQ(robot.Ask(FriendsCounted), "4 friends, stage 2");
    robot.Do(ToFriends);

    // The second account has neither friends nor a code, and nothing of the first may show
    // through. Its code, number 1 of the counter, is there after the restart.
    SignInAndSync(robot, 2);
    robot.Until("no_friends");
    EXPECT_EQ(robot.Ask(ShownFriends), "");
    EXPECT_EQ(robot.Ask(OwnCode), "");
    robot.Do("restart; until main_screen");
    EXPECT_EQ(robot.Ask(OwnCode), "01AAAAAB");
    EXPECT_FALSE(robot.Shows("friends_new"));
}

// Two robots on one cloud play the two sides. The second gets the link before it has signed in, is
// killed, and must still hold the code afterwards.
TEST_F(FriendsPlay, AnInvitationWaitsForTheSignInJoinsBothListsAndEitherEndsIt) {
    SignInAlone();
    robot.Ask([](app::Game& game) {
        game.Services().Resolve<IProfile>().SetName("Luis");
        robot::SetPoints<100>(game);
    });
    robot.Do(ToFriends);
    robot.Do("tap invite; wait 1");
    const std::string message = robot.Ask(
        [](app::Game& game) { return ServiceCalls(game, "system.share").at(0).Get<std::string>("text"); });
    if (robot.Shows("service_panel")) robot.Tap("service_panel/OK");

    Robot other(cloud.Device());
    ReachHub(other);
    // The link is the last word of the shared message, so it begins after the last space.
    other.Do("link " + message.substr(message.rfind(' ') + 1) +
             "; until social_screen/sign_in; kill; until main_screen");
    EXPECT_EQ(other.Ask(PendingCodes), ";01AAAAAB");
    other.Do(ToFriends);
    other.Do(R"(answer google.signIn '{"account": 3}'; tap social_screen/google; until Luis)");
    EXPECT_EQ(other.Ask(ShownFriends), "Luis me");
    EXPECT_EQ(other.Ask(PendingCodes), "");
    // The one who invited does nothing here. The new friend reaches him through the cloud.
    robot.Do("until achievement_toast; until social_screen/friend");
    EXPECT_THAT(robot.Ask(ShownFriends), testing::StartsWith("me Player_"));

    const std::string remove = "tap remove_friend; tap delete_friend_dialog/remove; wait 1; ";
    other.ExpectComplaint("The cloud cannot be reached");
    other.Do("tap Luis; gone social_screen; scroll profile_screen -20; offline; " + remove + "online");
    EXPECT_TRUE(other.Shows("You seem to be offline."));
    // The first removal works. The second is made offline, and as there is no friend left to
    // remove, it must not complain about the network.
    other.Do("gone 'You seem to be offline.'; " + remove + "offline; " + remove + "online");
    EXPECT_FALSE(other.Shows("You seem to be offline.")) << "the friend is gone already";
    other.Do("tap profile_screen/back; until no_friends");
    robot.Do("until no_friends; wait 1");
    EXPECT_EQ(robot.Ask(FriendsCounted), "0 friends, stage 1");
    EXPECT_THAT(other.Ask(SocialReports), HasSubstr("open_other_profile"));
    // The pattern also demands the order: the friend is reported as won before he is reported as
    // lost.
    EXPECT_THAT(robot.Ask(SocialReports), testing::ContainsRegex("new_friend.*delete_friend"));
}

// Refuses the steps of an invitation one after the other. After each refusal the code must still
// be pending and the player's list empty, so that a later attempt can begin again without a
// half-made friendship.
TEST_F(FriendsPlay, AnInvitationOutlastsEveryFailureOfTheCloudAndWritesNothingMeanwhile) {
    SignInAlone();
    robot.ExpectComplaint("The cloud refused");
    const std::string refuse = R"( '{"error": 14}'; )";
    // The player gets no code of his own. The start of the profile asks for one, too.
    robot.Do("answer firestore.transaction" + refuse + "link " + InvitationOf(MiraCode) + "; wait 1");
    EXPECT_EQ(robot.Ask(PendingCodes), ";" + MiraCode);
    EXPECT_EQ(ListOf("sample-6"), "");

    const auto addPending = [](app::Game& game) {
        game.Start(game.Services().Resolve<ISocialManager>().AddPendingFriends());
    };
    // The first refusal is that of the player's new code.
    for (const std::string call : {"firestore.commit", "firestore.query", "firestore.commit"}) {
        robot.Do("answer " + call + refuse + "wait 0");
        robot.Ask(addPending);
        robot.Wait(1);
        EXPECT_THAT(robot.Ask(PendingCodes), HasSubstr(MiraCode)) << call;
        EXPECT_EQ(ListOf(userId), "") << call;
    }
    // Nobody calls AddPendingFriends this time: the start of the game takes up the waiting code by
    // itself.
    robot.Do("kill; until main_screen; wait 1");
    EXPECT_EQ(robot.Ask(PendingCodes), "");
    EXPECT_EQ(ListOf(userId), MiraCode);
    EXPECT_EQ(ListOf("sample-6"), robot.Ask(OwnCode));
    EXPECT_EQ(robot.Ask(OwnCode), "01AAAAAB") << "the one that was refused, since it may still have arrived";
    EXPECT_TRUE(cloud.Document("users/" + userId + "/social/id"));

    // The player's own code, one that belongs to nobody, and two codes in one. %3B is an escaped
    // semicolon, the separator of the pending codes, so the last would slip in two friends if it
    // were not checked as a whole. None may change the list or stay pending.
    for (const std::string& code :
         {robot.Ask(OwnCode), std::string("99NOBODY"), KofiCode + "%3B" + JonasCode})
        robot.Do("link " + InvitationOf(code) + "; wait 1");
    EXPECT_EQ(ListOf(userId), MiraCode);
    EXPECT_EQ(robot.Ask(PendingCodes), "");
}

TEST_F(FriendsPlay, AnInvitationWaitsForAnOpenDialogAndForTheCelebrationOfAWin) {
    SignInAlone();
    robot.Do("until main_screen; tap main_screen/continue; until how_to_play_dialog");
    // Thirty steps of a tenth make three seconds, enough for the profile to open if the dialog did
    // not hold it back.
    robot.Do("link " + InvitationOf(KofiCode) + "; step 30 0.1");
    EXPECT_FALSE(robot.Shows("profile_screen"));
    robot.Do("tap how_to_play_dialog/ok; until profile_screen; wait 1; key escape");

    robot::Survivor(robot).ComeToBoard();
    robot.Do("fill; right; until final_screen; wait 0.5");
    robot.Do("link " + InvitationOf(MiraCode) + "; until profile_screen");
    robot::Survivor(robot).GoHome();
}

TEST_F(FriendsPlay, ASilentCloudHoldsWhoeverWasInvitedForTenSecondsAtMost) {
    SignInAlone();
    robot.AllowComplaint("The cloud does not answer");
    // Options take effect with the restart below. Every query of that run stays without an answer,
    // and the link is there from the beginning.
    robot.Options().answers = R"({"firestore.query": {"default": "never"}})";
    robot.Options().link = InvitationOf(KofiCode);
    robot.Do("restart; until input_veil 20; wait 11; until main_screen");
    // After 9 seconds the game must still be busy, and the message has to come within 2 more,
    // which puts the limit of ten seconds between the two checks.
    robot.Do("link " + InvitationOf(MiraCode) + "; wait 9");
    EXPECT_TRUE(robot.Shows("busy"));
    // The minute in the menu makes sure that the invitation given up does not open a profile later
    // on.
    robot.Do("until 'You seem to be offline.' 2; tap new_game; until Easy; wait 60");
    EXPECT_FALSE(robot.Shows("profile_screen"));
}

TEST_F(FriendsPlay, WhoInvitesOrIsInvitedInVainIsToldSo) {
    SignInAlone();
    robot.Do(ToFriends);
    robot.Do("answer appsFlyer.generateInviteLink never; tap invite; wait 1");
    EXPECT_TRUE(robot.Shows("sharing"));
    robot.Do("until 'You seem to be offline.' 20");
    EXPECT_FALSE(robot.Shows("sharing"));

    // Begins by waiting until the message of the failure before is gone. Otherwise the last step
    // would find that old message and pass at once.
    const std::string follow = "gone 'You seem to be offline.'; wait 0.5; link " + InvitationOf(KofiCode) +
                               "; until 'You seem to be offline.' 2; ";
    robot.ExpectComplaint("The cloud refused");
    robot.Do("offline; " + follow + "online");
    // Two refusals are prepared, so a second query after the first refusal cannot succeed and hide
    // the failure.
    robot.Do(R"(answer firestore.query '{"error": 14}'; answer firestore.query '{"error": 14}'; )" + follow);
}

TEST_F(FriendsPlay, ATapWithoutANetworkLeavesASlowSignInAlone) {
    ReachHub(robot);
    robot.Do(ToFriends);
    robot.Do(R"(answer google.signIn '{"account": 1}'; answer firebase.signIn '{"delay": 30}')");
    // The second tap comes after 11 + 12 = 23 seconds, while the slow sign-in needs 30. It must
    // neither end nor replace that sign-in, whose friends then appear within the 20 seconds of the
    // last step.
    robot.Do("tap social_screen/google; wait 11; offline; wait 12; tap social_screen/google; online");
    robot.Do("until Ivan 20");
}

TEST_F(FriendsPlay, AnInvitationWaitsForTheEndOfABattle) {
    battle::BeginFirstWeek(robot);
    SignInAndSync(robot, 2);
    robot.Ask(battle::ForceFate<battle::BotCheatResult::AlwaysLose>);
    robot.Do(battle::ToBattleScreen);
    battle::StartBattle(robot);
    // Twelve seconds are more than the ten an invitation may hold the player, so a wait that had
    // begun during the battle would be seen.
    robot.Do("link " + InvitationOf(KofiCode) + "; wait 12");
    EXPECT_FALSE(robot.Shows("profile_screen") || robot.Shows("busy"));
    robot::WinLevel(robot);
    robot.Do("until profile_screen 30");
    // The profile opens after the win, and the win is counted nonetheless.
    EXPECT_EQ(robot.Ask(battle::Counts), "1:0 1:0");
}

// The invitation arrives while the choice of a level is open. By the time that is closed a level
// has begun, so it has to wait on until the player leaves the level.
TEST_F(FriendsPlay, AnInvitationThatHadToWaitLeavesALevelAloneThatHasBegunMeanwhile) {
    SignInAlone();
    robot.Do("tap new_game; until Easy; link " + InvitationOf(KofiCode) +
             "; wait 1; tap Easy; tap 'Start a new one'; wait 5");
    EXPECT_TRUE(robot.Shows("game_screen"));
    EXPECT_FALSE(robot.Shows("profile_screen"));
    robot::Survivor(robot).ComeToBoard();
    robot.Do("tap navigation/back; tap leave_dialog/leave; until profile_screen");
}

TEST_F(FriendsPlay, NothingIsAskedOfTheCloudInTheFrameOfTheSignOut) {
    SignInAlone();
    robot.Ask([](app::Game& game) {
        // Both calls stand in one coroutine, so the friends are asked for as soon as the sign-out
        // is done, with no frame of the test in between. A request for the account just left would
        // show up as a complaint.
        const auto signOutAndAsk = [](engine::Container& services) -> engine::Task<> {
            co_await services.Resolve<IAuthenticationManager>().SignOut();
            co_await services.Resolve<ISocialManager>().GetFriends();
        };
        game.Start(signOutAndAsk(game.Services()));
    });
    robot.Wait(1);
    EXPECT_THAT(robot.Complaints(), testing::IsEmpty());
}

// Holding uploads back must also hold back the documents of the friends feature, or an invitation
// would recreate what a deletion removes. This is checked for a player without a code and then for
// one who has it.
TEST_F(FriendsPlay, AnInvitationBringsNoDocumentBackWhileTheAccountIsDeleted) {
    SignInAlone();
    robot.Ask(AllowUploads<false>);
    robot.Do("link " + InvitationOf(MiraCode) + "; wait 1");
    EXPECT_FALSE(cloud.Document("users/" + userId + "/social/id"));

    // The deletion has failed, and a second one begins when the player has his code.
    robot.Ask(AllowUploads<true>);
    robot.Do("link " + InvitationOf(MiraCode) + "; wait 1");
    robot.Ask(AllowUploads<false>);
    robot.Do("link " + InvitationOf(KofiCode) + "; wait 1");
    EXPECT_EQ(ListOf(userId), MiraCode);
    // The code is kept, so the invitation can be taken up later.
    EXPECT_THAT(robot.Ask(PendingCodes), HasSubstr(KofiCode));
}

TEST_F(FriendsPlay, AFriendWhoPassesThePlayerBringsOneBubbleAndSlidesUp) {
    SignInAlone();
    robot.Ask(robot::SetPoints<500>);
    SetFriends("Accepted", {AddPlayer(1, "A", 900), AddPlayer(2, "B", 400), AddPlayer(3, "C", 300)});
    robot.Do(ToFriends);
    // The visit makes this ranking the one the player has seen: C is fourth with 300. The rise to
    // 700 is measured against it.
    robot.Do("tap bottom_panel/home; gone social_screen");
    AddPlayer(3, "C", 700);
    const int queries = std::stoi(robot.Ask(QueryCount));
    robot.ExpectComplaint("The cloud refused");
    // The first return brings a query, which is refused. The second comes 2 + 280 seconds after
    // that, too early for another, so the count rises by one.
    robot.Do(
        R"(answer firestore.query '{"error": 14}'; hide; wait 300; show; wait 2; hide; wait 280; show; wait 2)");
    EXPECT_EQ(std::stoi(robot.Ask(QueryCount)), queries + 1);
    EXPECT_FALSE(robot.Shows("friends_new"));

    // With 20 more seconds the pause since the refused query is over 300, so the game asks again
    // and finds C ahead.
    robot.Do("hide; wait 20; show; until bubble");
    EXPECT_TRUE(robot.Shows("A friend has overtaken you."));
    robot.Wait(1);
    EXPECT_THAT(robot.Ask(SocialReports), HasSubstr("friend_ahead"));
    // The bubble is not repeated, but the sign at the friends stays until they are visited. No
    // query was needed for it, so it comes from what the device has stored.
    robot.Do("kill; until main_screen; wait 2");
    EXPECT_FALSE(robot.Shows("bubble"));
    EXPECT_TRUE(robot.Shows("friends_new"));
    EXPECT_EQ(robot.Ask(QueryCount), "0");

    robot.Do("tap bottom_panel/friends; until social_screen/friend; wait 0.5");
    // First the order the player last saw, then, a second later, the one with C above him.
    EXPECT_EQ(robot.Ask(ShownFriends), "A me B C");
    robot.Wait(1);
    EXPECT_EQ(robot.Ask(ShownFriends), "A C me B");
    AddPlayer(3, "C", 1000);
    // With the friends open, a minute away is enough for fresh points. C passes A but was ahead of
    // the player already, so leaving the screen brings no new sign.
    robot.Do("hide; wait 60; show; wait 1");
    EXPECT_EQ(robot.Ask(ShownFriends), "C A me B");
    robot.Do("tap bottom_panel/home; gone social_screen");
    EXPECT_FALSE(robot.Shows("friends_new"));

    // Another message comes first this time, and the next puzzle wins the place back.
    robot.Do("tap main_screen/continue; gone main_screen");
    // 600 passes the player's 500. He has 1000 when he comes home, so B is behind again and the
    // sign must vanish.
    AddPlayer(2, "B", 600);
    robot.Ask(robot::SetHardWins<3>);
    robot.Do(
        "hide; wait 300; show; tap navigation/back; tap leave_dialog/leave; until unlock_events; wait 2");
    EXPECT_TRUE(robot.Shows("friends_new"));
    robot::Survivor(robot).ComeToBoard();
    robot.Ask(robot::SetPoints<1000>);
    robot::Survivor(robot).GoHome();
    robot.Wait(2);
    EXPECT_FALSE(robot.Shows("friends_new"));
}

TEST_F(FriendsPlay, ARequestIsToldOnceAndAskingBackMakesFriends) {
    SignInAlone();
    robot.Do(ToFriends);
    robot.ExpectComplaint("The cloud cannot be reached");
    robot.Do("kill; offline; until main_screen; wait 1; online");
    // The number and the text that is no code must be skipped without harm to the real request.
    SetFriends("Received", {MiraCode, 7, "no code"});
    robot.Until("Somebody wants to be your friend.");
    EXPECT_TRUE(robot.Shows("friends_new"));
    robot.Do("wait 1; kill; until main_screen; wait 1");
    EXPECT_FALSE(robot.Shows("bubble"));

    // Mira has asked already, so asking her back makes a friendship at once. Kofi has not, so his
    // code goes to the sent list and the player's code to Kofi's received one.
    robot.Ask([](app::Game& game) {
        for (const std::string& code : {MiraCode, KofiCode})
            game.Start(engine::WithoutResult(
                game.Services().Resolve<ISocialManager>().SendFriendRequestBySocialID(code)));
    });
    robot.Wait(1);
    EXPECT_EQ(ListOf(userId), MiraCode);
    EXPECT_EQ(ListOf(userId, "Sent"), KofiCode);
    EXPECT_EQ(ListOf("sample-11", "Received"), robot.Ask(OwnCode));
}

TEST_F(FriendsPlay, ALongListComesPageByPageAndWaitsAfterAFailure) {
    SignInAlone();
    robot.Ask(robot::SetPoints<25>);
    CloudValue::List codes;
    // Friend 25 has 250 points and friend 1 has 10. The player's 25 put him between friend 3 with
    // 30 and friend 2 with 20.
    for (int number = 1; number <= 25; ++number)
        codes.emplace_back(AddPlayer(number, std::to_string(number), number * 10));
    SetFriends("Accepted", codes);
    EXPECT_EQ(robot.Ask(FriendsCounted), "25 friends, stage 5");

    robot.ExpectComplaint("The cloud refused");
    // The next start gets no list from the cloud, neither by listening nor by asking.
    robot.Options().answers =
        R"({"firestore.listen": {"default": "never"}, "firestore.get": {"default": {"error": 14}}})";
    robot.Do("restart; until main_screen");
    const int queries = std::stoi(robot.Ask(QueryCount));
    robot.Do(ToFriends);
    // A list that could not be read must not be shown as an empty one.
    EXPECT_FALSE(robot.Shows("no_friends"));
    robot.Ask([](app::Game& game) {
        game.Services().Resolve<sdk::Simulation>().Prepare(
            engine::Json::Parse(R"({"firestore.get": {"default": null}})"));
    });
    // The failure has been lifted, and the game has to try again on its own within six seconds.
    robot.Do("until 25 6; wait 0.5");
    EXPECT_EQ(robot.Ask(ShownFriends), "25 24 23 22 21 20 19");
    EXPECT_EQ(std::stoi(robot.Ask(QueryCount)), queries + 1);

    // The refused query counts as well, hence + 2. Scrolling on must not cause a flood of new ones
    // during the pause after it.
    robot.Do(R"(answer firestore.query '{"error": 14}'; scroll social_screen/list -20; wait 3)");
    EXPECT_EQ(std::stoi(robot.Ask(QueryCount)), queries + 2);
    robot.Do("wait 3; scroll social_screen/list -40; wait 1; scroll social_screen/list -40; wait 1");
    EXPECT_THAT(robot.Ask(ShownFriends), testing::EndsWith("4 3 me 2 1"));
    // One query for the first page, one refused and two for the rest make four.
    EXPECT_EQ(std::stoi(robot.Ask(QueryCount)), queries + 4);
}

TEST_F(FriendsPlay, WhateverAFriendHasWrittenIsShownAsPlainTextAndZeros) {
    SignInAlone();
    robot.Ask(robot::SetPoints<1>);
    // Holds a tag that would blow up the text and a placeholder that formatting would try to fill.
    // Both must appear letter by letter.
    const std::string markup = "<size=900%>{0}";
    const std::string cut = std::string(16, 'W') + "…";
    // Called for the code alone. The document it stores is replaced below by one in which most
    // fields have the wrong type.
    const std::string odd = AddPlayer(3, "", 0);
    CloudValue::Map progression{{"Points", "many"}};
    for (const char* key :
         {"DailyLvls", "ClimbRace", "DiveRace", "TrophiesRace", "Battle", "Postcards", "Streaks"})
        progression.Append(key, CloudValue::List{1.5, true});
    const CloudValue::Map nonsense{
        {"SocialID", odd},
        {"Profile", CloudValue::Map{{"Name", "Odd"}, {"Avatar", "../x"}, {"Skin", 3}}},
        {"Progression", progression},
        {"Statistics", CloudValue::Map{{"FirstDay", sdk::CloudTimestamp{INT64_MAX}}, {"Daily", 1}}},
        {"Achievements", CloudValue::Map{{"State", "{"}, {"Favorite", CloudValue::List{1}}}}};
    cloud.Store({"users/p3", {{"Data", nonsense}}});
    // INT64_MAX points are shown as 999 999 999 999, and the name of 10'000 letters is cut to 16
    // and an ellipsis.
    SetFriends("Accepted",
               {AddPlayer(1, markup, INT64_MAX), AddPlayer(2, std::string(10'000, 'W'), 50), odd});
    robot.Do("until achievement_toast; gone achievement_toast");
    robot.Do(ToFriends);
    // The player's single point puts him above Odd, whose points are a text and count as 0.
    EXPECT_EQ(robot.Ask(ShownFriends), markup + " " + cut + " me Odd");
    EXPECT_EQ(robot.Do("proofread"), "");

    // The robot's own way of reading texts drops whatever looks like a tag, so this reads the drawn text.
    const auto drawnQuestion = [](app::Game&) {
        engine::Node& dialog = engine::World::Current().Find<DeleteFriendDialog>()->GetNode();
        return dialog.FindNode("message")->Find<engine::Label>()->Setting().Text().text;
    };
    // Taps the points and not the name, because the robot would not find the name with the tag.
    for (const auto& [points, name] : {std::pair{"999 999 999 999", markup}, {"50", cut}}) {
        robot.Tap(points);
        robot.Do("gone social_screen; scroll profile_screen -20; tap remove_friend; wait 0.5");
        EXPECT_THAT(robot.Ask(drawnQuestion), HasSubstr("You and " + name + " will"));
        EXPECT_EQ(robot.Do("proofread"), "");
        robot.Do("tap delete_friend_dialog/cancel; tap profile_screen/back; gone profile_screen");
    }
    robot.AllowAllComplaints();
    robot.Do("tap Odd; gone social_screen");
    // The three texts run together: 0 points, 0 games started and Easy as the favorite.
    EXPECT_EQ(robot.Text("card/points") + robot.Text("started/value") + robot.Text("favorite/value"),
              "00Easy");
    EXPECT_EQ(robot.Text("card/since"), "With us since 03 / 2025");
    EXPECT_TRUE(robot.Shows("no_trophies"));
}

// With authentication switched off the link leaves no pending code, as no sign-in could ever take
// it up. The profile still opens, even offline, but shows nothing about signing in or saving.
TEST(FriendsAway, WithoutASignInThereIsNoWayToFriendsButOneToTheProfile) {
    Robot robot({.remote = R"({"authentication_settings": {"enabled": false}})"});
    ReachHub(robot);
    EXPECT_FALSE(robot.Shows("bottom_panel/friends"));
    robot.Do("link " + InvitationOf(MiraCode) +
             "; wait 1; offline; tap bottom_panel/profile; until profile_screen");
    EXPECT_EQ(robot.Ask(PendingCodes), "");
    EXPECT_FALSE(robot.Shows("profile_screen/sign_in") || robot.Shows("profile_screen/saved"));
}

}  // namespace
}  // namespace social

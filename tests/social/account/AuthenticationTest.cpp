/*
 * Runs the authentication manager with the Google and Facebook login providers over simulated
 * SDKs. StartGame builds a new Run and loads its manager, while the preferences, configs and
 * simulation belong to the fixture and outlive it, which is how a restart is imitated. Finish
 * steps the simulation until a login or logout has had time to end. The two Apple tests leave the
 * manager out and drive their provider directly with scripted answers.
 */
#include <gmock/gmock.h>

#include "data/FixedConfig.h"
#include "data/FixedRemoteConfigs.h"
#include "data/firebase/IFirebaseManager.h"
#include "engine/async/Combine.h"
#include "engine/base/Log.h"
#include "engine/data/preferences/Preferences.h"
#include "sdk/ServiceTest.h"
#include "sdk/firebase/SimulatedFirebaseAuth.h"
#include "sdk/signin/AppleAuth.h"
#include "sdk/signin/SimulatedFacebook.h"
#include "sdk/signin/SimulatedGoogleSignIn.h"
#include "social/account/AuthenticationManager.h"
#include "social/account/AuthenticationSettings.h"
#include "social/account/FacebookService.h"
#include "social/account/login/AppleLoginProvider.h"
#include "social/account/login/FacebookLoginProvider.h"
#include "social/account/login/GoogleLoginProvider.h"
#include "social/account/login/LoginProvidersManager.h"
#include "social/account/login/SelectableAuthController.h"

namespace social {
namespace {

using core::LoadingResult;
using enum signin::ProviderClass;

// IsActive follows the same field that Load returns, so changing the result affects a running game
// at once and the next Load as well.
struct FirebaseStart final : data::IFirebaseManager {
    engine::Task<LoadingResult> Load() override { co_return result; }
    bool IsActive() const override { return result == LoadingResult::Succeeded; }
    LoadingResult result = LoadingResult::Succeeded;
};

// The test decides when Apple answers by setting the two completions, before or after the provider
// asks.
struct ScriptedApple final : sdk::IAppleAuth {
    void SetCredentialsRevokedCallback(std::function<void(const std::string&)>) override {}
    engine::Completion<sdk::AppleCredentialState> GetCredentialState(std::string) override { return state; }
    engine::Completion<sdk::AppleIdCredential> LoginWithAppleId(std::string given) override {
        // Kept so that a test can compare what Apple received with the raw nonce in the
        // credential.
        nonce = std::move(given);
        return login;
    }
    engine::Completion<sdk::AppleCredentialState> state;
    engine::Completion<sdk::AppleIdCredential> login;
    std::string nonce;
};

class Authentication : public sdk::ServiceTest {
protected:
    // All that a new run of the game makes anew.
    struct Run {
        explicit Run(Authentication& test) : test(test) {
            // Counting begins before Load, so a test that measures one action first sets the count
            // back to zero.
            manager.SignInChanged.Subscribe(&listener, [this] { ++changes; });
        }
        Authentication& test;
        // The order of these members matters: each is built from ones above it, and destruction
        // runs the other way, so the manager goes before the services it was given.
        sdk::SimulatedFirebaseAuth auth{test.simulation};
        sdk::SimulatedGoogleSignIn googleSdk{test.simulation, test.panels};
        sdk::SimulatedFacebook facebookSdk{test.simulation, test.panels};
        signin::FacebookLoginSettings permissions;
        signin::FacebookLoginManager facebookLogin{permissions, facebookSdk};
        FacebookService facebookService{facebookLogin, facebookSdk};
        signin::GoogleLoginProvider google{"client", googleSdk};
        signin::FacebookLoginProvider facebook{facebookLogin};
        signin::LoginProvidersManager providers{{&google, &facebook}, test.preferences};
        signin::SelectableAuthController controller{providers, auth, test.preferences};
        AuthenticationManager manager{test.firebase, test.config, test.remote, controller, providers, auth};
        engine::Owner listener;
        int changes = 0;
    };

    template <class T>
    T Finish(engine::Task<T> task) {
        // A task gets 40 steps and an exception if it needs more. Tests that must look at a task
        // halfway share it themselves and call Step.
        const auto end = engine::Share(caller, std::move(task));
        Step(40);
        if (!end.IsDone()) throw std::runtime_error("the task does not end");
        return end.Get();
    }
    // Emplacing destroys the old Run before the new one is built, so references into the earlier
    // run, such as one from Manager(), are no longer valid afterwards.
    LoadingResult StartGame() { return Finish(run.emplace(*this).manager.Load()); }
    AuthenticationManager& Manager() { return run->manager; }
    std::string StoredProvider() {
        // The default tells an absent key from a stored empty text: tests that expect "" require
        // the key to exist.
        return preferences.GetString("authentication_current_provider", "missing");
    }

    engine::LogCapture log;
    engine::Preferences preferences{folder.Preferences()};
    FirebaseStart firebase;
    data::FixedConfig<AuthenticationSettings> config{R"({"enabled": true})"};
    data::FixedRemoteConfigs remote;
    // Declared after the preferences, Firebase and the configs, so that it is destroyed before the
    // objects its members were given.
    std::optional<Run> run;
    engine::Owner caller;
};

TEST_F(Authentication, SignsInAndOutAndRemembersIt) {
    EXPECT_EQ(StartGame(), LoadingResult::Succeeded);
    EXPECT_EQ(StoredProvider(), "");
    EXPECT_FALSE(Finish(Manager().SignIn())) << "no provider was ever chosen";
    run->changes = 0;
    EXPECT_TRUE(Finish(Manager().SignIn(GoogleLoginProvider)));
    EXPECT_EQ(run->changes, 1);
    const std::string id = Manager().UserID();
    // Compares the whole text, so a renamed or reordered field in the stored record fails here.
    EXPECT_EQ(preferences.GetString("singIn_data"),
              R"({"FirebaseUserId":")" + id + R"(","ProviderUserId":"100200300401","IsAnonymous":false})");
    EXPECT_FALSE(log.Has("anna.berg") || log.Has("Berg") || log.Has("100200300401."));

    // The new Run starts with empty objects, so both ids can only come from what the fixture kept.
    StartGame();
    EXPECT_EQ(Manager().UserID(), id);
    EXPECT_EQ(Manager().ProviderUserID(), "100200300401");
    EXPECT_TRUE(Finish(Manager().SignOut()));
    // The count covers this whole run, so restoring the user and signing out may announce only one
    // change together.
    EXPECT_EQ(run->changes, 1);
    // The sum is empty only if all three texts are.
    EXPECT_EQ(Manager().UserID() + Manager().ProviderUserID() + StoredProvider(), "");
    EXPECT_EQ(simulation.CallsOf("google.signOut").size(), 1U);
}

TEST_F(Authentication, AFailureAnywhereOnTheWayChangesNothing) {
    StartGame();
    run->changes = 0;
    // Each provider fails three times, twice in its own panel and once in Firebase, and none of
    // the six attempts may announce a change.
    for (const auto provider : {GoogleLoginProvider, FacebookLoginProvider}) {
        for (const int button : {3, 4}) {  // Cancel and Fail
            panels.button = button;
            EXPECT_FALSE(Finish(Manager().SignIn(provider)));
        }
        // Button 0 lets the provider's own login succeed, so the failure comes from the later
        // Firebase step.
        panels.button = 0;
        simulation.PrepareNext("firebase.signIn", engine::Json::Object{{"error", 17004}});
        EXPECT_FALSE(Finish(Manager().SignIn(provider)));
    }
    EXPECT_TRUE(log.Has("Google login got error"));
    EXPECT_EQ(run->changes, 0);
    EXPECT_FALSE(Manager().IsAuthenticated());
}

TEST_F(Authentication, WaitsForAUserOfWhomOnlyFirebaseKnows) {
    StartGame();
    Finish(Manager().SignIn(GoogleLoginProvider));
    preferences.DeleteAll();
    // Broken JSON instead of a missing record: Load has to get past it and still find the user.
    preferences.SetString("singIn_data", "{]");
    // StartGame would step until Load ends. Building the Run by hand shows that Load is still
    // waiting before the first step.
    run.emplace(*this);
    const auto load = engine::Share(caller, Manager().Load());
    EXPECT_FALSE(load.IsDone());
    Step(3);
    EXPECT_TRUE(load.IsDone() && Manager().IsAuthenticated());
    EXPECT_TRUE(log.Has("[Auth] Restoring used provider from its id (google.com => GoogleLoginProvider)"));
    // What gets stored is Firebase's id of the provider, not the name of the enum value.
    EXPECT_EQ(StoredProvider(), "google.com");
}

TEST_F(Authentication, NeedsFirebaseAndTheRemoteSwitch) {
    StartGame();
    Finish(Manager().SignIn(GoogleLoginProvider));
    // The switch is read while the game runs. It hides the user without forgetting him, since the
    // id returns with the switch.
    config.settings.Enabled = false;
    EXPECT_EQ(Manager().UserID(), "");
    config.settings.Enabled = true;
    EXPECT_NE(Manager().UserID(), "");

    firebase.result = LoadingResult::Faulted;
    EXPECT_EQ(StartGame(), LoadingResult::Faulted);
    EXPECT_FALSE(Manager().IsAuthenticationAvailable() || Manager().IsAuthenticated());
}

TEST_F(Authentication, AFacebookLoginThatHangsEndsThreeSecondsAfterTheReturn) {
    StartGame();
    // The answer comes so late that the player is back, and the attempt given up, before it
    // arrives.
    simulation.PrepareNext("facebook.logIn", engine::Json::Object{{"account", 1}, {"delay", 8}});
    const auto signIn = engine::Share(caller, Manager().SignIn(FacebookLoginProvider));
    run->facebookService.OnAppPause(true);
    Step(35);
    run->facebookService.OnAppPause(false);
    // The limit counts from the return, not from the start of the login: 35 steps away and 28 more
    // leave it waiting, and the next 30 end it.
    Step(28);
    EXPECT_FALSE(signIn.IsDone());
    Step(30);
    EXPECT_FALSE(signIn.Get() || Manager().IsAuthenticated());
    // The late answer is still received, though it signs nobody in.
    EXPECT_TRUE(log.Has("Facebook login complete."));
    EXPECT_TRUE(simulation.CallsOf("facebook.refresh").empty());

    EXPECT_TRUE(Finish(Manager().SignIn(FacebookLoginProvider)));
    EXPECT_EQ(simulation.CallsOf("facebook.logIn").size(), 1U) << "the token of the late login serves";
}

TEST_F(Authentication, LateFacebookTimersAndAnswersDoNotTouchANewLogin) {
    StartGame();
    EXPECT_TRUE(Finish(Manager().SignIn(FacebookLoginProvider)));
    // This answer is still on its way when the player signs out and in again, and must not end the
    // new session.
    simulation.PrepareNext("facebook.refresh", engine::Json::Object{{"value", "expired"}, {"delay", 8}});
    run->facebookService.OnAppPause(false);
    EXPECT_TRUE(Finish(Manager().SignOut()));
    // The delay of 3.5 exceeds the three-second limit, so a timer left from the return below would
    // cut this login short.
    simulation.PrepareNext("facebook.logIn", engine::Json::Object{{"account", 1}, {"delay", 3.5}});
    run->facebookService.OnAppPause(false);
    EXPECT_TRUE(Finish(Manager().SignIn(FacebookLoginProvider)));
    // Gives the late "expired" answer time to arrive.
    Step(50);
    EXPECT_TRUE(Manager().IsAuthenticated());
}

TEST_F(Authentication, AnExpiredFacebookTokenSignsThePlayerOutOnce) {
    StartGame();
    // Facebook is chosen three times, twice in a row, so a handler left over from an earlier
    // sign-in would show as a second sign-out.
    for (const auto provider :
         {FacebookLoginProvider, GoogleLoginProvider, FacebookLoginProvider, FacebookLoginProvider}) {
        EXPECT_TRUE(Finish(Manager().SignIn(provider)));
    }
    // The answers are used in order: a failed refresh proves nothing about the token and keeps the
    // player, while "expired" signs him out.
    simulation.PrepareNext("facebook.refresh", engine::Json::Object{{"error", 14}});
    simulation.PrepareNext("facebook.refresh", "expired");
    for (const bool staysSignedIn : {true, false}) {
        run->facebookService.OnAppPause(false);
        Step(5);
        EXPECT_EQ(Manager().IsAuthenticated(), staysSignedIn);
    }
    // Counts the whole test, so changing providers may not sign out of Firebase either.
    EXPECT_EQ(simulation.CallsOf("firebase.signOut").size(), 1U);
}

TEST_F(Authentication, AppleGetsTheHashOfTheNonceAndFirebaseTheNonceItself) {
    ScriptedApple apple;
    signin::AppleLoginProvider provider(apple);
    signin::UserData record{.ProviderUserId = "old"};
    provider.Initialize(record, [] {});
    // Set before Login is called, so the provider finds the answer ready.
    apple.login.TrySet(sdk::AppleIdCredential{"new", "token", "code"});
    const sdk::Credential credential = Finish(provider.Login()).value();
    // The set holds 64 characters (2 signs, 10 digits, 52 letters), and the whole nonce must be 32
    // of them.
    EXPECT_THAT(credential.rawNonce, testing::MatchesRegex("[-_0-9A-Za-z]{32}"));
    EXPECT_EQ(apple.nonce, signin::NonceGenerator::GenerateSHA256NonceFromRawNonce(credential.rawNonce));
    // The provider writes the new id into the record it was initialized with, so that record must
    // outlive it.
    EXPECT_EQ(record.ProviderUserId, "new");
    EXPECT_THROW(signin::NonceGenerator::GenerateRandomString(0), std::invalid_argument);
}

TEST_F(Authentication, ARevocationByAppleCountsOnlyForTheUserItIsAbout) {
    ScriptedApple apple;
    signin::AppleLoginProvider provider(apple);
    signin::UserData record{.ProviderUserId = "old"};
    int revocations = 0;
    provider.Initialize(record, [&] { ++revocations; });
    apple.login.TrySet(sdk::AppleIdCredential{"new", "token", "code"});
    EXPECT_TRUE(Finish(provider.Login()));
    // This answers the question asked about "old", but the login has since made the record "new",
    // so it must not count.
    apple.state.TrySet(sdk::AppleCredentialState::NotFound);
    Step();
    EXPECT_EQ(revocations, 0);
    // Now the question is about "new", and the answer set above is already there, so one
    // revocation follows.
    provider.Initialize(record, [&] { ++revocations; });
    Step();
    EXPECT_EQ(revocations, 1);
}

}  // namespace
}  // namespace social

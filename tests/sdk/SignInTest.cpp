/*
 * Follows a sign-in from the provider to Firebase and checks the consent form beside it. Google
 * yields a token, GoogleCredential wraps it, and the simulated Firebase accepts or refuses it. The
 * panels answer at once with the button that a test has set, so the button decides which account
 * is chosen or how the attempt ends. Logins and consent are stored with the simulation, and a
 * second instance on it shows what survives a restart.
 */
#include "engine/async/Cancellation.h"
#include "sdk/ServiceTest.h"
#include "sdk/consent/SimulatedConsent.h"
#include "sdk/firebase/SimulatedFirebaseAuth.h"
#include "sdk/signin/SimulatedFacebook.h"
#include "sdk/signin/SimulatedGoogleSignIn.h"
#include "sdk/simulation/ServiceError.h"

namespace sdk {
namespace {

using namespace engine;

class SignInTest : public ServiceTest {
protected:
    // Buttons count from 0, so button 1 is the second account. The token must be requested before
    // SignIn, and the three frames must suffice for it to end.
    Credential GoogleCredential(int button) {
        panels.button = button;
        google.Configuration().RequestIdToken = true;
        const auto user = google.SignIn();
        Step(3);
        return GoogleAuthProvider::GetCredential(user.Get().IdToken);
    }

    SimulatedGoogleSignIn google{simulation, panels};
};

TEST_F(SignInTest, TellsTheStateBeforeTheSignInEndsAndRemembersTheUser) {
    Owner listener;
    int notices = 0;
    bool wasDone = true;
    SimulatedFirebaseAuth auth(simulation);
    Completion<FirebaseUser> signIn;
    // The callback reads signIn, so that variable is declared before and gets the new request
    // before the next frame runs.
    auth.SubscribeToStateChanged(&listener, [&] {
        ++notices;
        wasDone = signIn.IsDone();
    });
    EXPECT_EQ(notices, 0);
    Step();
    EXPECT_EQ(notices, 1) << "a new subscriber hears once, also when nobody is signed in";

    // The credential takes three frames of its own before Firebase is asked, and none of them may
    // bring a notice.
    signIn = auth.SignInWithCredentialAsync(GoogleCredential(1));
    Step();
    EXPECT_EQ(notices, 2);
    // A listener that hears of the new user must not find the request finished yet: the state
    // comes first, the answer second.
    EXPECT_FALSE(wasDone);
    ASSERT_TRUE(signIn.IsDone());
    EXPECT_EQ(signIn.Get().DisplayName, "Luis Romero");
    EXPECT_EQ(signIn.Get().ProviderData.at(0).ProviderId, "firebase");
    EXPECT_EQ(signIn.Get().ProviderData.at(1).ProviderId, "google.com");

    const SimulatedFirebaseAuth restarted(simulation);
    ASSERT_TRUE(restarted.CurrentUser());
    EXPECT_EQ(restarted.CurrentUser()->UserId, signIn.Get().UserId);

    auth.SignOut();
    // Signing out is told in the next frame, not inside the call.
    EXPECT_EQ(notices, 2);
    Step();
    EXPECT_EQ(notices, 3);
    EXPECT_FALSE(SimulatedFirebaseAuth(simulation).CurrentUser());
    for (const ServiceCall& call : simulation.Calls()) {
        EXPECT_FALSE(call.arguments.ToText().contains("100200300402.")) << "tokens are never logged";
    }
}

TEST_F(SignInTest, RefusesForgedCredentialsAndThoseOfAnotherProvider) {
    SimulatedFirebaseAuth auth(simulation);
    const Credential genuine = GoogleCredential(0);
    // The first token has a known account number but a false ending. The second is genuine but was
    // issued by Google and is offered as one of Facebook.
    for (const Credential& credential :
         {Credential{"google.com", "100200300401.forged"}, Credential{"facebook.com", genuine.token}}) {
        const auto signIn = auth.SignInWithCredentialAsync(credential);
        Step();
        EXPECT_THROW(signIn.Get(), ServiceError);
    }
    EXPECT_FALSE(auth.CurrentUser());
}

TEST_F(SignInTest, ProvidersEndInAUserACancellationOrAFailure) {
    // Buttons 3 and 4 name no account here: the first ends in a cancellation, the second in a
    // failure, and callers can tell them apart by the exception.
    panels.button = 3;
    const auto cancelled = google.SignIn();
    Step(3);
    EXPECT_THROW(cancelled.Get(), CancelledError);
    panels.button = 4;
    const auto failed = google.SignIn();
    Step(3);
    EXPECT_THROW(failed.Get(), ServiceError);

    SimulatedFacebook facebook(simulation, panels);
    // The answers are taken in order of the calls. A cancelled login is a normal result with a
    // flag, unlike at Google, where it is thrown. Account 3 is the user whose number ends in 403.
    simulation.Prepare(Json::Parse(R"({"facebook.logIn": {"next": ["cancelled", {"account": 3}]}})"));
    const auto first = facebook.LogInWithReadPermissions({});
    const auto second = facebook.LogInWithReadPermissions({});
    Step(3);
    EXPECT_TRUE(first.Get().Cancelled);
    EXPECT_EQ(second.Get().AccessToken.value().UserId, "100200300403");
    EXPECT_TRUE(SimulatedFacebook(simulation, panels).IsLoggedIn()) << "the login survives a restart";
}

TEST_F(SignInTest, ConsentIsAskedForOnlyWhereItIsRequired) {
    // Goes through the order that a game follows, first the update and then the form. It returns
    // the error of the update, which is empty on success.
    const auto run = [&](SimulatedConsent& consent) {
        const auto update = consent.Update({});
        Step(2);
        const auto form = consent.LoadAndShowConsentFormIfRequired({});
        Step(3);
        EXPECT_TRUE(form.IsDone());
        return update.Get();
    };
    SimulatedConsent consent(simulation, panels);
    EXPECT_EQ(consent.GetConsentStatus(), ConsentStatus::Unknown);
    EXPECT_FALSE(run(consent));
    EXPECT_EQ(consent.GetConsentStatus(), ConsentStatus::NotRequired);
    EXPECT_TRUE(panels.titles.empty());

    // The first update fails with 3, and later ones fall back to the default, Required. Both runs
    // together show one panel.
    simulation.Prepare(Json::Parse(R"({"consent.update": {"default": "Required", "next": [{"error": 3}]}})"));
    EXPECT_EQ(run(consent)->ErrorCode, 3);
    EXPECT_FALSE(run(consent));
    EXPECT_EQ(consent.GetConsentStatus(), ConsentStatus::Obtained);
    EXPECT_EQ(panels.titles.size(), 1u);
    // A new instance is still told that consent is required, but finds the stored answer and shows
    // no second panel.
    SimulatedConsent later(simulation, panels);
    EXPECT_FALSE(run(later));
    EXPECT_EQ(later.GetConsentStatus(), ConsentStatus::Obtained);
    EXPECT_EQ(panels.titles.size(), 1u) << "what was obtained holds";
}

}  // namespace
}  // namespace sdk

/*
 * Signs in with the account that ChooseAccount yields and fills in the user from it, with email
 * and token only if the configuration asks for them. Cancellations and service errors are not
 * caught here and reach the caller as exceptions.
 */
#include "sdk/signin/SimulatedGoogleSignIn.h"

#include "engine/async/Combine.h"
#include "sdk/firebase/FirebaseAuth.h"
#include "sdk/signin/AccountChooser.h"
#include "sdk/simulation/ServiceError.h"

namespace sdk {

using namespace engine;

Completion<GoogleSignInUser> SimulatedGoogleSignIn::SignIn() {
    return Share(*this, SignInAsync());
}

void SimulatedGoogleSignIn::SignOut() {
    _simulation.Record("google.signOut");
    // Takes the answer directly, because SignOut returns at once and cannot wait for Ask.
    ServiceError::ThrowIf(_simulation.TakeAnswer("google.signOut"));
}

Task<GoogleSignInUser> SimulatedGoogleSignIn::SignInAsync() {
    const Account account =
        co_await ChooseAccount(_simulation, _panels, "google.signIn", "Sign in with Google");
    GoogleSignInUser user = {.UserId = account.id,
                             .DisplayName = account.DisplayName(),
                             .GivenName = account.givenName,
                             .FamilyName = account.familyName,
                             .ImageUrl = "https://accounts.example/" + account.id + ".png"};
    // Read after the choice, so a change of the configuration during it still counts.
    if (_configuration.RequestEmail) user.Email = account.email;
    if (_configuration.RequestIdToken) {
        user.IdToken = IssueToken(_simulation, GoogleAuthProvider::ProviderId, account);
    }
    co_return user;
}

}  // namespace sdk

/*
 * Signs users in and out against simulated accounts and keeps the current one in the simulation's
 * memory, from which the constructor restores it. A sign-in asks the simulation, checks the token,
 * builds and stores the user, then raises the state event. Sign-out and subscription raise the
 * same event a frame later. Handlers get no argument, so they read CurrentUser.
 */
#include "sdk/firebase/SimulatedFirebaseAuth.h"

#include "engine/async/Combine.h"
#include "engine/base/Crypto.h"
#include "engine/base/DateTime.h"
#include "engine/base/Log.h"
#include "engine/data/json/JsonSerializer.h"
#include "sdk/signin/Accounts.h"
#include "sdk/simulation/ServiceError.h"

namespace sdk {

using namespace engine;

namespace {

constexpr const char* Memory = "firebase_user";

std::optional<FirebaseUser> ReadUser(const Simulation& simulation) {
    try {
        return JsonSerializer().Read<std::optional<FirebaseUser>>(simulation.Recall(Memory));
    } catch (const JsonError& error) {
        // A stored user that cannot be read counts as signed out instead of stopping the
        // construction.
        LogException(error, "the signed-in user");
        return std::nullopt;
    }
}

}  // namespace

SimulatedFirebaseAuth::SimulatedFirebaseAuth(Simulation& simulation)
    : _simulation(simulation), _user(ReadUser(simulation)) {}

Completion<FirebaseUser> SimulatedFirebaseAuth::SignInWithCredentialAsync(Credential credential) {
    return Share(*this, SignIn(std::move(credential)));
}

Task<FirebaseUser> SimulatedFirebaseAuth::SignIn(Credential credential) {
    const Answer answer =
        co_await _simulation.Ask("firebase.signIn", Json::Object{{"provider", credential.provider}});
    // Looked up after the wait, so going offline while the request runs fails it too.
    if (_simulation.IsOffline()) throw ServiceError(14, "Unavailable");
    ServiceError::ThrowIf(answer);
    const auto account = CheckToken(_simulation, credential.provider, credential.token);
    if (!account) throw ServiceError(17004, "The credential is not genuine");
    _user = UserOf(credential.provider, *account);
    _simulation.Remember(Memory, Json::Parse(JsonSerializer().Serialize(*_user)));
    // Raised only when _user and the memory are up to date, since handlers may read them.
    _stateChanged.RaiseAll();
    co_return *_user;
}

// Hashes "provider/id" and keeps 28 of the 64 hex digits. The same account id under two providers
// gives two users.
std::string SimulatedFirebaseAuth::UserIdOf(const std::string& provider, const std::string& accountId) {
    return ToHex(Sha256(provider + "/" + accountId)).substr(0, 28);
}

FirebaseUser SimulatedFirebaseAuth::UserOf(const std::string& provider, const Account& account) {
    FirebaseUser user;
    user.UserId = UserIdOf(provider, account.id);
    user.Email = account.email;
    user.DisplayName = account.DisplayName();
    user.IsEmailVerified = true;
    user.LastSignInTimestamp = DateTime::UtcNow().ToUnixMilliseconds();
    // No earlier creation time is looked up, so every sign-in makes the two times equal.
    user.CreationTimestamp = user.LastSignInTimestamp;
    user.ProviderData = {{"firebase", user.UserId}, {provider, account.id}};
    return user;
}

void SimulatedFirebaseAuth::SignOut() {
    _simulation.Record("firebase.signOut");
    // Without a user the call is still recorded, but no event follows.
    if (!_user) return;
    _user.reset();
    _simulation.Remember(Memory, nullptr);
    Start(NotifyLater());
}

void SimulatedFirebaseAuth::SubscribeToStateChanged(Owner* subscriber, std::function<void()> handler) {
    _stateChanged.Subscribe(subscriber, std::move(handler));
    // Earlier subscribers are called again too, so a handler must bear calls without a change.
    Start(NotifyLater());
}
void SimulatedFirebaseAuth::UnsubscribeFromStateChanged(const Owner* subscriber) {
    _stateChanged.Unsubscribe(subscriber);
}

Task<> SimulatedFirebaseAuth::NotifyLater() {
    co_await NextFrame();
    _stateChanged.RaiseAll();
}

}  // namespace sdk

/*
 * Plays a Facebook login on top of ChooseAccount and stores the id of the chosen account in the
 * simulation's memory, from which the constructor restores the login at the next start. The public
 * methods wrap the private tasks in completions. LogIn and Refresh report service failures in
 * their result instead of throwing them. LogIn and LogOut change the token and the remembered id
 * together.
 */
#include "sdk/signin/SimulatedFacebook.h"

#include <algorithm>

#include "engine/async/Cancellation.h"
#include "engine/async/Combine.h"
#include "sdk/firebase/FirebaseAuth.h"
#include "sdk/signin/AccountChooser.h"
#include "sdk/simulation/ServiceError.h"

namespace sdk {

using namespace engine;

namespace {

constexpr const char* Memory = "facebook";

}  // namespace

SimulatedFacebook::SimulatedFacebook(Simulation& simulation, IServicePanels& panels)
    : _simulation(simulation), _panels(panels) {
    const Json id = simulation.Recall(Memory);
    // Compares as JSON, so that the null of a first run, or the one that LogOut stores, simply
    // matches no account.
    const auto known =
        std::ranges::find_if(Accounts(), [&](const Account& account) { return Json(account.id) == id; });
    // Only the id was remembered, so a restored token has no permissions.
    if (known != Accounts().end()) _token = TokenOf(*known, {});
}

Completion<> SimulatedFacebook::Init() {
    return Share(*this, InitAsync());
}
Completion<FacebookLoginResult> SimulatedFacebook::LogInWithReadPermissions(
    std::vector<std::string> permissions) {
    return Share(*this, LogIn(std::move(permissions)));
}
Completion<FacebookLoginResult> SimulatedFacebook::RefreshCurrentAccessToken() {
    return Share(*this, Refresh());
}

Task<> SimulatedFacebook::InitAsync() {
    co_await _simulation.Ask("facebook.init");
    _isInitialized = true;
}

Task<FacebookLoginResult> SimulatedFacebook::LogIn(std::vector<std::string> permissions) {
    try {
        const Account account =
            co_await ChooseAccount(_simulation, _panels, "facebook.logIn", "Log in with Facebook");
        _token = TokenOf(account, std::move(permissions));
        _simulation.Remember(Memory, account.id);
        co_return FacebookLoginResult{.AccessToken = _token};
    } catch (const CancelledError&) {
        co_return FacebookLoginResult{.Cancelled = true};
    } catch (const ServiceError& error) {
        co_return FacebookLoginResult{.Error = error.what()};
    }
}

Task<FacebookLoginResult> SimulatedFacebook::Refresh() {
    const Answer answer = co_await _simulation.Ask("facebook.refresh");
    // Checked first, so "expired" wins even while offline. This result has no token, which tells
    // the caller that the login is over; the failure below still carries the token, so there the
    // login stands.
    if (answer.Is("expired")) co_return FacebookLoginResult{.Error = "The access token has expired"};
    if (answer.Error() != 0 || _simulation.IsOffline()) {
        co_return FacebookLoginResult{.Error = "Unavailable", .AccessToken = _token};
    }
    co_return FacebookLoginResult{.AccessToken = _token};
}

void SimulatedFacebook::LogOut() {
    _simulation.Record("facebook.logOut");
    _simulation.Remember(Memory, nullptr);
    _token.reset();
}

FacebookAccessToken SimulatedFacebook::TokenOf(const Account& account,
                                               std::vector<std::string> permissions) const {
    // The expiration counts from now, so a login restored at a start gets 60 new days.
    return {.UserId = account.id,
            .TokenString = IssueToken(_simulation, FacebookAuthProvider::ProviderId, account),
            .ExpirationTime = DateTime::UtcNow().AddDays(60),
            .GraphDomain = "facebook",
            .Permissions = std::move(permissions)};
}

}  // namespace sdk

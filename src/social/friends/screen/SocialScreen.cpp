/*
 * Chooses between the sign-in view, the offline view and the tabs, according to the account and
 * the network. UpdateViews makes that choice and is run at each showing and after changes of
 * either. Subscriptions and tasks belong to the current showing, so they end with it. A change of
 * account closes the tabs first and opens them again only when the new account is ready.
 */
#include "social/friends/screen/SocialScreen.h"

#include "data/internet/IInternetManager.h"
#include "engine/async/Combine.h"
#include "engine/ui/CanvasGroup.h"
#include "social/account/IAuthenticationManager.h"
#include "social/account/views/SignInView.h"
#include "social/friends/ISocialManager.h"
#include "social/friends/SocialEvents.h"
#include "social/friends/SocialStorage.h"
#include "social/friends/screen/LoadingScope.h"
#include "social/friends/screen/TabsGroup.h"

namespace social {

namespace {

// A refresh that ended at once would look as if nothing had been tried.
constexpr double ShortestRefreshSeconds = 1;

}  // namespace

engine::Event<>& NoNetworkView::RefreshRequested() const {
    return _refreshButton->OnClickEvent;
}

void NoNetworkView::SetActive(bool isActive) {
    GetNode().SetActive(isActive);
    // A refresh that was ended midway leaves the view transparent, so each activation makes it
    // visible again.
    SetVisible(true);
}

void NoNetworkView::SetVisible(bool isVisible) {
    _view->SetAlpha(isVisible ? 1 : 0);
    // A transparent button could still be pressed, so it is turned off too.
    _refreshButton->IsActive = isVisible;
}

void SocialScreen::Construct(ISocialManager& socialManager, IAuthenticationManager& authentication,
                             data::IInternetManager& internetManager, analytics::AnalyticEvents& analytics,
                             data::IDatabase& database) {
    _socialManager = &socialManager;
    _authentication = &authentication;
    _internetManager = &internetManager;
    _analytics = &analytics;
    _storage = &database.Get<SocialStorage>();
}

bool SocialScreen::CanOpen(const ui::ActivityDataPtr& /*data*/) {
    return _authentication->IsAuthenticationAvailable() && _socialManager->Enabled();
}

void SocialScreen::OnWillShow() {
    _storage->SocialVisited.SetValue(true);
    // If the screen was hidden during a sign-in, SignedIn was not heard, and a flag left true
    // would keep OnSignInChanged waiting.
    _isSigningIn = false;
    _signInView->SignInStarted.Subscribe(Showing(), [this](const std::string& service) {
        _isSigningIn = true;
        _analytics->GetEvent<SocialScreenEvents>().SignIn(service);
    });
    // The argument is ignored, as the attempt is over either way.
    _signInView->SignedIn.Subscribe(Showing(), [this](bool) { _isSigningIn = false; });
    _authentication->SignInChanged.Subscribe(Showing(), [this] { Showing()->Start(OnSignInChanged()); });
    _internetManager->OnReachabilityChanged.Subscribe(Showing(), [this] { UpdateViews(); });
    _noNetworkView->RefreshRequested().Subscribe(Showing(),
                                                 [this] { Showing()->Start(RefreshNetworkState()); });
    _signInView->Init(Showing());
    _tabsGroup->Init();
    UpdateViews();
}

void SocialScreen::OnHidden() {
    _tabsGroup->Close();
}

void SocialScreen::UpdateViews() {
    const bool isSignedIn = _authentication->IsAuthenticated();
    // Without an account the sign-in view shows whatever the network does; the offline view is for
    // signed-in players only.
    const bool showsTabs = isSignedIn && _internetManager->IsActive();
    _signInView->GetNode().SetActive(!isSignedIn);
    _noNetworkView->SetActive(isSignedIn && !showsTabs);
    _tabsGroup->GetNode().SetActive(showsTabs);
    if (showsTabs) {
        // A tab that is already open is left alone, so a repeated update does not reload it.
        if (!_tabsGroup->HasOpenTab()) _tabsGroup->Open(0);
        return;
    }
    const auto& events = _analytics->GetEvent<SocialScreenEvents>();
    isSignedIn ? events.NoInternetState() : events.NoLoginState();
    _tabsGroup->Close();
}

engine::Task<> SocialScreen::RefreshNetworkState() {
    // Remembered before the refresh, to tell afterwards whether anything has changed.
    const bool wasOnline = _internetManager->IsActive();
    {
        const LoadingScope loading(*_loadingView);
        _noNetworkView->SetVisible(false);
        // A refresh of 0.2 seconds is stretched to 1, while one of 3 seconds still takes 3.
        co_await engine::WhenAll(_internetManager->Refresh(), engine::Pause(ShortestRefreshSeconds));
        _noNetworkView->SetVisible(true);
    }
    // With no change the views are right already, and another update would send the offline event
    // again.
    if (_internetManager->IsActive() != wasOnline) UpdateViews();
}

engine::Task<> SocialScreen::OnSignInChanged() {
    _tabsGroup->Close();  // the rows are those of the last account
    // After signing out there is nothing to wait for, and UpdateViews shows the sign-in view at
    // once.
    if (_authentication->IsAuthenticated()) {
        const LoadingScope loading(*_loadingView);
        _signInView->GetNode().SetActive(false);
        // Awaited before the tabs are reopened below, so that their list is loaded after the
        // pending friends were handled.
        co_await _socialManager->AddPendingFriends();
        // The player's own row needs the name and the points that the account brings.
        co_await engine::Until([this] { return !_isSigningIn; });
    }
    UpdateViews();
}

}  // namespace social

#include "data/internet/NoNetworkDialog.h"

#include "data/internet/IInternetManager.h"
#include "engine/async/Combine.h"
#include "engine/base/Log.h"

namespace data {

using namespace engine;

void NoNetworkDialog::OnWillShow() {
    SetRefreshing(false);
    _refreshButton->OnClickEvent.Subscribe(Showing(), [this] { OnRefreshClicked(); });
}

void NoNetworkDialog::OnRefreshClicked() {
    Start(Refresh());
}

// However fast the answer comes, the player sees that something was done.
Task<> NoNetworkDialog::Refresh() {
    SetRefreshing(true);
    co_await WhenAll(_internetManager->Refresh(), Pause(1));
    SetRefreshing(false);
}

void NoNetworkDialog::SetRefreshing(bool isRefreshing) {
    for (const auto& part : _noNetworkView) part->SetAlpha(isRefreshing ? 0 : 1);
    _refreshButton->IsActive = !isRefreshing;
    _refreshButton->SetEnabled(!isRefreshing);
    if (isRefreshing) {
        _loadingView->Show();
    } else {
        _loadingView->Hide();
    }
}

}  // namespace data

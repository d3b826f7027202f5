#include "data/internet/NoNetworkDialog.h"

#include "data/internet/IInternetManager.h"
#include "engine/async/Combine.h"
#include "engine/base/Log.h"

namespace data {

using namespace engine;

void OfflineDialog::OnWillShow() {
    SetRefreshing(false);
    _refreshButton->OnClickEvent.Subscribe(Showing(), [this] { OnRefreshClicked(); });
}

void OfflineDialog::OnRefreshClicked() {
    Start(Refresh());
}

// However fast the answer comes, the player sees that something was done.
Task<> OfflineDialog::Refresh() {
    SetRefreshing(true);
    try {
        co_await WhenAll(_internetManager->Refresh(), Pause(1));
    } catch (const std::exception& error) {
        LogException(error, "the connection was not checked");
    }
    SetRefreshing(false);
}

void OfflineDialog::SetRefreshing(bool isRefreshing) {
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

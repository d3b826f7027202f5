#include "data/internet/OnlineRequirementHandler.h"

#include "data/internet/IInternetManager.h"
#include "data/internet/NoNetworkDialog.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "engine/async/Waits.h"
#include "ui/activities/IDialogsManager.h"

namespace data {

using namespace engine;

OnlineRequirementHandler::OnlineRequirementHandler(ui::IDialogsManager& dialogsManager,
                                                   IInternetManager& internetManager,
                                                   IRemoteConfigsManager& rcManager)
    : _dialogsManager(dialogsManager), _internetManager(internetManager), _rcManager(rcManager) {
    _internetManager.OnReachabilityChanged.Subscribe(this, &OnlineRequirementHandler::OnReachabilityChanged);
    _rcManager.SubscribeToValuesChangedEvent(this, [this] { OnReachabilityChanged(); }, false);
}

Task<core::LoadingResult> OnlineRequirementHandler::Load() {
    co_await _rcManager.Load();
    OnReachabilityChanged();
    co_return core::LoadingResult::Succeeded;
}

bool OnlineRequirementHandler::IsRequired() const {
    return _rcManager.RequireInternetConnection() && _isEnabled;
}

void OnlineRequirementHandler::Enable() {
    _isEnabled = true;
    _delayedIsEnabled = false;
    _delay.Cancel();
    _delay = CancellationSource();
    Start(EnableAsync(_delay.Token()));
}

Task<> OnlineRequirementHandler::EnableAsync(CancellationToken token) {
    co_await Delay(1, {.token = std::move(token)});
    _delayedIsEnabled = true;
    OnReachabilityChanged();
}

void OnlineRequirementHandler::Disable() {
    _delay.Cancel();
    _delayedIsEnabled = false;
    _isEnabled = false;
    OnReachabilityChanged();
}

void OnlineRequirementHandler::OnReachabilityChanged() {
    if (!IsRequired() || !_delayedIsEnabled || _internetManager.IsActive()) {
        _dialogsManager.Close<NoNetworkDialog>();
    } else if (!_dialogsManager.IsOpened<NoNetworkDialog>()) {
        _dialogsManager.Open<NoNetworkDialog>();
    }
}

}  // namespace data

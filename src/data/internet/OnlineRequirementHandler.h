#pragma once

#include "core/loading/Loadable.h"
#include "data/internet/IOnlineRequirement.h"
#include "engine/async/Cancellation.h"
#include "engine/async/Task.h"
#include "engine/container/Container.h"

namespace ui {
class IDialogsManager;
}

namespace data {

class IInternetManager;
class IRemoteConfigsManager;

// Covers the game with a dialog as long as the player is offline and must not be.
class OnlineRequirementHandler final : public engine::Owner,
                                       public IOnlineRequirement,
                                       public engine::IInitializable,
                                       public core::IAsyncLoadable {
public:
    OnlineRequirementHandler(ui::IDialogsManager& dialogsManager, IInternetManager& internetManager,
                             IRemoteConfigsManager& rcManager);

    void Initialize() override { OnReachabilityChanged(); }
    // Checks again once the stored settings are in force. Without a network no change of them is announced.
    engine::Task<core::LoadingResult> Load() override;

    bool IsRequired() const override;
    bool IsEnabled() const override { return _isEnabled; }
    // Checks a second later, so that the previous screen or dialog is gone by then.
    void Enable() override;
    void Disable() override;

private:
    engine::Task<> EnableAsync(engine::CancellationToken token);
    void OnReachabilityChanged();

    ui::IDialogsManager& _dialogsManager;
    IInternetManager& _internetManager;
    IRemoteConfigsManager& _rcManager;
    engine::CancellationSource _delay;
    bool _delayedIsEnabled = true;
    bool _isEnabled = true;
};

}  // namespace data

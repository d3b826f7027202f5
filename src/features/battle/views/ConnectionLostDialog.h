#pragma once

#include "data/internet/NoNetworkDialog.h"
#include "features/battle/views/BattleExitDialog.h"

namespace battle {

// Covers a battle while the device is offline. The battle closes it when the connection is back.
class ConnectionLostDialog final : public ui::DialogWith<BattleLeaveSettings, data::OfflineDialog> {
public:
    static void Fields(auto& f) {
        OfflineDialog::Fields(f);
        f("_exitButton", &ConnectionLostDialog::_exitButton);
        f.Inject(&ConnectionLostDialog::_analytics);
    }

    void OnWillShow() override;

private:
    void OnExitClicked();

    engine::Ref<ui::BaseButton> _exitButton;
    analytics::AnalyticEvents* _analytics = nullptr;
};

}  // namespace battle

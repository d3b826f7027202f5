#pragma once

#include <vector>

#include "engine/ui/CanvasGroup.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/SelfControlledActivity.h"
#include "ui/kit/buttons/DisableableButton.h"
#include "ui/kit/effects/LoadingView.h"

namespace data {

class IInternetManager;

// The base of the dialogs that wait for the internet: data/Offline.xml. The player can have the connection
// checked at once.
class OfflineDialog : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_noNetworkView", &OfflineDialog::_noNetworkView);
        f("_loadingView", &OfflineDialog::_loadingView);
        f("_refreshButton", &OfflineDialog::_refreshButton);
        f.Inject(&OfflineDialog::_internetManager);
    }

    void OnWillShow() override;

private:
    void OnRefreshClicked();
    engine::Task<> Refresh();
    void SetRefreshing(bool isRefreshing);

    std::vector<engine::Ref<engine::CanvasGroup>> _noNetworkView;
    engine::Ref<ui::LoadingView> _loadingView;
    engine::Ref<ui::DisableableButton> _refreshButton;
    IInternetManager* _internetManager = nullptr;
};

// A dialog that stays until the player is online again.
class NoNetworkDialog final : public OfflineDialog {
public:
    // The dialog lies above everything, even the loading screen.
    static constexpr ui::DialogMetaData MetaData{.SortingOrder = 1000, .Layer = ui::UILayer::Overlay};

    bool Back() override { return true; }
};

}  // namespace data

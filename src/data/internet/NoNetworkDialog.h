#pragma once

#include <vector>

#include "engine/ui/CanvasGroup.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/SelfControlledActivity.h"
#include "ui/kit/buttons/DisableableButton.h"
#include "ui/kit/effects/LoadingView.h"

namespace data {

class IInternetManager;

// Stays until the player is online again. He can have the game look at once.
class NoNetworkDialog final : public ui::SelfControlledDialog {
public:
    // Above everything, also above the loading screen.
    static constexpr ui::DialogMetaData MetaData{.SortingOrder = 1000, .Layer = ui::UILayer::Overlay};

    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_noNetworkView", &NoNetworkDialog::_noNetworkView);
        f("_loadingView", &NoNetworkDialog::_loadingView);
        f("_refreshButton", &NoNetworkDialog::_refreshButton);
        f.Inject(&NoNetworkDialog::Construct);
    }
    void Construct(IInternetManager& internetManager) { _internetManager = &internetManager; }

    void OnWillShow() override;
    bool Back() override { return true; }

private:
    void OnRefreshClicked();
    engine::Task<> Refresh();
    void SetRefreshing(bool isRefreshing);

    std::vector<engine::Ref<engine::CanvasGroup>> _noNetworkView;
    engine::Ref<ui::LoadingView> _loadingView;
    engine::Ref<ui::DisableableButton> _refreshButton;
    IInternetManager* _internetManager = nullptr;
};

}  // namespace data

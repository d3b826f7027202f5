#pragma once

#include "engine/base/Event.h"
#include "ui/activities/SelfControlledActivity.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data
namespace engine {
class CanvasGroup;
}
namespace ui {
class BaseButton;
class LoadingView;
}  // namespace ui

namespace social {

class IAuthenticationManager;
class ISocialManager;
class SignInView;
class SocialStorage;
class TabsGroup;

// Stands in the place of the friends while the device is offline.
class NoNetworkView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_refreshButton", &NoNetworkView::_refreshButton);
        f("_view", &NoNetworkView::_view);
    }

    engine::Event<>& RefreshRequested() const;
    void SetActive(bool isActive);
    // An invisible panel takes no taps.
    void SetVisible(bool isVisible);

private:
    engine::Ref<ui::BaseButton> _refreshButton;
    engine::Ref<engine::CanvasGroup> _view;
};

// The home of the friends. It asks for a sign-in and for a connection before it shows them.
class SocialScreen final : public ui::SelfControlledScreen {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_signInView", &SocialScreen::_signInView);
        f("_tabsGroup", &SocialScreen::_tabsGroup);
        f("_noNetworkView", &SocialScreen::_noNetworkView);
        f("_loadingView", &SocialScreen::_loadingView);
        f.Inject(&SocialScreen::Construct);
    }
    void Construct(ISocialManager& socialManager, IAuthenticationManager& authentication,
                   data::IInternetManager& internetManager, analytics::AnalyticEvents& analytics,
                   data::IDatabase& database);

    bool CanOpen(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;
    void OnHidden() override;

private:
    void UpdateViews();
    engine::Task<> RefreshNetworkState();
    engine::Task<> OnSignInChanged();

    engine::Ref<SignInView> _signInView;
    engine::Ref<TabsGroup> _tabsGroup;
    engine::Ref<NoNetworkView> _noNetworkView;
    engine::Ref<ui::LoadingView> _loadingView;
    ISocialManager* _socialManager = nullptr;
    IAuthenticationManager* _authentication = nullptr;
    data::IInternetManager* _internetManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    SocialStorage* _storage = nullptr;
    bool _isSigningIn = false;  // from the tap on a provider until the account's progress is there
};

}  // namespace social

#pragma once

#include <optional>

#include "core/lifecycle/AppListeners.h"
#include "core/links/DeepLink.h"
#include "engine/container/Container.h"
#include "sdk/attribution/AppsFlyer.h"
#include "services/analytics/attribution/IAppsflyerComponent.h"

namespace ui {
class IToastsManager;
}

namespace analytics {

struct AppsflyerConfig;

// Offers each link through which the game was opened to the features' handlers. Of those that come while the
// game loads, the latest waits, or a failed one if all have failed.
class AppsFlyerDeepLinksManager final : public IAppsflyerComponent,
                                        public core::IAppLoadedListener,
                                        public engine::Owner {
public:
    AppsFlyerDeepLinksManager(sdk::IAppsFlyer& appsFlyer, const AppsflyerConfig& config,
                              const engine::All<core::IDeepLinkHandler>& handlers,
                              ui::IToastsManager& toastsManager)
        : _appsFlyer(appsFlyer), _config(config), _handlers(handlers), _toastsManager(toastsManager) {}

    void Init() override;
    void OnAppLoaded() override;

private:
    void OnDeepLinkReceived(const sdk::DeepLinkResult& result);
    void ProcessDeepLink(const sdk::DeepLinkResult& result) const;

    sdk::IAppsFlyer& _appsFlyer;
    const AppsflyerConfig& _config;
    engine::All<core::IDeepLinkHandler> _handlers;
    ui::IToastsManager& _toastsManager;
    bool _loaded = false;
    std::optional<sdk::DeepLinkResult> _toProcess;
};

}  // namespace analytics

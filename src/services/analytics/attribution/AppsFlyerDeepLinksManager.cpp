/*
 * Takes deep links from the AppsFlyer SDK and offers them to the registered handlers. Init sets up
 * the link domain and id and subscribes to the SDK's event. Results that arrive before OnAppLoaded
 * go into a single slot, and OnAppLoaded sends the slot's content through the same callback again.
 */
#include "services/analytics/attribution/AppsFlyerDeepLinksManager.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "services/analytics/attribution/AppsflyerConfig.h"
#include "ui/toasts/InfoToasts.h"

namespace analytics {

using namespace engine;

void AppsFlyerDeepLinksManager::Init() {
    _appsFlyer.SetOneLinkCustomDomains({_config.Domain});
    _appsFlyer.SetAppInviteOneLinkId(_config.OneLinkId);
    _appsFlyer.DeepLinkReceived.Subscribe(this, &AppsFlyerDeepLinksManager::OnDeepLinkReceived);
}

void AppsFlyerDeepLinksManager::OnAppLoaded() {
    // This must be set before the replay, or OnDeepLinkReceived would put the waiting result
    // straight back into the slot.
    _loaded = true;
    if (const auto waiting = std::exchange(_toProcess, std::nullopt)) OnDeepLinkReceived(*waiting);
}

void AppsFlyerDeepLinksManager::OnDeepLinkReceived(const sdk::DeepLinkResult& result) {
    if (result.status == sdk::DeepLinkStatus::NotFound) {
        LogInfo("[DeepLink] Appsflyer deep link not found");
    } else if (!_loaded) {
        // Found A followed by an error keeps A, while an error followed by found B leaves B.
        if (result.status == sdk::DeepLinkStatus::Found || !_toProcess) _toProcess = result;
    } else if (result.status == sdk::DeepLinkStatus::Found) {
        ProcessDeepLink(result);
    } else {
        LogInfo("[DeepLink] Appsflyer deep link error");
        ui::TellOffline(_toastsManager);  // the player may open the link again
    }
}

void AppsFlyerDeepLinksManager::ProcessDeepLink(const sdk::DeepLinkResult& result) const {
    const auto& entries = result.deepLink;
    const std::string url = entries.contains("link") ? entries.at("link") : "";
    std::vector<std::string> texts;
    for (const auto& [name, value] : entries) texts.push_back(name + " = " + value);
    LogInfo("[DeepLink] Processing deep link " + url +
            " with parameters: " + (texts.empty() ? "None" : Join(texts, ", ")));

    const core::DeepLink link(url, {entries.begin(), entries.end()});
    // The search stops at the first handler that returns true, so later handlers do not see that
    // link.
    const bool isHandled = std::ranges::any_of(
        _handlers, [&](core::IDeepLinkHandler* handler) { return handler->Handle(link); });
    LogInfo(isHandled ? "[DeepLink] Deep link handled" : "[DeepLink] No handlers found for deep link");
}

}  // namespace analytics

/*
 * Sends opened links and the launch link through one route, which stays shut until the app has
 * loaded.
 */
#include "core/links/DeepLinksManager.h"

#include "engine/app/Application.h"

namespace core {

engine::Task<> DeepLinksManager::LoadAsync() {
    _application.LinkOpened.Subscribe(this, [this](const std::string& address) { Route(address); });
    co_return;
}

void DeepLinksManager::OnAppLoaded() {
    // Set before the call below, since Route drops everything while this is false.
    _loaded = true;
    Route(_application.LaunchLink());
}

void DeepLinksManager::Route(const std::string& address) const {
    if (!_loaded || address.empty()) return;
    const DeepLink link(address);
    for (IDeepLinkHandler* handler : _handlers) {
        if (handler->Handle(link)) return;
    }
}

}  // namespace core

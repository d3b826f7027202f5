#pragma once

#include <string>

#include "core/lifecycle/AppListeners.h"
#include "core/links/DeepLink.h"
#include "core/loading/AsyncLoadOperation.h"
#include "engine/container/Container.h"

namespace engine {
class Application;
}

namespace core {

// Offers the links that open the game to the handlers, until one of them takes the link. The game does not
// bind it while its links come through the attribution service, since each would arrive twice.
class DeepLinksManager final : public IAsyncLoadable, public IAppLoadedListener, public engine::Owner {
public:
    DeepLinksManager(engine::Application& application, const engine::All<IDeepLinkHandler>& handlers)
        : _application(application), _handlers(handlers) {}

    engine::Task<LoadingResult> Load() override { return _load.AwaitStatus(); }
    // Routes the link that started the game. Other links that came before this moment are dropped.
    void OnAppLoaded() override;

private:
    engine::Task<> LoadAsync();
    void Route(const std::string& address) const;

    engine::Application& _application;
    const std::vector<IDeepLinkHandler*> _handlers;
    AsyncLoadOperation _load{*this, "DeepLinksManager.LoadAsync", [this] { return LoadAsync(); }};
    bool _loaded = false;
};

}  // namespace core

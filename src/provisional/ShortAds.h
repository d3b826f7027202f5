#pragma once

#include <memory>

#include "engine/async/Task.h"
#include "services/ads/AdWatcher.h"
#include "services/ads/IAdRevenuePaidEvent.h"

namespace data {
class IInternetManager;
}
namespace engine {
class Container;
class Library;
}  // namespace engine
namespace ui {
class IInputBlock;
class IToastsManager;
}  // namespace ui

namespace provisional {

// Every video is a dark second with its reward, and there is one whenever the player is online.
class ShortAds final : public ads::AdWatcherFactory,
                       public ads::IAdsManager,
                       public ads::IAdRevenuePaidEvent,
                       public engine::Owner {
public:
    // The services are kept as references and not owned, so they must outlive this object.
    ShortAds(engine::Library& library, engine::Container& container, data::IInternetManager& internet,
             ui::IInputBlock& inputBlock, ui::IToastsManager& toasts)
        : _library(library),
          _container(container),
          _internet(internet),
          _inputBlock(inputBlock),
          _toasts(toasts) {}

    engine::Owned<ads::AdWatcher> For(std::string_view placement) override;
    bool IsFullScreenAdDisplaying() const override { return _isDisplaying; }

    // Calls onResult before returning when offline, but later, from Play, when online.
    void Show(const std::string& placement, std::function<void(bool)> onResult);

private:
    engine::Task<> Play(std::string placement, std::function<void(bool)> onResult);

    engine::Library& _library;
    engine::Container& _container;
    data::IInternetManager& _internet;
    ui::IInputBlock& _inputBlock;
    ui::IToastsManager& _toasts;
    // True from the start of Play until its view is destroyed, and false again before the result
    // is reported.
    bool _isDisplaying = false;
};

}  // namespace provisional

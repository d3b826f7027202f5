#pragma once

#include <functional>
#include <memory>
#include <string>

#include "services/ads/AdWatcher.h"

namespace data {
class Currency;
}

namespace game {

class GameContext;
class ResourceButton;

// The video that pays for a tool of which no use is left. The badge of the tool says whether there is one.
class ToolVideo final : public engine::Owner {
public:
    ToolVideo(std::string placement, ads::AdWatcherFactory& adWatchers, ResourceButton& button)
        : _placement(std::move(placement)), _adWatchers(adWatchers), _button(button) {}

    void Watch();
    void Forget();

    // `use` is called for the reward and says whether there was still something to use it for. If there was
    // nothing, the level is won or lost, or the tool itself is gone by then, the player keeps the reward for
    // later.
    void Show(GameContext& context, data::Currency& currency, std::function<bool()> use);

private:
    const std::string _placement;
    ads::AdWatcherFactory& _adWatchers;
    ResourceButton& _button;
    engine::Owned<ads::AdWatcher> _adWatcher;
};

}  // namespace game

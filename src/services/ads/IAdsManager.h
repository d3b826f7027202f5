#pragma once

#include <string>

#include "engine/base/Event.h"

namespace ads {

enum class AdTypes { Banner, Interstitial, Rewarded, OfferWall, Survey, Audio, AppOpen };
enum class AdEvents { StartShow, Shown, Clicked, Hide };

// What the rest of the game needs to know of ads.
class IAdsManager {
public:
    virtual ~IAdsManager() = default;
    // True while an ad covers the whole game.
    virtual bool IsFullScreenAdDisplaying() const = 0;

    // The ad unit, its type, what happened, and the placement.
    engine::Event<const std::string&, AdTypes, AdEvents, const std::string&> AdEvent;
};

}  // namespace ads

#pragma once

#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "services/ads/mediation/AdTypes.h"

namespace ads {

class BaseAdProvider;

// A named place in the game where ads of one format are shown. It hears every state of its provider, but only
// the results and events of the shows that it has asked for itself.
class BaseAdPlacement : public engine::Owner {
public:
    engine::Event<AdStates> OnState;
    engine::Event<AdResults> OnResult;
    engine::Event<AdEvents> OnEvent;

    const std::string& Placement() const { return _placement; }
    AdTypes AdType() const { return _adType; }
    // Returns an empty text while the placement has no provider.
    std::string AdUnit() const;

    // Binds the placement to this provider, and to no other.
    void Initialize(BaseAdProvider& provider);
    virtual bool CanShow() const;
    // Returns whether an ad has started.
    virtual bool Show();

protected:
    BaseAdPlacement(std::string placement, AdTypes adType)
        : _placement(std::move(placement)), _adType(adType) {}

    engine::Ref<BaseAdProvider> Provider;

private:
    const std::string _placement;
    const AdTypes _adType;
};

std::vector<BaseAdPlacement*> PlacementsOfType(std::vector<BaseAdPlacement*> placements, AdTypes type);

}  // namespace ads

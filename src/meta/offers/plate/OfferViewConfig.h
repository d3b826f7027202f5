#pragma once

#include <memory>

#include "engine/base/Owner.h"

namespace engine {
class Sprite;
}

namespace meta {

// How an offer looks on its plate.
class OfferViewConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("OfferIcon", &OfferViewConfig::OfferIcon); }

    std::shared_ptr<const engine::Sprite> OfferIcon;
};

}  // namespace meta

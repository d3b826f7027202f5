#pragma once

#include "data/internet/IOnlineRequirement.h"

namespace provisional {

// The game never asks for a network, until that can be set from outside.
class PlayableOffline final : public data::IOnlineRequirement {
public:
    bool IsRequired() const override { return false; }
    bool IsEnabled() const override { return false; }
    void Enable() override {}
    void Disable() override {}
};

}  // namespace provisional

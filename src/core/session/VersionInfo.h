#pragma once

#include "core/session/IVersionInfo.h"
#include "engine/container/Container.h"

namespace core {

// All that the features have noted about this version of the game.
class VersionInfo final : public engine::ComponentsContainer<IVersionInfoComponent> {
public:
    explicit VersionInfo(const engine::All<IVersionInfoProvider>& providers) {
        for (IVersionInfoProvider* provider : providers) provider->WriteVersionInfo(*this);
    }
};

}  // namespace core

#pragma once

#include "core/session/IVersionInfo.h"
#include "engine/container/Container.h"

namespace core {

// All notes about this version.
class VersionInfo final : public engine::ComponentsContainer<IVersionInfoComponent> {
public:
    explicit VersionInfo(const engine::All<IVersionInfoProvider>& providers) {
        for (IVersionInfoProvider* provider : providers) provider->WriteVersionInfo(*this);
    }
};

}  // namespace core

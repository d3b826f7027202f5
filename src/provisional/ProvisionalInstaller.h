#pragma once

#include "engine/container/Installer.h"

namespace provisional {

// Binds what stands in for features that are not built yet. Each of them takes its lines and its file away.
class ProvisionalInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace provisional

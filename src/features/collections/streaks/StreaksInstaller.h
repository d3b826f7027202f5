#pragma once

#include "engine/container/Installer.h"

namespace streaks {

// Daily streaks: their rules and history, the offer to restore one, their toast, widget and screen.
class StreaksInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace streaks

#pragma once

#include "engine/container/Installer.h"

namespace consent {

// Binds the reminder for players who have refused to be tracked. It never shows on a system that does not
// ask.
class IdfaInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace consent

#pragma once

#include "engine/container/Installer.h"

namespace social {

// Binds the player's account: signing in and out, and the dialogs for it.
class AuthenticationInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace social

#pragma once

#include "engine/container/Installer.h"

namespace consent {

// Binds the services that ask the player for consent at the start. Listeners are called in this order.
class ConsentInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

// Lets templates name the classes of this folder.
void EnterConsentClasses();

}  // namespace consent

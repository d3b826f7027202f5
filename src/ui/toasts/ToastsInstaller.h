#pragma once

#include "engine/container/Installer.h"

namespace ui {

// Binds the toasts. Needs the activities, the texts and the common game configuration.
class ToastsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

// Lets templates and assets name the classes of this folder.
void EnterToastClasses();

}  // namespace ui

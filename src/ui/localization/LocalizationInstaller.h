#pragma once

#include "engine/container/Installer.h"

namespace ui {

// Binds the language service. Needs a `Library`, the storages, the device info and analytics.
class LocalizationInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

// Lets templates and assets name the classes of this folder.
void EnterLocalizationClasses();

}  // namespace ui

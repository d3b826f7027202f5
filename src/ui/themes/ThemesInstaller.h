#pragma once

#include "engine/container/Installer.h"

namespace ui {

// Binds the themes and the player's choice among them. Needs the `Library`.
class ThemesInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace ui

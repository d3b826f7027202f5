#pragma once

#include "engine/container/Installer.h"

namespace engine {
class Library;
}

namespace ui {

// Binds the screens, the dialogs and the input block. Needs a `Library`.
class ActivitiesInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

// Lets templates and assets name the classes of this folder.
void EnterActivityClasses();

}  // namespace ui

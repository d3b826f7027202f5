#pragma once

#include "engine/container/Installer.h"

namespace meta {

// Binds the dialogs of a lost level, and what is at stake there. Needs a `Library`.
class FomoInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace meta

#pragma once

#include "engine/container/Installer.h"

namespace meta {

// Binds the history of classic levels that were left unfinished and can be played again.
class LevelsHistoryInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace meta

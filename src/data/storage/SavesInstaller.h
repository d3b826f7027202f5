#pragma once

#include "engine/container/Installer.h"

namespace data {

// Binds the store, the registry of storages and the storages themselves, in the order in which the registry
// searches them. Needs `Preferences`.
class SavesInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace data

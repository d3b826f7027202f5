#pragma once

#include "engine/container/Installer.h"

namespace data {

// Binds the remote configuration with the settings that several features read. Other features add their own
// with `BindRemoteConfig`.
class RemoteConfigsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace data

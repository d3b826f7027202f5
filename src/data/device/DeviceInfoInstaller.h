#pragma once

#include "engine/container/Installer.h"

namespace data {

// Binds what is known about the build and the phone.
class DeviceInfoInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace data

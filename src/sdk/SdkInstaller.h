#pragma once

#include "engine/container/Installer.h"

namespace sdk {

// Binds every outside service by its interface. Needs `RunFolder`, `Input`, `HttpClient` and `Library`.
class SdkInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace sdk

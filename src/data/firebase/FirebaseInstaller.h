#pragma once

#include "engine/container/Installer.h"

namespace data {

// Binds what stands on Firebase: its start, crash reports, the settings from outside and its analytics.
class FirebaseInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace data

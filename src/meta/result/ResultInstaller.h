#pragma once

#include "engine/container/Installer.h"

namespace result {

// Binds the result screen with what it stores and its settings.
class ResultInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace result

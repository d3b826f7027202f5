#pragma once

#include "engine/container/Installer.h"

namespace achievements {

class AchievementsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace achievements

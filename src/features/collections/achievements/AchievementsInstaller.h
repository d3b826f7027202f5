#pragma once

#include "engine/container/Installer.h"

namespace achievements {

class AchievementsInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

// After progress from the cloud the achievements count again, and the events have their counts only when they
// have heard of it themselves. So this is installed behind them.
class AchievementsSyncInstaller final : public engine::IInstaller {
public:
    void InstallBindings(engine::Container& container) override;
};

}  // namespace achievements

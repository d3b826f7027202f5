/*
 * Describes a feature with nothing left to switch on: IsActive is true whatever the player's
 * state, CanActivate is false, and Activate does nothing.
 */
#pragma once

#include "core/features/IFeatureActivator.h"

namespace achievements {

// The achievements are open from the first start.
class AchievementsFeatureActivator final : public core::FeatureActivator<AchievementsFeatureActivator> {
public:
    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::MainScreen; }
    int Priority() const override { return 0; }
    bool IsActive() const override { return true; }
    bool IsSequenced() const override { return false; }
    bool CanActivate() const override { return false; }
    void Activate() override {}
};

}  // namespace achievements

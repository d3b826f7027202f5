/*
 * Tells the feature system whether the level sets are available. The answer is worked out from the
 * settings provider on each call to IsActive and is not kept here. There is no activation step to
 * run: CanActivate refuses and Activate is empty.
 */
#pragma once

#include <algorithm>

#include "core/features/IFeatureActivator.h"
#include "meta/levelsets/LevelSetsSettings.h"

namespace levelsets {

// The sets need not be earned: they are there whenever the remote settings say so.
class LevelSetsFeatureActivator final : public core::FeatureActivator<LevelSetsFeatureActivator> {
public:
    explicit LevelSetsFeatureActivator(data::IConfigProvider<LevelSetsSettings>& settings)
        : _settings(settings) {}

    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::MainScreen; }
    int Priority() const override { return 0; }
    bool IsActive() const override {
        const LevelSetsSettings& settings = _settings.Get();
        // The main switch is not enough by itself. With Enabled true but an empty Sets map, or
        // with each set switched off, any_of gives false and the feature is inactive.
        return settings.Enabled &&
               std::ranges::any_of(settings.Sets, [](const auto& set) { return set.second.Enabled; });
    }
    bool IsSequenced() const override { return false; }
    bool CanActivate() const override { return false; }
    void Activate() override {}

private:
    data::IConfigProvider<LevelSetsSettings>& _settings;
};

}  // namespace levelsets

#pragma once

#include <vector>

#include "engine/container/Container.h"

namespace core {

// Where a feature that has just opened shows itself first.
enum class LayoutPlacement { GameScreen, FinalScreen, MainScreen, ChoiceComplexity };

// The rule by which one feature opens. Each has a class of its own, by which others ask for the feature:
//
//     class DailyLevelsFeatureActivator final : public FeatureActivator<DailyLevelsFeatureActivator> { … };
//     container.Bind<DailyLevelsFeatureActivator>().As<IFeatureActivator>();
class IFeatureActivator {
public:
    virtual ~IFeatureActivator() = default;
    virtual engine::TypeKey Type() const = 0;

    virtual core::LayoutPlacement LayoutPlacement() const = 0;
    // Features that could open at the same time do so one after the other, the lowest first. Mostly this is
    // the number of levels that they ask for.
    virtual int Priority() const = 0;
    virtual bool IsActive() const = 0;
    // Returns false for a feature that never waits for others.
    virtual bool IsSequenced() const { return true; }
    // Returns the features that must be open before, as `engine::KeyOf<…>()`.
    virtual std::vector<engine::TypeKey> Dependencies() const { return {}; }
    virtual bool CanActivate() const = 0;
    // Opens the feature, mostly for good.
    virtual void Activate() = 0;
};

template <class Feature>
class FeatureActivator : public IFeatureActivator {
public:
    engine::TypeKey Type() const final { return engine::KeyOf<Feature>(); }
};

}  // namespace core

#pragma once

#include "features/events/races/points/PointsRaceRunner.h"
#include "features/events/races/points/PointsRaceSettings.h"

namespace engine {
class Container;
}
namespace social {
class IProfileFactory;
}

namespace races {

class IPointsRaceFactory {
public:
    virtual ~IPointsRaceFactory() = default;
    // The player is the first racer. The race has no target until its owner adds a `MaxPointsRule`.
    virtual std::shared_ptr<IPointsRace> Create(const PointsRaceSettings& settings) = 0;
    // Throws for a class of races that has no runner.
    virtual engine::Owned<IPointsRaceRunner> CreateRunner(const std::shared_ptr<IPointsRace>& race) = 0;
};

class PointsRaceFactory final : public IPointsRaceFactory {
public:
    PointsRaceFactory(engine::Container& instantiator, social::IProfile& profile,
                      social::IProfileFactory& profileFactory,
                      data::IConfigProvider<BotsSettings>& botsSettings)
        : _instantiator(instantiator),
          _profile(profile),
          _profileFactory(profileFactory),
          _botsSettings(botsSettings) {}

    std::shared_ptr<IPointsRace> Create(const PointsRaceSettings& settings) override;
    engine::Owned<IPointsRaceRunner> CreateRunner(const std::shared_ptr<IPointsRace>& race) override;

private:
    engine::Container& _instantiator;
    social::IProfile& _profile;
    social::IProfileFactory& _profileFactory;
    data::IConfigProvider<BotsSettings>& _botsSettings;
};

}  // namespace races

#pragma once

#include <vector>

#include "engine/base/DateTime.h"
#include "features/events/races/points/PointsRaceSettings.h"

namespace races {

class PointsRaceStageSettings final : public PointsRaceSettings {
public:
    using PointsRaceSettings::PointsRaceSettings;
    void Parse(const engine::JsonNode& node);

    // The target is worth so many levels of the player's favourite difficulty, without the booster.
    int TargetLevels = 0;
};

// When a race takes place, and its stages. Any value out of bounds refuses the whole text.
class StagedRaceEventSettings : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) final;

    virtual std::string EventName() const = 0;
    int TotalStages() const { return static_cast<int>(Stages.size()); }
    // An index outside the list gives the nearest stage.
    const PointsRaceStageSettings& GetStage(int index) const;

    bool Enabled = false;
    bool StartWhenOpened = false;  // no result leads to the race until the player has opened it once
    int DurationHours = 0;
    std::vector<engine::DayOfWeek> StartingDays;
    std::vector<PointsRaceStageSettings> Stages;
};

template <class Race>
class StagedRaceEventSettingsT final : public StagedRaceEventSettings {
public:
    std::string EventName() const override { return Race::EventName; }
};

using ClimbRaceSettings = StagedRaceEventSettingsT<class ClimbRace>;
using DiveRaceSettings = StagedRaceEventSettingsT<class DiveRace>;

}  // namespace races

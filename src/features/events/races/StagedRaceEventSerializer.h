/*
 * Reads and writes a race through the base serializer, and refuses a loaded race whose progress is
 * out of bounds before a runner gets it.
 */
#pragma once

#include "core/eventmachine/EventSerializer.h"
#include "features/events/races/StagedRaceEvent.h"
#include "features/events/races/points/PointsRaceJson.h"

namespace races {

// Stores a race together with its current stage.
template <std::derived_from<StagedRaceEvent> Race>
class StagedRaceEventSerializer final : public core::EventSerializer<Race> {
public:
    explicit StagedRaceEventSerializer(const social::IProfileData& playerProfile)
        : core::EventSerializer<Race>(MakePointsRaceSerializer(playerProfile)) {}

    std::shared_ptr<core::IEvent> Deserialize(std::string_view text) override {
        const auto event = core::EventSerializer<Race>::Deserialize(text);
        const auto& race = dynamic_cast<const Race&>(*event);
        CheckStoredPoints(race.TotalEarnedPoints);
        constexpr int MostStages = 1'000'000;
        // An index of -1 is valid: no stage has started. An index beyond StagesCount passes too,
        // since the runner completes such a race. The upper bound keeps the runner's
        // CurrentStageIndex + 1 far from overflow.
        if (race.StagesCount < 0 || race.CurrentStageIndex < -1 || race.CurrentStageIndex > MostStages) {
            throw engine::JsonError("no race has such a stage");
        }
        return event;
    }
};

}  // namespace races

#pragma once

#include "data/storage/StoredHistory.h"
#include "engine/base/DateTimeExtensions.h"
#include "features/events/races/StagedRaceKind.h"

namespace races {

// One finished race. Only the days of its start and end are kept.
class StagedRaceEventSave {
public:
    static void Fields(auto& f) {
        f("_startDay", &StagedRaceEventSave::_startDay);
        f("_endDay", &StagedRaceEventSave::_endDay);
        f("_trophy", &StagedRaceEventSave::_trophy);
    }

    StagedRaceEventSave() = default;
    StagedRaceEventSave(engine::DateTime start, engine::DateTime end, RaceTrophyType trophy)
        : _startDay(engine::ToGlobalDay(start)),
          _endDay(engine::ToGlobalDay(end)),
          _trophy(std::to_underlying(trophy)) {}

    engine::DateTime StartDay() const { return engine::ToDateTimeFromGlobalDay(_startDay); }
    engine::DateTime EndDay() const { return engine::ToDateTimeFromGlobalDay(_endDay); }
    RaceTrophyType Trophy() const { return static_cast<RaceTrophyType>(_trophy); }
    bool IsSound() const { return engine::IsGlobalDay(_startDay) && engine::IsGlobalDay(_endDay); }

private:
    std::int64_t _startDay = 0;  // since 1 January of the year 1
    std::int64_t _endDay = 0;
    int _trophy = 0;
};

// The finished races of one kind, in the order in which they finished.
class StagedRacesHistory : public data::StoredHistory<StagedRaceEventSave> {
public:
    explicit StagedRacesHistory(const StagedRaceKind& kind)
        : StoredHistory(kind.Storage().EventsHistory, "the history of " + kind.EventName()) {}

    void SaveEvent(const StagedRaceEventSave& save) { Append(save); }
    void SaveEvent(const StagedRaceEvent& race, RaceTrophyType trophy) {
        SaveEvent({race.StartTime(), race.EndTime(), trophy});
    }
};

}  // namespace races

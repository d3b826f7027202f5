#pragma once

#include "data/storage/StoredHistory.h"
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
        : _startDay(DayOf(start)), _endDay(DayOf(end)), _trophy(std::to_underlying(trophy)) {}

    engine::DateTime StartDay() const { return DateOf(_startDay); }
    engine::DateTime EndDay() const { return DateOf(_endDay); }
    RaceTrophyType Trophy() const { return static_cast<RaceTrophyType>(_trophy); }
    bool IsSound() const { return IsInCalendar(_startDay) && IsInCalendar(_endDay); }

private:
    static std::int64_t DayOf(engine::DateTime time) { return time.Ticks() / engine::TimeSpan::TicksPerDay; }
    static engine::DateTime DateOf(std::int64_t day) {
        return engine::DateTime(day * engine::TimeSpan::TicksPerDay);
    }
    static bool IsInCalendar(std::int64_t day) { return day >= 0 && day <= DayOf({9999, 12, 31}); }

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

/*
 * Holds the record of one competition and the list of all of them. A record is made from a
 * competition when its result is taken, or from the cloud, and keeps plain numbers that its
 * getters turn into dates and a type. CompetitionsHistory stores the records and raises Changed
 * after each change.
 */
#pragma once

#include <optional>
#include <vector>

#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Event.h"
#include "features/events/CompetitionType.h"

namespace data {
class IDatabase;
template <class Record>
class StoredHistory;
}  // namespace data

namespace events {

class ICompetition;

// The place that the player took in one competition.
class CompetitionSave {
public:
    CompetitionSave() = default;
    // The start and the end are cut down to days and lose their time of day. The completion alone
    // keeps its exact moment.
    CompetitionSave(CompetitionType type, engine::DateTime start, engine::DateTime end,
                    engine::DateTime completion, int place)
        : _startDay(engine::ToGlobalDay(start)),
          _endDay(engine::ToGlobalDay(end)),
          _completionTime(completion.Ticks()),
          _place(place),
          _competitionType(static_cast<int>(type)) {}

    // These names, underscores included, are the keys in the stored text. A renamed key would no
    // longer match the saves already on a device.
    static void Fields(auto& f) {
        f("_startDay", &CompetitionSave::_startDay);
        f("_endDay", &CompetitionSave::_endDay);
        f("_completionTime", &CompetitionSave::_completionTime);
        f("_place", &CompetitionSave::_place);
        f("_competitionType", &CompetitionSave::_competitionType);
    }
    bool IsSound() const;

    std::int64_t StartDay() const { return _startDay; }
    std::int64_t EndDay() const { return _endDay; }
    engine::DateTime StartDate() const { return engine::ToDateTimeFromGlobalDay(_startDay); }
    engine::DateTime EndDate() const { return engine::ToDateTimeFromGlobalDay(_endDay); }
    // Returns the ticks of the moment at which the result was taken.
    std::int64_t CompletionTime() const { return _completionTime == 0 ? EndDate().Ticks() : _completionTime; }
    int Place() const { return _place; }
    // The stored number is corrected on each reading and itself stays unchanged.
    CompetitionType Type() const { return GetCorrectCompetitionType(_competitionType); }

private:
    std::int64_t _startDay = 0;
    std::int64_t _endDay = 0;
    // Zero means that no time was recorded, and CompletionTime then falls back to the end day.
    std::int64_t _completionTime = 0;
    int _place = 0;
    int _competitionType = 0;
};

// All competitions whose result the player has taken, the oldest first.
class CompetitionsHistory final {
public:
    explicit CompetitionsHistory(data::IDatabase& database);
    // Defined in the .cpp, where StoredHistory is a complete type.
    ~CompetitionsHistory();

    // Carries no data, so listeners call GetSaves.
    engine::Event<> Changed;

    // A damaged history is logged and reads as empty.
    std::vector<CompetitionSave> GetSaves() const;
    // Empty when there are no competitions.
    std::optional<CompetitionSave> First() const;
    // Replaces the whole list and does not sort it. The caller must bring the oldest first, as
    // GetAllSaves does, or First returns the wrong one.
    void SetSaves(std::vector<CompetitionSave> saves);
    void Save(const CompetitionSave& save);
    void SaveCompetition(const ICompetition& competition, int place);

private:
    std::unique_ptr<data::StoredHistory<CompetitionSave>> _stored;
};

}  // namespace events

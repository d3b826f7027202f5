#pragma once

#include <set>
#include <string>
#include <vector>

#include "data/levels/InfoMonth.h"
#include "engine/container/Container.h"

namespace core {
class ISessionInfo;
}
namespace data {
class IDatabase;
}

namespace daily {

class DailyStorage;

// The calendar as it is stored: for each day whether it is won, and until then the text of its puzzle.
class DailyInfo final {
public:
    DailyInfo(data::IDatabase& database, const engine::Lazy<core::ISessionInfo>& session);

    std::string GetData(std::int64_t day) const;
    bool HasData(std::int64_t day) const;
    void SetData(std::int64_t day, const std::string& text);
    void RemoveData(std::int64_t day);
    bool GetCompleted(std::int64_t day) const;
    void SetCompleted(std::int64_t day, bool isCompleted);

    data::InfoMonth GetMonth(const engine::DateTime& date) const;
    // Returns the first day of the first month that the calendar offers.
    engine::DateTime FirstDate() const;
    // Returns the months that the calendar offers, oldest first.
    std::vector<data::InfoMonth> AvailableMonths() const;

    // Use these two for counting. They also include what was played outside the available months, so that a
    // clock that was set back takes nothing from the player.
    std::vector<data::InfoMonth> AllMonths() const;
    std::set<std::int64_t> AllCompletedDays() const;

private:
    std::set<std::int64_t> AvailableMonthNumbers() const;
    std::vector<data::InfoMonth> Describe(const std::set<std::int64_t>& monthNumbers) const;
    void NoteMonthOf(std::int64_t day);

    DailyStorage& _storage;
    const engine::Lazy<core::ISessionInfo>& _session;  // making the statistics must not begin the session
    // The store cannot list its keys, so each month that has any is noted, as `engine::ToGlobalMonth`.
    std::set<std::int64_t> _playedMonths;
};

}  // namespace daily

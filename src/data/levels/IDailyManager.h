#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "data/levels/InfoMonth.h"
#include "engine/base/Event.h"

namespace daily {
class DailyInfo;
}
namespace model {
class LevelInfo;
}

namespace data {

// Gives each day its puzzle and knows which days are won. Days are counted since 0001-01-01.
class IDailyManager {
public:
    virtual ~IDailyManager() = default;

    // Raised with the current day when a new one begins, and when today's puzzle is won.
    engine::Event<std::int64_t> ChangeDayEvent;

    virtual daily::DailyInfo& DailyInfo() = 0;
    virtual std::int64_t CurrentDay() const = 0;
    // The calendar begins with the month in which the player first opened the game.
    virtual std::int64_t FirstDay() const = 0;

    // Returns the puzzle that was begun, else a new one, and the same object each time. Returns null when
    // there are no levels.
    virtual std::shared_ptr<model::LevelInfo> GetLevelInfoForDay(std::int64_t day) = 0;
    // Stores the puzzle of the day. A null level deletes the stored one.
    virtual void UpdateLevelForDay(const std::shared_ptr<model::LevelInfo>& level, std::int64_t day) = 0;
    // Winning the last open day of a month grants its medal.
    virtual void SetDayCompleted(std::int64_t day, bool isCompleted) = 0;
    virtual bool IsCompleted(std::int64_t day) = 0;

    virtual InfoMonth GetInfoMonth(const engine::DateTime& date) = 0;
    // These return the months from `FirstDay` to today, oldest first; in one list, or in a list for each
    // year.
    virtual std::vector<InfoMonth> GetAllAvailableMonths() = 0;
    virtual std::vector<std::vector<InfoMonth>> GetAllYears() = 0;
};

}  // namespace data

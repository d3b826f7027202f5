#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/base/DateTime.h"
#include "robot/year/Prizes.h"

namespace robot::year {

// Counts by name: {"wins: daily", 12}.
using Tally = std::map<std::string, std::int64_t>;

// All that the player did and was shown. It is written from the screens alone, so that the game's own records
// can be checked against it.
class Diary {
public:
    struct Meeting {
        int day = 0;
        std::int64_t wins = 0;
    };

    void BeginDay(int day, engine::DateTime now);
    int Day() const { return _day; }
    void Write(const std::string& what);
    // Notes a broken rule, once however often it is broken.
    void Complain(const std::string& fault);

    // Returns true if the player meets this for the first time.
    bool Meet(const std::string& what);
    std::optional<Meeting> FirstMeeting(const std::string& what) const;

    void Count(const std::string& what, std::int64_t amount = 1) { _tally[what] += amount; }
    std::int64_t CountOf(const std::string& what) const;
    const Tally& Counts() const { return _tally; }

    // The diary keeps accounts of the player's items. A source is "start", "prizes" or "offers"; expenses are
    // counted as "hints spent".
    void Earn(const std::string& source, const Items& items);
    std::int64_t Stock(const std::string& item) const;

    // The days that count for a streak, as days since 1 January of the year 1.
    std::set<std::int64_t> streakDays;
    std::optional<std::int64_t> firstStreakDay;  // the day of the win that unlocked the streak
    std::map<std::int64_t, std::int64_t> pointsByDay;

    const std::string& Text() const { return _text; }
    const std::vector<std::string>& Faults() const { return _faults; }

private:
    int _day = 0;
    std::string _text;
    Tally _tally;
    std::map<std::string, Meeting> _meetings;
    std::set<std::string> _knownFaults;
    std::vector<std::string> _faults;
};

// Returns a text such as "2 hints, 1 lives", or "nothing".
std::string Describe(const Items& items);

}  // namespace robot::year

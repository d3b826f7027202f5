/*
 * Keeps the account of a run as one growing text, a tally by name, the first meetings and the
 * faults. Much hangs on the exact wording of the names: Stock adds up the same strings that Earn
 * puts together, and Meet reads the tally under "wins" to date a meeting.
 */
#include "robot/year/Diary.h"

#include <fmt/format.h>
#include <utility>

#include "engine/base/Text.h"

namespace robot::year {

void Diary::BeginDay(int day, engine::DateTime now) {
    constexpr const char* WeekDays[] = {"Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"};
    _day = day;
    _text += fmt::format("\nDay {}, {}, with {} hints, {} lives and {} all-notes\n", day,
                         WeekDays[std::to_underlying(now.DayOfWeek())] + now.ToText(" yyyy-MM-dd HH:mm"),
                         Stock(Hints), Stock(Lives), Stock(AllNotes));
}

void Diary::Write(const std::string& what) {
    _text += "  " + what + "\n";
}

void Diary::Complain(const std::string& fault) {
    // The day is not part of the key, so a fault of day 4 that comes back on day 9 is listed under
    // day 4 alone.
    if (!_knownFaults.insert(fault).second) return;
    Write("FAULT: " + fault);
    _faults.push_back(fmt::format("day {}: {}", _day, fault));
}

bool Diary::Meet(const std::string& what) {
    // emplace leaves a known entry as it is, so the first day and win count last.
    return _meetings.emplace(what, Meeting{_day, CountOf("wins")}).second;
}

std::optional<Diary::Meeting> Diary::FirstMeeting(const std::string& what) const {
    const auto found = _meetings.find(what);
    return found == _meetings.end() ? std::nullopt : std::optional(found->second);
}

std::int64_t Diary::CountOf(const std::string& what) const {
    const auto found = _tally.find(what);
    return found == _tally.end() ? 0 : found->second;
}

void Diary::Earn(const std::string& source, const Items& items) {
    for (const auto& [item, amount] : items) Count(item + " from " + source, amount);
}

std::int64_t Diary::Stock(const std::string& item) const {
    // 3 from start, 2 from prizes, 1 from offers and 4 spent leave 2. A source of another name
    // would not enter the sum.
    return CountOf(item + " from start") + CountOf(item + " from prizes") + CountOf(item + " from offers") -
           CountOf(item + " spent");
}

std::string Describe(const Items& items) {
    std::vector<std::string> parts;
    for (const auto& [item, amount] : items) parts.push_back(fmt::format("{} {}", amount, item));
    return parts.empty() ? "nothing" : engine::Join(parts, ", ");
}

}  // namespace robot::year

/*
 * Keeps the state of the daily levels by global day number and builds the months of the calendar
 * from it. Writing a puzzle or a win also notes its month, and the constructor reads those notes
 * back from the storage. Lists of months begin as sets of global month numbers, which keeps them
 * sorted and without duplicates, and GetMonth then turns each into an InfoMonth by counting its
 * won days.
 */
#include "meta/daily/DailyInfo.h"

#include <algorithm>
#include <ranges>

#include "core/session/ISessionInfo.h"
#include "core/time/TimeProvider.h"
#include "core/utils/ListExtensions.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Numbers.h"
#include "meta/daily/DailyStorage.h"

namespace daily {

using namespace engine;
using data::InfoMonth;

namespace {

// A damaged date of the first session must not give a calendar of two thousand years.
constexpr std::int64_t MostMonths = 50 * 12;

// Numbers outside the range of DateTime could not be turned back into a date when the months are
// described.
bool IsMonthNumber(std::int64_t number) {
    return number >= ToGlobalMonth(DateTime()) && number <= ToGlobalMonth(DateTime(DateTime::MaxTicks));
}

}  // namespace

DailyInfo::DailyInfo(data::IDatabase& database, const Lazy<core::ISessionInfo>& session)
    : _storage(database.Get<DailyStorage>()), _session(session) {
    const std::string noted = _storage.PlayedMonths;
    // Empty or unreadable parts are skipped, so damage to one number does not cost the others.
    for (const auto part : noted | std::views::split(';')) {
        const std::optional<std::int64_t> number = ParseInt64(std::string_view(part));
        if (number && IsMonthNumber(*number)) _playedMonths.insert(*number);
    }
}

std::string DailyInfo::GetData(std::int64_t day) const {
    return _storage.DaysData.Get(day);
}

bool DailyInfo::HasData(std::int64_t day) const {
    return _storage.DaysData.HasValue(day);
}

void DailyInfo::SetData(std::int64_t day, const std::string& text) {
    _storage.DaysData.Set(day, text);
    NoteMonthOf(day);
}

void DailyInfo::RemoveData(std::int64_t day) {
    _storage.DaysData.DeleteValue(day);
}

bool DailyInfo::GetCompleted(std::int64_t day) const {
    return _storage.CompletedDays.Get(day);
}

// The win is written only when it changes, but the month is noted even for a day already won.
// Clearing a win leaves the month noted, which only adds a month that may count 0 days.
void DailyInfo::SetCompleted(std::int64_t day, bool isCompleted) {
    if (GetCompleted(day) != isCompleted) _storage.CompletedDays.Set(day, isCompleted);
    if (isCompleted) NoteMonthOf(day);
}

void DailyInfo::NoteMonthOf(std::int64_t day) {
    // The day must be checked before the insertion, as a negative one has no month to note. A
    // month already in the set ends the call here, so the text is written once per new month and
    // not for each day.
    if (day < 0 || !_playedMonths.insert(ToGlobalMonth(ToDateTimeFromGlobalDay(day))).second) return;
    _storage.PlayedMonths.SetValue(core::ListToString(_playedMonths));
}

InfoMonth DailyInfo::GetMonth(const DateTime& date) const {
    const DateTime first(date.Year(), date.Month(), 1);
    // The clock is read once, so that the current month, today and the last available day agree
    // even around midnight.
    const DateTime now = core::TimeProvider::Now();
    InfoMonth month{.Year = first.Year(),
                    .Month = first.Month(),
                    .DaysInMonth = DateTime::DaysInMonth(first.Year(), first.Month()),
                    .StartDay = ToGlobalDay(first),
                    .StartDayOfWeek = first.DayOfWeek(),
                    .IsCurrentMonth = ToGlobalMonth(now) == ToGlobalMonth(first),
                    .Today = ToGlobalDay(now)};
    // On the 10th, the current month has 10 days available, while any other month has all of its
    // days.
    month.MaxDayAvailable = month.IsCurrentMonth ? now.Day() : month.DaysInMonth;
    // Wins are counted over the whole month and not just up to today, so one stored for a later
    // day counts too.
    for (std::int64_t day = month.StartDay; day <= month.LastDay(); ++day)
        month.Completed += GetCompleted(day);
    return month;
}

DateTime DailyInfo::FirstDate() const {
    const std::int64_t now = ToGlobalMonth(core::TimeProvider::Now());
    // A first session in the year 1 gives the month 600 months ago, and one in the future gives
    // the current month.
    return ToDateTimeMonth(std::clamp(ToGlobalMonth(_session->FirstSessionTime()), now - MostMonths, now));
}

std::set<std::int64_t> DailyInfo::AvailableMonthNumbers() const {
    std::set<std::int64_t> numbers;
    const std::int64_t now = ToGlobalMonth(core::TimeProvider::Now());
    // Both ends are included: a first month 2 months ago gives 3 numbers.
    for (std::int64_t number = ToGlobalMonth(FirstDate()); number <= now; ++number) numbers.insert(number);
    return numbers;
}

std::vector<InfoMonth> DailyInfo::Describe(const std::set<std::int64_t>& monthNumbers) const {
    std::vector<InfoMonth> months;
    for (const std::int64_t number : monthNumbers) months.push_back(GetMonth(ToDateTimeMonth(number)));
    return months;
}

std::vector<InfoMonth> DailyInfo::AvailableMonths() const {
    return Describe(AvailableMonthNumbers());
}

std::vector<InfoMonth> DailyInfo::AllMonths() const {
    std::set<std::int64_t> numbers = AvailableMonthNumbers();
    // Played months may lie before the first session or after the current month, and those already
    // offered are not added twice.
    numbers.insert(_playedMonths.begin(), _playedMonths.end());
    return Describe(numbers);
}

std::set<std::int64_t> DailyInfo::AllCompletedDays() const {
    std::set<std::int64_t> days;
    for (const InfoMonth& month : AllMonths()) {
        for (std::int64_t day = month.StartDay; day <= month.LastDay(); ++day) {
            // Months and days both come in rising order, so the hint at the end lets each
            // insertion skip the search.
            if (GetCompleted(day)) days.insert(days.end(), day);
        }
    }
    return days;
}

}  // namespace daily

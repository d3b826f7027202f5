/*
 * Computes dates, zone changes and texts from a single count of ticks; year, month and day are
 * worked out from it anew at each call. Separate parts come in through `TicksOf`, which checks
 * them, and results of arithmetic through the constructor from ticks, which checks the range.
 * Changes between UTC and local time use one offset look-up for UTC ticks and another for local
 * ticks. `ToText` and `FromText` split a pattern by the same `NextPart`, and the ISO functions
 * build on them.
 */
#include "engine/base/DateTime.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <cstdlib>
#include <ctime>
#include <fmt/format.h>
#include <stdexcept>

#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"

namespace engine {

namespace {

// The ticks from 0001-01-01 to 1601-01-01, which are 584,388 days.
constexpr std::int64_t FileTimeEpochTicks = 504'911'232'000'000'000;
// The lower 62 bits. `MaxTicks` fits into them, which leaves the two highest bits free for the
// kind in `ToBinary`.
constexpr std::int64_t TicksMask = 0x3FFF'FFFF'FFFF'FFFF;

// The division drops the time of day. Zero ticks give 0001-01-01, which `TicksOf` uses as the day
// to count from.
std::chrono::sys_days DaysOf(std::int64_t ticks) {
    constexpr std::chrono::sys_days First = std::chrono::year(1) / 1 / 1;
    return First + std::chrono::days(ticks / TimeSpan::TicksPerDay);
}
std::chrono::year_month_day DateOf(std::int64_t ticks) {
    return DaysOf(ticks);
}

std::int64_t TicksOf(int year, int month, int day, int hour, int minute, int second) {
    const std::chrono::year_month_day date = std::chrono::year(year) / month / day;
    // `ok` refuses days such as 2023-02-29, but it would accept years outside 1 to 9999, so the
    // year has its own test.
    const bool isValid = year >= 1 && year <= 9999 && month > 0 && day > 0 && date.ok() && hour >= 0 &&
                         hour < 24 && minute >= 0 && minute < 60 && second >= 0 && second < 60;
    if (!isValid) {
        throw std::out_of_range(
            fmt::format("no such time: {}-{}-{} {}:{}:{}", year, month, day, hour, minute, second));
    }
    const std::int64_t days = (std::chrono::sys_days(date) - DaysOf(0)).count();
    return days * TimeSpan::TicksPerDay + ((hour * 60 + minute) * 60 + second) * TimeSpan::TicksPerSecond;
}

// Before 1970 the zone tables know mean local times of odd seconds, which no text format of ours can hold.
std::int64_t OffsetTicksAt(std::int64_t utcTicks) {
    // Moments before 1970 are moved up to its first second, and so all get the offset that held
    // then.
    const std::time_t seconds =
        std::max<std::int64_t>(utcTicks - DateTime::UnixEpochTicks, 0) / TimeSpan::TicksPerSecond;
    std::tm local{};
    localtime_r(&seconds, &local);
    // The system gives the offset in seconds, positive east of UTC: +03:00 is 10,800 seconds.
    return local.tm_gmtoff * TimeSpan::TicksPerSecond;
}

// A time that occurs twice, when clocks are set back, is taken as the later of the two.
std::int64_t OffsetTicksAtLocal(std::int64_t localTicks) {
    // The local ticks are first looked up as if they were UTC, then again at the moment which that
    // offset yields. In a zone that goes from +01:00 to +02:00 at 01:00 UTC, 01:30 local on that
    // day first finds +02:00, then, at 23:30 UTC of the day before, the right +01:00.
    const std::int64_t guess = OffsetTicksAt(localTicks);
    return OffsetTicksAt(localTicks - guess);
}

// A zone change close to either end of the calendar stops at that end, where the constructor would
// otherwise throw. This matters for the first moment, which stands for "none".
std::int64_t Clamped(std::int64_t ticks) {
    return std::clamp<std::int64_t>(ticks, 0, DateTime::MaxTicks);
}

constexpr std::array<std::string_view, 12> MonthNames = {"January",   "February", "March",    "April",
                                                         "May",       "June",     "July",     "August",
                                                         "September", "October",  "November", "December"};

// Returns the next letter group of a pattern, like "MM", or a single character that stands for itself.
std::string_view NextPart(std::string_view pattern) {
    // The pattern must not be empty, which the loops of both callers ensure. "yyyy-MM" comes out
    // as "yyyy", "-" and "MM".
    if (!std::string_view("yMdHmsf").contains(pattern[0])) return pattern.substr(0, 1);
    return pattern.substr(0, std::min(pattern.find_first_not_of(pattern[0]), pattern.size()));
}

// Takes as many digits as it can, up to `most`, off the front of the text. With fewer than `least`
// it returns nothing and leaves the text as it was.
std::optional<int> TakeDigits(std::string_view& text, std::size_t least, std::size_t most) {
    std::size_t count = 0;
    int value = 0;
    while (count < text.size() && count < most && text[count] >= '0' && text[count] <= '9') {
        value = value * 10 + (text[count++] - '0');
    }
    if (count < least) return std::nullopt;
    text.remove_prefix(count);
    return value;
}

bool Take(std::string_view& text, char expected) {
    if (text.empty() || text[0] != expected) return false;
    text.remove_prefix(1);
    return true;
}

// The fraction after the seconds: up to seven digits; more are accepted and dropped.
std::optional<std::int64_t> TakeFraction(std::string_view& text) {
    // A missing fraction is not an error but counts as zero; a point without digits after it is
    // refused.
    if (!Take(text, '.')) return 0;
    const std::size_t digits = std::min(text.find_first_not_of("0123456789"), text.size());
    if (digits == 0) return std::nullopt;
    std::int64_t ticks = 0;
    // Places beyond the written digits count as zeros, so ".5" gives 5,000,000 ticks, half a
    // second.
    for (std::size_t i = 0; i < 7; ++i) ticks = ticks * 10 + (i < digits ? text[i] - '0' : 0);
    text.remove_prefix(digits);
    return ticks;
}

// Reads what follows the time in an ISO text. With nothing there, the time keeps its kind.
std::optional<DateTime> WithZone(DateTime time, std::string_view zone) {
    if (zone.empty()) return time;
    if (zone == "Z") return time.WithKind(DateTimeKind::Utc);
    const bool isWest = zone[0] == '-';
    if (!Take(zone, isWest ? '-' : '+')) return std::nullopt;
    const auto hours = TakeDigits(zone, 2, 2);
    // The result is ignored because the colon may be absent: "+0300" reads like "+03:00".
    Take(zone, ':');
    const auto minutes = TakeDigits(zone, 2, 2);
    if (!hours || !minutes || !zone.empty()) return std::nullopt;
    const std::int64_t offset = (*hours * 60 + *minutes) * TimeSpan::TicksPerMinute;
    // An offset east of UTC is subtracted: 07:41 at +03:00 is 04:41 UTC, which then becomes local
    // time in the zone of this machine.
    return DateTime(Clamped(time.Ticks() + (isWest ? offset : -offset)), DateTimeKind::Utc).ToLocal();
}

}  // namespace

TimeSpan TimeSpan::Of(double count, std::int64_t unit) {
    // Fractions of a unit are kept down to a whole tick: 1.5 seconds become 15,000,000 ticks.
    return TimeSpan(RoundHalfAwayFromZero(count * static_cast<double>(unit)));
}

DateTime::DateTime(std::int64_t ticks, DateTimeKind kind) : _ticks(ticks), _kind(kind) {
    if (ticks < 0 || ticks > MaxTicks) throw std::out_of_range(fmt::format("no such time: {} ticks", ticks));
}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, DateTimeKind kind)
    : _ticks(TicksOf(year, month, day, hour, minute, second)), _kind(kind) {}

DateTime DateTime::UtcNow() {
    // The time comes from `UtcTicks`, so `StopClocks` also holds `Now` and `Today` still.
    return DateTime(UtcTicks(), DateTimeKind::Utc);
}
DateTime DateTime::Now() {
    return UtcNow().ToLocal();
}

int DateTime::Year() const {
    return static_cast<int>(DateOf(_ticks).year());
}
int DateTime::Month() const {
    return static_cast<int>(static_cast<unsigned>(DateOf(_ticks).month()));
}
int DateTime::Day() const {
    return static_cast<int>(static_cast<unsigned>(DateOf(_ticks).day()));
}
DayOfWeek DateTime::DayOfWeek() const {
    // The encoding counts from Sunday as 0, so the order of the values in the enum must stay as it
    // is.
    return static_cast<engine::DayOfWeek>(std::chrono::weekday(DaysOf(_ticks)).c_encoding());
}

int DateTime::DaysInMonth(int year, int month) {
    if (month < 1 || month > 12) throw std::out_of_range(fmt::format("no such month: {}", month));
    return static_cast<int>(
        static_cast<unsigned>((std::chrono::year(year) / month / std::chrono::last).day()));
}

DateTime DateTime::operator+(TimeSpan span) const {
    std::int64_t ticks = 0;
    // Overflow of a signed integer is undefined, so it is caught here before the constructor can
    // check the range of the calendar.
    if (__builtin_add_overflow(_ticks, span.Ticks(), &ticks)) throw std::out_of_range("beyond the calendar");
    return DateTime(ticks, _kind);
}

DateTime DateTime::AddMonths(std::int64_t months) const {
    // Months are counted from January of year 0. One month after 2024-01-31 is number 24,289,
    // which splits into year 2024 and remainder 1, February; the day then drops to 29.
    const std::int64_t month = std::int64_t{Year()} * 12 + Month() - 1 + months;
    // Number 12 is January of year 1, and 120,000 would be January of year 10000.
    if (month < 12 || month >= std::int64_t{10'000} * 12) throw std::out_of_range("beyond the calendar");
    const int newYear = static_cast<int>(month / 12);
    const int newMonth = static_cast<int>(month % 12) + 1;
    const DateTime date(newYear, newMonth, std::min(Day(), DaysInMonth(newYear, newMonth)));
    return DateTime(date._ticks + TimeOfDay().Ticks(), _kind);
}

TimeSpan DateTime::UtcOffset() const {
    return TimeSpan(_kind == DateTimeKind::Utc ? OffsetTicksAt(_ticks) : OffsetTicksAtLocal(_ticks));
}
DateTime DateTime::ToUtc() const {
    if (_kind == DateTimeKind::Utc) return *this;
    return DateTime(Clamped(_ticks - OffsetTicksAtLocal(_ticks)), DateTimeKind::Utc);
}
DateTime DateTime::ToLocal() const {
    if (_kind == DateTimeKind::Local) return *this;
    return DateTime(Clamped(_ticks + OffsetTicksAt(_ticks)), DateTimeKind::Local);
}

std::int64_t DateTime::ToUnixMilliseconds() const {
    // Both sides are divided before the subtraction, so that times before 1970 round down as well:
    // one tick before the epoch gives -1, where dividing the difference would give 0.
    return ToUtc()._ticks / TimeSpan::TicksPerMillisecond - UnixEpochTicks / TimeSpan::TicksPerMillisecond;
}
DateTime DateTime::FromUnixMilliseconds(std::int64_t milliseconds) {
    std::int64_t ticks = 0;
    if (__builtin_mul_overflow(milliseconds, TimeSpan::TicksPerMillisecond, &ticks)) {
        throw std::out_of_range("beyond the calendar");
    }
    return DateTime(UnixEpochTicks, DateTimeKind::Utc) + TimeSpan(ticks);
}
std::int64_t DateTime::ToFileTime() const {
    return ToUtc()._ticks - FileTimeEpochTicks;
}
DateTime DateTime::FromFileTime(std::int64_t fileTime) {
    return DateTime(FileTimeEpochTicks, DateTimeKind::Utc) + TimeSpan(fileTime);
}

std::int64_t DateTime::ToBinary() const {
    // Local times are stored by their UTC ticks, so that the same moment comes back when the data
    // is read in another zone.
    const std::int64_t ticks = _kind == DateTimeKind::Local ? ToUtc()._ticks : _ticks;
    return static_cast<std::int64_t>(static_cast<std::uint64_t>(ticks) | static_cast<std::uint64_t>(_kind)
                                                                             << 62);
}
DateTime DateTime::FromBinary(std::int64_t data) {
    // The two bits can hold 3, which is no kind; it is read as 2, local.
    const auto kind = std::min<std::uint64_t>(static_cast<std::uint64_t>(data) >> 62, 2);
    const DateTime time(data & TicksMask, static_cast<DateTimeKind>(kind));
    // At this point a local time still carries UTC ticks. It must be marked as UTC first, since
    // `ToLocal` returns a time of local kind unchanged.
    return time._kind == DateTimeKind::Local ? time.WithKind(DateTimeKind::Utc).ToLocal() : time;
}

std::string DateTime::ToIso() const {
    std::string text = ToText("yyyy-MM-ddTHH:mm:ss");
    if (const std::int64_t fraction = _ticks % TimeSpan::TicksPerSecond; fraction != 0) {
        // The leading zeros must be there before the trailing ones are cut: 500,000 ticks are
        // "0500000" and then "05".
        std::string digits = PaddedText(fraction, 7);
        digits.resize(digits.find_last_not_of('0') + 1);
        text += "." + digits;
    }
    if (_kind == DateTimeKind::Utc) return text + "Z";
    if (_kind == DateTimeKind::None) return text;
    const std::int64_t minutes = UtcOffset().Ticks() / TimeSpan::TicksPerMinute;
    // The sign is written separately and both parts are taken from the absolute value: -210
    // minutes become "-03:30".
    return text + fmt::format("{}{:02}:{:02}", minutes < 0 ? '-' : '+', std::abs(minutes) / 60,
                              std::abs(minutes) % 60);
}

std::optional<DateTime> DateTime::FromIso(std::string_view text) {
    constexpr std::string_view Pattern = "yyyy-MM-ddTHH:mm:ss";
    const auto seconds = FromText(text.substr(0, Pattern.size()), Pattern);
    if (!seconds) return std::nullopt;
    // A match proves that the text held all 19 characters of the pattern, so this much can be
    // removed.
    text.remove_prefix(Pattern.size());
    const auto fraction = TakeFraction(text);
    if (!fraction) return std::nullopt;
    return WithZone(*seconds + TimeSpan(*fraction), text);
}

std::string DateTime::ToText(std::string_view pattern) const {
    std::string text;
    while (!pattern.empty()) {
        const std::string_view part = NextPart(pattern);
        const int length = static_cast<int>(part.size());
        pattern.remove_prefix(part.size());
        switch (part[0]) {
            case 'y':
                text += PaddedText(length == 2 ? Year() % 100 : Year(), length);
                break;
            case 'M':
                // One or two letters give the number, three the first three letters of the name,
                // more the whole name.
                text += length < 3 ? PaddedText(Month(), length)
                                   : MonthNames[Month() - 1].substr(0, length == 3 ? 3 : std::string::npos);
                break;
            case 'd':
                text += PaddedText(Day(), length);
                break;
            case 'H':
                text += PaddedText(Hour(), length);
                break;
            case 'm':
                text += PaddedText(Minute(), length);
                break;
            case 's':
                text += PaddedText(Second(), length);
                break;
            case 'f':
                // The fraction is cut, not rounded: 0.9996 seconds by "fff" give "999".
                text += PaddedText(_ticks % TimeSpan::TicksPerSecond, 7).substr(0, length);
                break;
            default:
                text += part;
        }
    }
    return text;
}

std::optional<DateTime> DateTime::FromText(std::string_view text, std::string_view pattern) {
    // Parts that the pattern lacks keep these values, so a time read by "HH:mm" falls on
    // 0001-01-01.
    int year = 1, month = 1, day = 1, hour = 0, minute = 0, second = 0;
    while (!pattern.empty()) {
        const std::string_view part = NextPart(pattern);
        pattern.remove_prefix(part.size());
        int* const target = part[0] == 'y'   ? &year
                            : part[0] == 'M' ? &month
                            : part[0] == 'd' ? &day
                            : part[0] == 'H' ? &hour
                            : part[0] == 'm' ? &minute
                            : part[0] == 's' ? &second
                                             : nullptr;
        if (!target) {
            if (!Take(text, part[0])) return std::nullopt;
            continue;
        }
        // A single letter takes one or two digits, so "d" reads both "5" and "15", while "dd"
        // needs two and "yyyy" exactly four.
        const auto number = TakeDigits(text, part.size(), std::max<std::size_t>(part.size(), 2));
        if (!number) return std::nullopt;
        *target = *number;
    }
    if (!text.empty()) return std::nullopt;
    // Digits can fit the pattern and still name no date, such as 2023-02-30. The caller gets an
    // empty result for these too, not an exception.
    try {
        return DateTime(year, month, day, hour, minute, second);
    } catch (const std::out_of_range&) {
        return std::nullopt;
    }
}

}  // namespace engine

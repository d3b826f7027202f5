#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// A length of time in ticks of 100 ns.
class TimeSpan {
public:
    static constexpr std::int64_t TicksPerMillisecond = 10'000;
    static constexpr std::int64_t TicksPerSecond = 1000 * TicksPerMillisecond;
    static constexpr std::int64_t TicksPerMinute = 60 * TicksPerSecond;
    static constexpr std::int64_t TicksPerHour = 60 * TicksPerMinute;
    static constexpr std::int64_t TicksPerDay = 24 * TicksPerHour;

    constexpr TimeSpan() = default;
    constexpr explicit TimeSpan(std::int64_t ticks) : _ticks(ticks) {}
    static TimeSpan FromDays(double days) { return Of(days, TicksPerDay); }
    static TimeSpan FromHours(double hours) { return Of(hours, TicksPerHour); }
    static TimeSpan FromMinutes(double minutes) { return Of(minutes, TicksPerMinute); }
    static TimeSpan FromSeconds(double seconds) { return Of(seconds, TicksPerSecond); }
    static TimeSpan FromMilliseconds(double milliseconds) { return Of(milliseconds, TicksPerMillisecond); }

    constexpr std::int64_t Ticks() const { return _ticks; }
    // These return the parts as a clock shows them: 0 to 23 hours, 0 to 59 minutes; negative for a negative
    // span.
    constexpr int Days() const { return static_cast<int>(_ticks / TicksPerDay); }
    constexpr int Hours() const { return static_cast<int>(_ticks / TicksPerHour % 24); }
    constexpr int Minutes() const { return static_cast<int>(_ticks / TicksPerMinute % 60); }
    constexpr int Seconds() const { return static_cast<int>(_ticks / TicksPerSecond % 60); }
    constexpr int Milliseconds() const { return static_cast<int>(_ticks / TicksPerMillisecond % 1000); }
    // These return the whole span in one unit.
    constexpr double TotalDays() const { return static_cast<double>(_ticks) / TicksPerDay; }
    constexpr double TotalHours() const { return static_cast<double>(_ticks) / TicksPerHour; }
    constexpr double TotalMinutes() const { return static_cast<double>(_ticks) / TicksPerMinute; }
    constexpr double TotalSeconds() const { return static_cast<double>(_ticks) / TicksPerSecond; }

    constexpr TimeSpan operator+(TimeSpan other) const { return TimeSpan(_ticks + other._ticks); }
    constexpr TimeSpan operator-(TimeSpan other) const { return TimeSpan(_ticks - other._ticks); }
    constexpr TimeSpan operator-() const { return TimeSpan(-_ticks); }
    constexpr auto operator<=>(const TimeSpan&) const = default;

private:
    static TimeSpan Of(double count, std::int64_t unit);

    std::int64_t _ticks = 0;
};

// `None` means that the time zone is not known.
enum class DateTimeKind { None, Utc, Local };
enum class DayOfWeek { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday };

// A moment of the proleptic Gregorian calendar, from year 1 to 9999, as 100 ns ticks since 0001-01-01. The
// first moment stands for "none". Comparisons use the ticks only, never the kind. What lies outside the
// calendar throws `std::out_of_range`.
class DateTime {
public:
    static constexpr std::int64_t MaxTicks = 3'155'378'975'999'999'999;
    static constexpr std::int64_t UnixEpochTicks = 621'355'968'000'000'000;

    constexpr DateTime() = default;
    explicit DateTime(std::int64_t ticks, DateTimeKind kind = DateTimeKind::None);
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0,
             DateTimeKind kind = DateTimeKind::None);

    // Returns the local time of the wall clock.
    static DateTime Now();
    static DateTime UtcNow();
    static DateTime Today() { return Now().Date(); }

    constexpr std::int64_t Ticks() const { return _ticks; }
    constexpr DateTimeKind Kind() const { return _kind; }
    int Year() const;
    int Month() const;
    int Day() const;
    engine::DayOfWeek DayOfWeek() const;
    int Hour() const { return TimeOfDay().Hours(); }
    int Minute() const { return TimeOfDay().Minutes(); }
    int Second() const { return TimeOfDay().Seconds(); }
    int Millisecond() const { return TimeOfDay().Milliseconds(); }
    DateTime Date() const { return DateTime(_ticks - _ticks % TimeSpan::TicksPerDay, _kind); }
    constexpr TimeSpan TimeOfDay() const { return TimeSpan(_ticks % TimeSpan::TicksPerDay); }
    static int DaysInMonth(int year, int month);

    DateTime operator+(TimeSpan span) const;
    DateTime operator-(TimeSpan span) const { return *this + -span; }
    constexpr TimeSpan operator-(DateTime other) const { return TimeSpan(_ticks - other._ticks); }
    DateTime AddDays(double days) const { return *this + TimeSpan::FromDays(days); }
    DateTime AddHours(double hours) const { return *this + TimeSpan::FromHours(hours); }
    DateTime AddMinutes(double minutes) const { return *this + TimeSpan::FromMinutes(minutes); }
    DateTime AddSeconds(double seconds) const { return *this + TimeSpan::FromSeconds(seconds); }
    // Keeps the day of the month, or takes the last day if the new month is shorter.
    DateTime AddMonths(std::int64_t months) const;
    DateTime AddYears(int years) const { return AddMonths(std::int64_t{12} * years); }

    constexpr std::strong_ordering operator<=>(const DateTime& other) const {
        return _ticks <=> other._ticks;
    }
    constexpr bool operator==(const DateTime& other) const { return _ticks == other._ticks; }

    // Returns the zone's offset at this moment. A time without a kind counts as local.
    TimeSpan UtcOffset() const;
    // A time without a kind counts as local for `ToUtc` and as UTC for `ToLocal`.
    DateTime ToUtc() const;
    DateTime ToLocal() const;
    DateTime WithKind(DateTimeKind kind) const { return DateTime(_ticks, kind); }

    std::int64_t ToUnixMilliseconds() const;
    static DateTime FromUnixMilliseconds(std::int64_t milliseconds);
    // Returns the ticks of 100 ns since 1601, in UTC.
    std::int64_t ToFileTime() const;
    static DateTime FromFileTime(std::int64_t fileTime);
    // Returns the ticks with the kind in the two highest bits; a local time is kept as its UTC ticks.
    std::int64_t ToBinary() const;
    static DateTime FromBinary(std::int64_t data);

    // "2024-03-05T07:41:02.5+03:00": the fraction without trailing zeros, "Z" for UTC, nothing without kind.
    std::string ToIso() const;
    // A text with an offset gives the local time of that moment.
    static std::optional<DateTime> FromIso(std::string_view text);

    // Formats the date by a pattern of yyyy, MMMM (English name), MMM, MM, M, dd, d, HH, mm, ss, fff; all
    // else stands for itself.
    std::string ToText(std::string_view pattern) const;
    // Reads what `ToText` wrote by a pattern without names.
    static std::optional<DateTime> FromText(std::string_view text, std::string_view pattern);

private:
    std::int64_t _ticks = 0;
    DateTimeKind _kind = DateTimeKind::None;
};

}  // namespace engine

/*
 * Exercises date values through their ISO, pattern, Unix, file time and binary forms, and the
 * calendar and time span arithmetic beside them. Results that depend on local time hold only in
 * one zone, so those tests first create an InZone, which changes TZ for the whole process until it
 * is destroyed. The stopped clock is shared in the same way and has to be released at the end of
 * its test.
 */
#include <cstdlib>
#include <ctime>
#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/base/DateTime.h"
#include "engine/base/DateTimeExtensions.h"

namespace engine {
namespace {

// Runs a test in a time zone of its own.
class InZone {
public:
    explicit InZone(const char* zone) {
        setenv("TZ", zone, 1);
        tzset();
    }
    // Removes TZ altogether, so a value set before the test is not restored.
    ~InZone() {
        unsetenv("TZ");
        tzset();
    }
};

TEST(DateTime, WritesAndReadsIsoTexts) {
    const InZone zone("Europe/Berlin");
    const struct {
        const char* text;
        DateTimeKind kind;
    } cases[] = {
        {"0001-01-01T00:00:00", DateTimeKind::None},
        {"2024-02-29T23:59:59.1234567", DateTimeKind::None},
        {"2024-03-05T07:41:02.5Z", DateTimeKind::Utc},
        {"2024-03-05T07:41:02.05+01:00", DateTimeKind::Local},
        {"2024-07-05T07:41:02+02:00", DateTimeKind::Local},
    };
    // The offsets in the table are Berlin's own, +01:00 in March and +02:00 in July, so each text
    // comes back unchanged.
    for (const auto& [text, kind] : cases) {
        const auto time = DateTime::FromIso(text);
        ASSERT_TRUE(time) << text;
        EXPECT_EQ(time->Kind(), kind) << text;
        EXPECT_EQ(time->ToIso(), text);
    }
    // A foreign offset is converted to the local zone: 07:41:02-03:30 is 11:11:02 UTC, which is
    // 12:11:02 in Berlin.
    EXPECT_EQ(DateTime::FromIso("2024-03-05T07:41:02-03:30")->ToIso(), "2024-03-05T12:11:02+01:00");
    for (const char* text :
         {"", "2024-03-05", "2023-02-29T00:00:00", "2024-03-05T24:00:00", "2024-03-05T07:41:02.",
          "2024-03-05T07:41:02x", "2024-03-05T07:41:02+1", "2024-03-05 07:41:02"}) {
        EXPECT_FALSE(DateTime::FromIso(text)) << text;
    }
}

TEST(DateTime, ConvertsToTheOtherForms) {
    const InZone zone("America/New_York");
    const DateTime utc(2024, 3, 5, 12, 0, 0, DateTimeKind::Utc);
    EXPECT_EQ(utc.ToUnixMilliseconds(), 1709640000000);
    EXPECT_EQ(DateTime::FromUnixMilliseconds(1709640000000), utc);
    EXPECT_EQ(utc.ToFileTime(), 133541136000000000);
    EXPECT_EQ(DateTime::FromFileTime(utc.ToFileTime()), utc);
    const DateTime local = utc.ToLocal();
    EXPECT_EQ(local.Hour(), 7);
    // The top two bits of the binary form hold the kind, and 2 stands for local.
    EXPECT_EQ(static_cast<std::uint64_t>(local.ToBinary()) >> 62, 2u);
    for (const DateTime& time : {utc, local, DateTime(2024, 7, 1)}) {
        const DateTime back = DateTime::FromBinary(time.ToBinary());
        EXPECT_EQ(back, time);
        // Equality ignores the kind, so a kind lost on the way through the binary form would show
        // only here.
        EXPECT_EQ(back.Kind(), time.Kind());
    }
    EXPECT_EQ(local, DateTime(2024, 3, 5, 7)) << "comparison ignores the kind";
}

TEST(DateTime, KnowsTheCalendar) {
    const DateTime day(2024, 2, 29);
    EXPECT_EQ(day.DayOfWeek(), DayOfWeek::Thursday);
    EXPECT_EQ(DateTime().DayOfWeek(), DayOfWeek::Monday);
    // 2025 has no 29 February, so the day is clamped to the 28th.
    EXPECT_EQ(day.AddYears(1), DateTime(2025, 2, 28));
    EXPECT_EQ(day.AddDays(1).Month(), 3);
    // Global days count from 0 at 0001-01-01.
    EXPECT_EQ(ToGlobalDay(day), 738944);
    EXPECT_EQ(ToDateTimeFromGlobalDay(738944), day);
    EXPECT_EQ(ToDateTimeMonth(ToGlobalMonth(day)), DateTime(2024, 2, 1));
    EXPECT_THROW(DateTime(2023, 2, 29), std::out_of_range);
    EXPECT_THROW(DateTime(std::int64_t{-1}), std::out_of_range);
    EXPECT_THROW(DateTime().AddDays(-1), std::out_of_range);
}

TEST(DateTime, WritesAndReadsPatterns) {
    const DateTime time(2024, 3, 5, 7, 4, 9);
    EXPECT_EQ(time.ToText("dd_MM_yyyy"), "05_03_2024");
    EXPECT_EQ(time.ToText("MM / yyyy"), "03 / 2024");
    EXPECT_EQ(time.ToText("d MMMM yyyy, MMM"), "5 March 2024, Mar");
    EXPECT_EQ(time.ToText("dd.MM.yyyy HH:mm:ss"), "05.03.2024 07:04:09");
    EXPECT_EQ(DateTime::FromText("05_03_2024", "dd_MM_yyyy"), time.Date());
    for (const char* text : {"5_3_2024", "05_13_2024", "05_03_2024 ", "05-03-2024"}) {
        EXPECT_FALSE(DateTime::FromText(text, "dd_MM_yyyy")) << text;
    }
}

TEST(DateTime, FollowsAStoppedClock) {
    const InZone zone("Asia/Kolkata");
    StopClocks(DateTime(2024, 3, 5, 23, 0, 0).Ticks());
    AdvanceStoppedClocks(60);
    // The clock stands at 23:00 UTC; 60 seconds later it is 23:01, and adding 5:30 gives 04:31 on
    // the next day.
    EXPECT_EQ(DateTime::Now().ToIso(), "2024-03-06T04:31:00+05:30");
    ReleaseClocks();
}

TEST(TimeSpan, SplitsIntoPartsAndTotals) {
    const TimeSpan span = TimeSpan::FromHours(49.5);
    EXPECT_EQ(span.Days(), 2);
    EXPECT_EQ(span.Hours(), 1);
    EXPECT_EQ(span.Minutes(), 30);
    EXPECT_EQ(span.TotalHours(), 49.5);
    // Negation turns the sign of the parts too: 49.5 hours split into 2 days, 1 hour and 30
    // minutes, and the negated span has -30 minutes.
    EXPECT_EQ((-span).Minutes(), -30);
}

}  // namespace
}  // namespace engine

/*
 * Checks the rules of the daily win streak, from counting days to the calendar and the week strip.
 * The fixture binds a clock of its own into a container on top of the stage's services, so that a
 * test can choose the day. Wins and passing days go through the service, which stores the history
 * as ranges of days and raises an event for a change. The fixture joins these events into one
 * string, so their order is checked along with their number.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/time/TimeProvider.h"
#include "data/snapshot/Snapshot.h"
#include "engine/base/Log.h"
#include "features/collections/achievements/AchievementsManager.h"
#include "features/collections/achievements/saving/IAchievementsStorage.h"
#include "features/collections/streaks/StreakService.h"
#include "features/collections/streaks/StreaksAchievementHandler.h"
#include "features/collections/streaks/StreaksCheatsBuilder.h"
#include "features/collections/streaks/StreaksRewardsConfig.h"
#include "features/collections/streaks/record/StreakDataSerializer.h"
#include "features/collections/streaks/record/StreakSnapshotProvider.h"
#include "features/collections/streaks/record/StreaksDataStorage.h"
#include "features/collections/streaks/record/StreaksStorage.h"
#include "features/collections/streaks/screen/StreakCalendarInfoProvider.h"
#include "features/collections/streaks/views/StreakWeek.h"

namespace streaks {
namespace {

using engine::DateTime;
using engine::DayOfWeek;
using History = std::vector<StreakData>;

// The 3rd is a Monday.
DateTime March(int day, int hour = 12) {
    return {2025, 3, day, hour};
}

class StreakRules : public testing::Test {
protected:
    // The clock is bound before the service is resolved, so that the service gets this clock. The
    // subscription comes after OnAppLoaded, so events raised while loading are not noted.
    StreakRules() {
        run.BindInstance(clock).As<core::ITimeProvider>();
        run.Bind<StreakService>().AsSelf().As<IStreakService>();
        run.Bind<StreakSnapshotProvider>();
        run.Bind<StreaksCheatsBuilder>();
        service = &run.Resolve<StreakService>();
        service->OnAppLoaded();
        service->StreakUpdated.Subscribe(service, [this](const StreakUpdateData& data) {
            // An event is noted as the length of the current streak or as "broken", and a restore
            // adds "restored" without a space, as in "2restored ".
            events += !data.CurrentStreak ? "broken" : std::to_string(data.CurrentStreak->StreakDays());
            events += data.IsRecovery ? "restored " : " ";
        });
    }

    // The time is set before the event is raised, because listeners ask the clock for the new day.
    // Tests that set clock.now directly change the time without telling anyone.
    void GoTo(DateTime time) {
        clock.now = time;
        clock.DayPassed.Raise();
    }
    void WinOn(std::initializer_list<int> days) {
        for (const int day : days) {
            GoTo(March(day));
            service->RegisterTodayStreak();
        }
    }
    // Hands the text to the snapshot provider as if it came from a cloud save; the second argument
    // stays null.
    void Download(const std::string& text) {
        run.Resolve<StreakSnapshotProvider>().Read(
            data::Snapshot().WriteNested("Progression", "Streaks", text), nullptr);
    }
    StreaksStorage& Storage() { return stage.Get<data::IDatabase>().Get<StreaksStorage>(); }

    struct Clock final : core::ITimeProvider {
        DateTime Now() const override { return now; }
        DateTime now = March(3);
    };
    core::ProjectStage stage;
    Clock clock;
    // The container refers to the clock and to the stage's services. Being declared after them, it
    // is destroyed before them.
    engine::Container run{&stage.services};
    StreakService* service = nullptr;
    std::string events;
};

TEST_F(StreakRules, ADayCountsOnceAndAWholeDayWithoutAWinBreaksTheStreak) {
    // The second win on the 3rd raises no event.
    WinOn({3, 3, 4});
    // The 5th is not over yet, so a win could still continue the streak.
    GoTo(March(5, 23));
    EXPECT_EQ(service->CurrentDays(), 2);
    // While the very first streak is running there is no earlier one to compare with, and the
    // record is -1.
    EXPECT_EQ(service->Record(), -1);
    GoTo(March(6, 0));
    EXPECT_FALSE(service->CurrentStreak());
    EXPECT_EQ(service->Record(), 2);
    WinOn({7});
    // The second "broken" comes from the 7th: a new day without a running streak is reported
    // before the win starts a streak.
    EXPECT_EQ(events, "1 2 broken broken 1 ");
    // Days are stored as numbers, with 739312 for March 3, and the end day belongs to the streak.
    // A streak of one day therefore has equal ends.
    EXPECT_EQ(Storage().Streaks.Value(),
              R"([{"_startDay":739312,"_endDay":739313},{"_startDay":739316,"_endDay":739316}])");
}

TEST_F(StreakRules, AClockSetBackCountsNoDayTwiceAndBreaksNothing) {
    // The wins on the 4th and the repeated 10th and 11th add nothing, and the 12th continues the
    // streak as its third day.
    WinOn({10, 11, 4, 10, 11, 12});
    EXPECT_EQ(events, "1 2 3 ");
}

TEST_F(StreakRules, OnlyAStreakThatBeatsAnEarlierOneIsARecord) {
    WinOn({3, 4});
    // Two days are the longest so far, but there is no earlier streak to beat.
    EXPECT_FALSE(service->IsRecord());
    WinOn({7, 8});
    // Equal length is not enough; the third day on the 9th makes the record.
    EXPECT_FALSE(service->IsRecord());
    WinOn({9});
    EXPECT_TRUE(service->IsRecord());
    WinOn({20});
    GoTo(March(25));
    EXPECT_EQ(service->Record(), 3);
}

TEST_F(StreakRules, ARestoreAddsYesterdayAndOnlyToAStreakThatHasJustBroken) {
    // With no history there is nothing to restore, and the call must have no effect.
    service->RecoverStreak();
    WinOn({3});
    GoTo(March(5));
    // The missed 4th is filled in, so the streak has two days, and the win on the 5th makes three.
    service->RecoverStreak();
    WinOn({5});
    service->RecoverStreak();  // after a win
    GoTo(March(9));
    service->RecoverStreak();  // later than any video ends
    EXPECT_EQ(events, "1 broken 2restored 3 broken ");
    EXPECT_EQ(service->Streaks(), History{StreakData(March(3), March(5))});
    EXPECT_FALSE(service->CurrentStreak());
}

TEST_F(StreakRules, AWinBeforeTheRestoreIsJoinedAndNoOtherStreakIsTouched) {
    struct Case {
        History before;
        History after;
        // The day on which the player confirms the restore, which may be later than the 8th on
        // which it was offered.
        int answerDay = 8;
    };
    const auto days = [](int first, int last) { return StreakData(March(first), March(last)); };
    // One missed day can be filled: 3 to 6 and 8 become 3 to 8. A gap of two days stays, and so
    // does a history with days that lie in the future.
    for (const auto& [before, after, answerDay] : {
             Case{{days(3, 6), days(8, 8)}, {days(3, 8)}},
             Case{{days(3, 6), days(8, 8)}, {days(3, 8)}, 9},  // the video ends after midnight
             Case{{days(1, 4), days(6, 6), days(8, 8)}, {days(1, 4), days(6, 8)}},
             Case{{days(3, 5), days(8, 8)}, {days(3, 5), days(8, 8)}},
             Case{{days(3, 6), days(20, 20)}, {days(3, 6), days(20, 20)}},  // the clock was ahead
             Case{{days(3, 6), days(8, 8), days(20, 20)}, {days(3, 6), days(8, 8), days(20, 20)}},
         }) {
        clock.now = March(8);
        run.Resolve<IStreaksDataStorage>().Save(before);
        // An offer must be made exactly when the restore would change something, so the expected
        // answer follows from the two histories.
        EXPECT_EQ(service->RecoverableStreak().has_value(), before != after);
        clock.now = March(answerDay);
        service->RecoverStreak();
        EXPECT_EQ(StreakDataSerializer().Deserialize(Storage().Streaks.Value()), after);
    }
}

TEST_F(StreakRules, ThePercentRankRisesWithTheDays) {
    EXPECT_EQ(service->StreakPercentRank(), 0);
    // The rank stops at 99, which 50 days reach and 400 do not exceed.
    for (const auto& [days, rank] :
         {std::pair{1, 36}, {2, 42}, {3, 48}, {7, 65}, {14, 84}, {30, 97}, {50, 99}, {400, 99}}) {
        run.Resolve<StreaksCheatsBuilder>().SetStreak(days);
        EXPECT_EQ(service->StreakPercentRank(), rank) << days;
    }
}

TEST_F(StreakRules, ATestersStreakReplacesWhatItOverlapsAndCanBeReadBack) {
    WinOn({3, 4, 10, 11, 12});
    StreaksCheatsBuilder& cheats = run.Resolve<StreaksCheatsBuilder>();
    for (const int days : {5, 1}) {
        cheats.SetStreak(days);
        // None of these lengths gives a valid streak: two are below 1, one would start before the
        // first possible date, and the smallest int cannot even be negated. They must leave the
        // last good streak in place.
        for (const int refused : {0, -3, 2'000'000'000, std::numeric_limits<int>::min()})
            cheats.SetStreak(refused);
        // The new streak ends today, on the 12th, so five days start on the 8th. The older streak
        // of the 3rd and 4th is not overlapped and stays.
        EXPECT_EQ(StreakDataSerializer().Deserialize(Storage().Streaks.Value()),
                  (History{{March(3), March(4)}, {March(13 - days), March(12)}}));
    }
}

TEST_F(StreakRules, AHistoryFromTheCloudBringsItsRecordAndRunsOnIfItIsNotBroken) {
    const std::string text = StreakDataSerializer().Serialize({{March(1), March(4)}, {March(9), March(10)}});
    Storage().RecoverDialogDate.SetValue(March(3));
    // The history ends on the 10th. On the 11th it is still running, and on the 12th a whole day
    // has been missed.
    clock.now = March(11);
    Download(text);
    EXPECT_EQ(service->CurrentDays(), 2);
    // The record comes from the four days of the earlier streak, though the running one has two.
    EXPECT_EQ(service->Record(), 4);
    EXPECT_TRUE(Storage().Unlocked);
    // The date kept for the restore dialog belonged to the old history and is cleared with it.
    EXPECT_FALSE(Storage().RecoverDialogDate.HasValue());

    clock.now = March(12);
    Download(text);
    EXPECT_FALSE(service->CurrentStreak());

    Download("");
    EXPECT_EQ(service->Streaks(), History());
    EXPECT_EQ(service->Record(), 0);
    // Taking over a history raises no event, not even when the streak turns out to be broken.
    EXPECT_EQ(events, "");
}

TEST_F(StreakRules, AnUnreadableHistoryFromTheCloudIsLoggedAndChangesNothing) {
    WinOn({3, 4, 7});
    const std::string before = Storage().Streaks;
    // Besides broken JSON and wrong shapes these are ranges that cannot be: an end before its
    // start, a negative day, a day just past the end of the year 9999, and two streaks that share
    // day 8.
    for (const char* text : {"[{", "{}", "[5]", R"([{"_startDay":9,"_endDay":8}])",
                             R"([{"_startDay":-1,"_endDay":8}])", R"([{"_startDay":5,"_endDay":3652059}])",
                             R"([{"_startDay":5,"_endDay":8},{"_startDay":8,"_endDay":9}])"}) {
        // A new capture for each text makes sure that each one is logged once by itself.
        const engine::LogCapture log;
        Download(text);
        EXPECT_EQ(log.Count(engine::LogKind::Exception), 1) << text;
        EXPECT_EQ(Storage().Streaks.Value(), before) << text;
        EXPECT_EQ(service->Record(), 2) << text;
    }
}

TEST_F(StreakRules, TheAchievementAppearsWithTheFirstDayAndKeepsItsStagesOverABreak) {
    using achievements::AchievementStatus;
    StreaksRewardsConfig rewards;
    // The stages are reached at 2 and 4 days.
    rewards.StreakDayViewConfig = {{.StreakCount = 2}, {.StreakCount = 4}};
    StreaksAchievementHandler handler(clock, *service, rewards);
    achievements::AchievementsManager manager(stage.Get<achievements::IAchievementsStorage>());
    // Stages are noted in the same string as the streak, which shows between which days they fall.
    manager.Completed.Subscribe(&manager,
                                [this](const achievements::AchievementPtr&) { events += "stage "; });
    manager.AddHandler(handler);
    manager.Init();
    const achievements::Achievement& achievement = *manager.GetAchievement("streak");
    EXPECT_EQ(achievement.Status, AchievementStatus::Locked);
    WinOn({3});
    EXPECT_EQ(achievement.Status, AchievementStatus::InProgress);
    WinOn({4, 5, 10, 11, 12, 13, 20});
    // The second streak passes 2 days without a new "stage", because that one was kept over the
    // break. Its fourth day completes the next.
    EXPECT_EQ(events, "1 2 stage 3 broken 1 2 3 4 stage broken 1 ");
    EXPECT_EQ(achievement.Status, AchievementStatus::Completed);
}

TEST(StreakCalendar, AMonthHasTheDaysOfAllStreaksThatTouchIt) {
    const History history = {{DateTime(2025, 1, 30), DateTime(2025, 2, 2)},
                             {March(3), March(5)},
                             {March(31), DateTime(2025, 6, 1)}};
    // Bit 0 is the first day of the month: January 30 and 31 are bits 29 and 30, and March 3 to 5
    // are bits 2 to 4, which is 28. April lies wholly inside a streak and has its 30 bits set.
    for (const auto& [month, bits] :
         {std::pair{1, 3 << 29}, {2, 3}, {3, 28 | 1 << 30}, {4, (1 << 30) - 1}, {6, 1}, {7, 0}}) {
        EXPECT_EQ(StreakMonthBitmapConverter::GetBitMapForMonth(history, DateTime(2025, month, 15)), bits)
            << month;
    }
    // No month follows this one in the calendar, so computing the start of the next month would
    // fail here.
    EXPECT_EQ(StreakMonthBitmapConverter::GetBitMapForMonth({}, DateTime(9999, 12, 31)), 0);
}

// Returns the days from the left (O today, v won, x missed), then the places at which the line starts and
// ends.
std::string Drawn(const StreakWeek& week) {
    std::string text;
    // The status is used as an index into the four characters, so their order must match the
    // values of the enum.
    for (int place = 0; place < DaysInWeek; ++place)
        text += ".Ovx"[std::to_underlying(week.GetDayStatus(week.DayAt(place)))];
    return text + " " + std::to_string(week.PlaceOf(week.LineStart)) +
           std::to_string(week.PlaceOf(week.LineEnd));
}

TEST(StreakCalendar, TheStripShowsAsMuchOfTheStreakAsLiesInThisWeek) {
    using enum DayOfWeek;
    // With no streak the line shrinks to a point at today's place.
    EXPECT_EQ(Drawn(StreakWeek::BeforeNewDay(Wednesday, 0)), "....... 22");
    EXPECT_EQ(Drawn(StreakWeek::BeforeNewDay(Friday, 2)), "..vv... 23");
    EXPECT_EQ(Drawn(StreakWeek::BeforeNewDay(Monday, 9)), "....... 00");
    // Eight days reach back into last week, and just Monday to Saturday are drawn.
    EXPECT_EQ(Drawn(StreakWeek::BeforeNewDay(Sunday, 8)), "vvvvvv. 05");

    // Going back from today, yesterday is the missed day and the streak ended on the day before
    // it.
    EXPECT_EQ(Drawn(StreakWeek::AfterMissedDay(Thursday, 2)), "vvxO... 01");
    EXPECT_EQ(Drawn(StreakWeek::AfterMissedDay(Saturday, 1)), "...vxO. 33");
    // The last argument marks today as already won.
    EXPECT_EQ(Drawn(StreakWeek::AfterMissedDay(Saturday, 1, true)), "...vxv. 33");
    EXPECT_EQ(Drawn(StreakWeek::AfterMissedDay(Sunday, 10)), "vvvvvxO 04");
    EXPECT_EQ(Drawn(StreakWeek::AfterMissedDay(Tuesday, 5)), "xO..... 00");
    // On a Monday the missed day would fall out of the week, so the strip starts with Sunday
    // instead and looks the same as on a Tuesday.
    EXPECT_EQ(Drawn(StreakWeek::AfterMissedDay(Monday, 5)), "xO..... 00");
    EXPECT_EQ(StreakWeek::AfterMissedDay(Monday, 5).FirstDay, Sunday);
}

}  // namespace

}  // namespace streaks

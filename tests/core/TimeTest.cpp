/*
 * Checks calendar signals, countdowns, time texts and delayed actions. The fixture stops the
 * clocks shortly before a new year, and its Wait moves the clocks and the frame loop together, so
 * its tests do not depend on real time. The tests of the text functions need no clock, while those
 * of the view and the calendar words take their services from a ProjectStage.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/time/DateTimeLocalize.h"
#include "core/time/TimeConfig.h"
#include "core/time/TimeFormatters.h"
#include "core/time/TimeText.h"
#include "core/time/TimerAction.h"
#include "core/time/TimerManager.h"
#include "core/time/TimerView.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/ui/Label.h"

namespace core {
namespace {

using namespace engine;

class TimeTest : public testing::Test {
protected:
    // Two seconds before midnight in local time, so that minute, hour and day all change at the
    // same moment.
    TimeTest() { StopClocks(DateTime(2026, 12, 31, 23, 59, 58, DateTimeKind::Local).ToUtc().Ticks()); }
    ~TimeTest() override { ReleaseClocks(); }

    void Wait(double seconds) {
        // Works in steps of 0.1 seconds: Wait(2.5) runs 25 frames. The added 0.5 rounds to the
        // nearest count, since a product just below a whole number would otherwise lose a frame.
        // The clocks move first, so the frame already sees the new time.
        for (int frames = static_cast<int>(seconds * 10 + 0.5); frames > 0; --frames) {
            AdvanceStoppedClocks(0.1);
            loop.RunFrame(0.1);
        }
    }
    FrameLoop loop;
    Owner listener;
    std::string heard;
};

TEST_F(TimeTest, ANewDayIsAlsoANewHourAndMinute) {
    DefaultTimeProvider clock(loop.Exit().Token());
    clock.MinutePassed.Subscribe(&listener, [&] { heard += 'm'; });
    clock.HourPassed.Subscribe(&listener, [&] { heard += 'h'; });
    clock.DayPassed.Subscribe(&listener, [&] { heard += 'd'; });
    Wait(1);
    EXPECT_EQ(heard, "");
    Wait(2.5);
    // By now 3.5 seconds have passed and it is 00:00:01.5. Each signal came once, the smallest
    // unit first; the next 60 seconds bring one more minute.
    EXPECT_EQ(heard, "mhd");
    Wait(60);
    EXPECT_EQ(heard, "mhdm");
}

TEST_F(TimeTest, TimersRoundTowardsTheirEndAndLeave) {
    TimerManager timers;
    const DateTime now = TimeProvider::Now();
    const auto timer = timers.PlayTimer("offer", now.AddSeconds(2.4));
    EXPECT_EQ(timer->Seconds(), 2);
    // The listener is called at once with the current value, before any frame has run.
    timer->AddCallbacks(&listener, [&](std::int64_t seconds) { heard = std::to_string(seconds); });
    EXPECT_EQ(heard, "2");
    // While "offer" runs, its key gives back the same timer and the new end is ignored. Once it is
    // completed, the key gives a new timer, of which the old listener hears nothing.
    EXPECT_EQ(timers.PlayTimer("offer", now.AddSeconds(1)), timer);
    Wait(1.2);
    // Zero is heard while the end is still 1.2 seconds away; the value that goes with completion
    // is -1.
    EXPECT_EQ(heard, "0");
    Wait(1);
    EXPECT_EQ(heard, "-1");
    EXPECT_TRUE(timer->IsCompleted());
    EXPECT_NE(timers.PlayTimer("offer", now.AddSeconds(10)), timer);
    EXPECT_EQ(heard, "-1");
}

TEST_F(TimeTest, AFailingListenerStopsNoCountdown) {
    const LogCapture log;
    TimerManager timers;
    const auto timer = timers.PlayTimer("", TimeProvider::Now().AddSeconds(5));
    timer->AddCallbacks(&listener, [](std::int64_t seconds) {
        // Adding the callback already calls it with 5, so it throws only for the later values,
        // when the countdown itself is calling.
        if (seconds < 5) throw std::runtime_error("a broken view");
    });
    timer->AddCallbacks(&listener, [&](std::int64_t seconds) { heard = std::to_string(seconds); });
    Wait(3.2);
    EXPECT_EQ(heard, "2");
}

TEST(TimeText, ShowsTwoOrThreeParts) {
    struct Case {
        std::int64_t seconds;
        bool showThree, isSmartThree;
        const char* text;
    };
    // Two parts are minutes and seconds below an hour, and hours and minutes from there on, so
    // 3605 loses its 5 seconds unless the smart third part is on. Negative time shows as zero, and
    // 360000 seconds stay 100 hours because there is no part for days.
    for (const Case& c : {Case{65, false, false, "01:05"}, Case{3605, false, false, "01:00"},
                          Case{3605, false, true, "01:00:05"}, Case{59, true, false, "00:00:59"},
                          Case{-3, false, false, "00:00"}, Case{360000, true, false, "100:00:00"}}) {
        EXPECT_EQ(GetTime(c.seconds, c.showThree, c.isSmartThree), c.text);
    }
}

struct Letters final : IProviderTextTime {
    std::string TextMeasure(KeyTimeMeasures measure) const override {
        // The enum value is used as an index, which relies on the measures being numbered from 0
        // in the order days, hours, minutes, seconds.
        return std::string(1, "dhms"[static_cast<int>(measure)]);
    }
};

TEST(TimeFormatters, ChooseTheirUnitsByTheLength) {
    const Letters letters;
    const FormatterTimeOneValue one(letters, true);
    const FormatterTimerHourMinutes hours(letters);
    const FormatterTimerTwoValues two(letters);
    const FormatterTimerThreeValue three(letters);
    const struct {
        int seconds;
        const char *one, *hours, *two, *three;
    } cases[] = {{59, "59s", "0m", "0m 59s", "0h 00m 59s"},
                 {65, "1m", "1m", "1m 05s", "0h 01m 05s"},
                 {3725, "1h", "1h 02m", "1h 02m", "1h 02m 05s"},
                 {90061, "1d", "25h 01m", "1d 01h", "1d 01h 01m"}};
    for (const auto& c : cases) {
        const TimeSpan span = TimeSpan::FromSeconds(c.seconds);
        EXPECT_EQ(one.FormatTime(span), c.one);
        EXPECT_EQ(hours.FormatTime(span), c.hours);
        EXPECT_EQ(two.FormatTime(span), c.two);
        EXPECT_EQ(three.FormatTime(span), c.three);
    }
    // The input is in milliseconds and goes to whole steps of 5 seconds towards zero: 12.999
    // becomes 10 and -7 becomes -5.
    EXPECT_EQ(FormatterMsRoundWithValue(5).Format(12'999), "10");
    EXPECT_EQ(FormatterMsRoundWithValue(5).Format(-7'000), "-5");
    EXPECT_EQ(FormatterMsRoundSec("in {0} s").Format(2'500), "in 2.5 s");
}

TEST_F(TimeTest, AnActionRunsAfterItsDelayAndMayEndItsTimer) {
    std::unique_ptr<TimerAction> timer;
    timer = std::make_unique<TimerAction>([&] { heard += '!'; }, 1, true);
    timer->Start();
    Wait(0.8);
    // A second Start begins the delay anew. After 1.6 seconds in all nothing has run, because only
    // 0.8 have passed since this call.
    timer->Start();
    Wait(0.8);
    EXPECT_EQ(heard, "");
    Wait(1.5);
    // 2.3 seconds after the second Start the repeating action has run twice.
    EXPECT_EQ(heard, "!!");
    timer->Stop();
    EXPECT_FALSE(timer->IsRunning());

    // The callback destroys the very TimerAction that is calling it, and that has to end well.
    timer = std::make_unique<TimerAction>([&] { timer.reset(); }, 1, false);
    timer->Start();
    Wait(2);
    EXPECT_FALSE(timer);
    EXPECT_EQ(heard, "!!");
}

TEST(TimerView, ShowsTheTwoLargestUnits) {
    ProjectStage stage;
    stage.services.Start();
    auto& label = Node::Create("timer").Add<Label>();
    auto& view = label.GetNode().Add<TimerView>();
    for (const auto& [seconds, text] : std::map<int, std::string>{
             {90'061, "1 d 1 h"}, {3'600, "1 h 0 min"}, {59, "0 min 59 s"}, {-1, "0 min 0 s"}}) {
        view.UpdateTime(seconds);
        // The label holds markup before the time, so only the part behind the last ">" is
        // compared.
        EXPECT_TRUE(label.GetText().ends_with(">" + text)) << label.GetText();
    }
    const auto timer = stage.Get<ITimerManager>().PlayTimer("race", TimeProvider::Now().AddSeconds(125));
    view.SetTimer(timer);
    EXPECT_TRUE(label.GetText().ends_with("2 min 5 s")) << label.GetText();
    label.GetNode().Destroy();
    // The view is already destroyed here, and updating the timer must no longer reach it.
    timer->UpdateTimer(TimeProvider::Now());
}

TEST(TimeConfig, KnowsTheWordsOfTheCalendar) {
    ProjectStage stage;
    stage.services.Start();
    EXPECT_EQ(stage.Get<IDateTimeLocalize>().DayOfMonth(DateTime(2024, 3, 5)), "5 March");
    const auto& config = stage.Get<TimeConfig>();
    EXPECT_EQ(config.GetDay(DateTime(2024, 3, 5).DayOfWeek()), "Tuesday");
    // Months count from 1 to 12; the numbers on either side give nothing and do not fail.
    EXPECT_FALSE(config.GetMonth(0) || config.GetMonth(13));
}

}  // namespace
}  // namespace core

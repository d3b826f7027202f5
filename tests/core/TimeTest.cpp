#include <gtest/gtest.h>

#include "core/time/TimeText.h"
#include "core/time/TimerManager.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Clock.h"

using namespace engine;

namespace core {
namespace {

class TimeTest : public testing::Test {
protected:
    TimeTest() { StopClocks(DateTime(2026, 12, 31, 23, 59, 58, DateTimeKind::Local).ToUtc().Ticks()); }
    ~TimeTest() override { ReleaseClocks(); }

    void Wait(double seconds) {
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
    EXPECT_EQ(heard, "mhd");
    Wait(60);
    EXPECT_EQ(heard, "mhdm");
}

TEST_F(TimeTest, TimersRoundTowardsTheirEndAndLeave) {
    TimerManager timers;
    const DateTime now = TimeProvider::Now();
    const auto timer = timers.PlayTimer("offer", now.AddSeconds(2.4));
    EXPECT_EQ(timer->Seconds(), 2);
    timer->AddCallbacks(&listener, [&](std::int64_t seconds) { heard = std::to_string(seconds); });
    EXPECT_EQ(heard, "2");
    EXPECT_EQ(timers.PlayTimer("offer", now.AddSeconds(1)), timer);
    Wait(1.2);
    EXPECT_EQ(heard, "0");
    Wait(1);
    EXPECT_EQ(heard, "-1");
    EXPECT_TRUE(timer->IsCompleted());
    EXPECT_NE(timers.PlayTimer("offer", now.AddSeconds(10)), timer);
    EXPECT_EQ(heard, "-1");
}

TEST(TimeText, ShowsTwoOrThreeParts) {
    struct Case {
        std::int64_t seconds;
        bool showThree, isSmartThree;
        const char* text;
    };
    for (const Case& c : {Case{65, false, false, "01:05"}, Case{3605, false, false, "01:00"},
                          Case{3605, false, true, "01:00:05"}, Case{59, true, false, "00:00:59"},
                          Case{-3, false, false, "00:00"}, Case{360000, true, false, "100:00:00"}}) {
        EXPECT_EQ(GetTime(c.seconds, c.showThree, c.isSmartThree), c.text);
    }
}

}  // namespace
}  // namespace core

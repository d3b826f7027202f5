/*
 * Simulates a rival whose income follows a timetable instead of live play. ComputeIntervals cuts
 * the competition into daily windows, shares the levels among them and stores the pay times as
 * ticks in the state. UpdateCollected later reads the score off that timetable, and ShiftNextPay
 * may move what is still to come. The stored seed settles where in a window the levels fall.
 */
#include "features/events/competitions/race/BotCompetitor.h"

#include <algorithm>

#include "engine/base/Numbers.h"

namespace events {

using engine::DateTime;
using engine::TimeSpan;

int BotCompetitor::EarnedPoints() const {
    return std::max(engine::ToInt(_earnedPoints), 0);
}

std::uint32_t BotCompetitor::Hash(std::uint32_t seed) {
    constexpr std::uint32_t Golden = 0x9E3779B9;
    seed = (seed ^ 0xA3C59AC3) * Golden;
    seed = (seed ^ (seed >> 16)) * Golden;
    return (seed ^ (seed >> 16)) * Golden;
}

// Returns the window that runs at this moment, or else the next one.
BotCompetitor::Window BotCompetitor::GetInterval(DateTime current, DateTime start, DateTime end) const {
    const std::vector<PlayingHours>& windows = _state.TimeIntervals;
    DateTime day = current.Date();
    if (windows.empty()) return {day, day.AddDays(1)};

    const auto hour = static_cast<float>(current.TimeOfDay().TotalHours());
    // The search takes the first window whose finish is still ahead, so the list must ascend. With
    // windows from 8 to 12 and 18 to 22, 13:00 finds the second and 23:00 wraps round to the first
    // of the next day. The strict comparison lets a cursor that sits at a finish move on.
    auto hours = std::ranges::find_if(
        windows, [&](PlayingHours one) { return hour < static_cast<float>(one.Finish); });
    if (hours == windows.end()) {
        day = day.AddDays(1);
        hours = windows.begin();
    }
    // Nothing is earned before one level could be finished.
    return {std::max(day.AddHours(hours->Start), start.AddMinutes(_state.Duration)),
            std::min(day.AddHours(hours->Finish), end)};
}

int BotCompetitor::CalculateIntervalsCount(DateTime start, DateTime end) const {
    int count = 0;
    for (DateTime cursor = start; cursor < end; ++count) {
        const Window window = GetInterval(cursor, start, end);
        if (window.start >= end) break;
        cursor = window.end;
    }
    return count;
}

std::int64_t BotCompetitor::GetIncomesInInterval(std::int64_t incomes, int remainingIntervals,
                                                 Window window) const {
    const std::int64_t fitting =
        _state.Duration == 0 ? 0 : (window.end - window.start).Ticks() / LevelTicks();
    // Later windows take up what the division leaves over: 10 levels in 4 windows give 2, 2, 3 and
    // 3 if all fit. The lower bound of 0 covers a window whose start was pushed past its end.
    return std::max<std::int64_t>(std::min(incomes / remainingIntervals, fitting), 0);
}

std::vector<std::int64_t> BotCompetitor::PayDelays(std::int64_t count, Window window) const {
    const float share = static_cast<float>(Hash(_state.Seed)) / 4294967296.0F;
    const std::int64_t slack = (window.end - window.start).Ticks() - count * LevelTicks();
    // The slack is what the levels leave free. With 12 hours, 3 levels of 30 minutes and a share
    // of 0.5 it is 10.5 hours, so the pays come 5.25, 5.75 and 6.25 hours after the window opens.
    const std::int64_t offset = engine::RoundHalfToEven(static_cast<double>(slack) * share);
    std::vector<std::int64_t> delays;
    for (std::int64_t i = 0; i < count; ++i) delays.push_back(offset + i * LevelTicks());
    return delays;
}

void BotCompetitor::ComputeIntervals(DateTime start, DateTime end) {
    _state.Intervals.clear();
    std::int64_t incomes = _state.Income == 0 ? 0 : _state.WillCollect / _state.Income;
    DateTime cursor = start;
    for (int remaining = CalculateIntervalsCount(start, end); remaining >= 1; --remaining) {
        const Window window = GetInterval(cursor, start, end);
        const std::int64_t count = GetIncomesInInterval(incomes, remaining, window);
        Interval& interval = _state.Intervals.emplace_back();
        if (count > 0)
            interval = {(window.start - start).Ticks(), (window.end - start).Ticks(),
                        PayDelays(count, window)};
        cursor = std::max(cursor, window.end);
        incomes -= count;
    }
}

void BotCompetitor::UpdateCollected(DateTime start, TimeSpan passed) {
    if (_state.Intervals.empty() || passed.Ticks() >= _state.Intervals.back().LastPayTicks())
        return EndCompetition();
    _earnedPoints = 0;
    for (const Interval& interval : _state.Intervals) {
        if (interval.StartTicks > passed.Ticks()) continue;
        for (const std::int64_t delay : interval.PayDelaysTicks) {
            const TimeSpan pay(interval.StartTicks + delay);
            if (pay > passed) return;
            _earnedPoints += _state.Income;
            _state.LastUpdateTimestamp = (start + pay).Ticks();
        }
    }
}

void BotCompetitor::ShiftNextPay(TimeSpan passed, TimeSpan delay) {
    const auto interval = std::ranges::find_if(_state.Intervals, [&](const Interval& one) {
        return !one.PayDelaysTicks.empty() && one.LastPayTicks() > passed.Ticks();
    });
    if (interval == _state.Intervals.end()) return;

    std::size_t next = 0;
    while (interval->GetPayTicks(next) < passed.Ticks()) ++next;
    const std::int64_t payTicks = (passed + delay).Ticks();
    // A negative shift brings the pay forward: at 2:00 with a delay of 0:10, a pay due at 3:00
    // moves to 2:10.
    const std::int64_t shift = payTicks - interval->GetPayTicks(next);
    // Before its first pay the whole window can move. Later its start must stay, or pays already
    // counted would move too.
    if (next == 0) {
        interval->StartTicks += shift;
        interval->EndTicks += shift;
    } else {
        for (std::size_t i = next; i < interval->PayDelaysTicks.size(); ++i)
            interval->PayDelaysTicks[i] += shift;
    }
    _state.NextShift = payTicks + LevelTicks();
}

}  // namespace events

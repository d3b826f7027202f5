/*
 * Runs a competition between the player and bots whose income follows times laid out in advance.
 * The constructor sorts the competitors, gives plans to the bots that lack one and then listens to
 * the timer. As the timer runs, the bots' points are brought up to date at a fixed step. When the
 * player's points change, the bots with the closest income have their next pay moved, and all bots
 * are updated at once.
 */
#include "features/events/competitions/race/BotCompetition.h"

#include <algorithm>
#include <fmt/format.h>

#include "core/time/Timers.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "features/events/competitions/CompetitiveStorage.h"
#include "features/events/competitions/race/BotCompetitor.h"
#include "features/events/competitions/race/PlayerCompetitor.h"

namespace events {

using engine::TimeSpan;

BotCompetition::BotCompetition(Setup setup, const CompetitiveStorage& storage, bool isOver)
    : Competition(std::move(setup)), _storage(storage) {
    for (const auto& competitor : Competitors()) {
        if (auto* player = dynamic_cast<PlayerCompetitor*>(competitor.get())) {
            player->PointsChanged.Subscribe(this, &BotCompetition::OnPlayerPointsChanged);
        } else if (auto* bot = dynamic_cast<BotCompetitor*>(competitor.get())) {
            // The bots are gathered before the timer is attached, so its first call already finds
            // them all.
            InitBot(*bot);
        }
    }
    if (isOver) {
        End();
    } else {
        Timer()->AddCallbacks(this, [this](std::int64_t seconds) { OnTimerUpdated(seconds); });
    }
}

void BotCompetition::InitBot(BotCompetitor& bot) {
    _bots.push_back(&bot);
    // A bot whose state already holds intervals keeps them, so its pay times are not drawn again.
    if (bot.GetState().Intervals.empty()) bot.ComputeIntervals(StartTime(), EndTime());
    LogBotIncomes(bot);
}

void BotCompetition::End() {
    // Detached first, so that no bot gains points after the end.
    Timer()->RemoveCallbacks(this);
    Competition::End();
}

void BotCompetition::OnTimerUpdated(std::int64_t seconds) {
    const std::int64_t minutes = seconds / BotsUpdateTimeInSeconds;
    // Updates only when the quotient changes. If the step were 60, 125 and 120 seconds would both
    // give 2 and do nothing new, and 119 would give 1 and update.
    if (std::exchange(_lastUpdate, minutes) != minutes) UpdateBots();
}

TimeSpan BotCompetition::Passed() const {
    // Reckoned from the seconds left, not from a clock: a race of 60 minutes with 900 seconds left
    // gives 45 minutes.
    return Timer()->EndTime() - StartTime() - TimeSpan(Timer()->Seconds() * TimeSpan::TicksPerSecond);
}

void BotCompetition::UpdateBots() {
    for (BotCompetitor* bot : _bots) bot->UpdateCollected(StartTime(), Passed());
}

// Returns the income of a bot that is nearest to the player's.
int BotCompetition::GetTargetIncome(int income) const {
    const auto distance = [&](const BotCompetitor* bot) {
        // Widened to 64 bits so that the difference cannot overflow.
        return std::abs(std::int64_t{income} - bot->GetState().Income);
    };
    // For incomes 10, 20 and 30, a player's 24 gives 20. At 25 the distances to 20 and 30 are
    // equal, and the bot that comes first in the list wins.
    return _bots.empty() ? 0 : std::ranges::min(_bots, {}, distance)->GetState().Income;
}

// The first of the bots answers at once, the others some minutes apart.
void BotCompetition::OnPlayerPointsChanged(int income) {
    const int target = GetTargetIncome(income);
    const TimeSpan passed = Passed();
    int answers = 0;
    for (BotCompetitor* bot : _bots) {
        const BotCompetitor::State& state = bot->GetState();
        if (state.Income != target) continue;
        // With this setting on, a bot whose next shift is not yet due is passed over and does not
        // count as an answer.
        if (_storage.ShiftsAccountForLevelDuration && state.NextShift >= passed.Ticks()) continue;
        const int step = engine::Random::Shared().Range(1, 4);
        // The count is multiplied by a fresh random step: the first bot gets 0 minutes whatever
        // its step, the second with step 2 gets 2, the third with step 3 gets 6.
        bot->ShiftNextPay(passed, TimeSpan::FromMinutes(step * answers++));
        LogBotIncomes(*bot);
    }
    // Comes after the shifts, so the points follow the new times without waiting for the timer's
    // next step.
    UpdateBots();
}

void BotCompetition::LogBotIncomes(const BotCompetitor& bot) const {
    if (!_storage.LogBotsIncomes) return;
    const BotCompetitor::State& state = bot.GetState();
    const auto timeAt = [&](std::int64_t ticks) {
        return (StartTime() + TimeSpan(ticks)).ToText("MM/dd/yyyy HH:mm:ss");
    };
    std::string text = fmt::format("Income times for bot {0} ({1})\n", state.Name, state.ID);
    std::int64_t sum = 0;
    for (const BotCompetitor::Interval& interval : state.Intervals) {
        for (const std::int64_t delay : interval.PayDelaysTicks) {
            // Prints the running total after each pay: with an income of 5 the lines end in 5, 10,
            // 15.
            text += fmt::format("{0} \t{1}\n", timeAt(interval.StartTicks + delay), sum += state.Income);
        }
    }
    text += fmt::format("Finish points = {0}, one income = {1}\n", state.WillCollect, state.Income);
    if (_storage.ShiftsAccountForLevelDuration) text += "Can apply next shift at " + timeAt(state.NextShift);
    engine::LogInfo(text);
}

}  // namespace events

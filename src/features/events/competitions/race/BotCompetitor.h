#pragma once

#include "features/events/competitions/CompetitionsSettings.h"
#include "features/events/competitions/ICompetition.h"

namespace events {

// A simulated rival. The moments at which he finishes his levels are laid out at the start and stored, so his
// points at any time are the same whether the game was open or not.
class BotCompetitor final : public ICompetitor {
public:
    // The levels of one daily window. Its ticks count from the start of the competition.
    struct Interval {
        std::int64_t StartTicks = 0;
        std::int64_t EndTicks = 0;
        std::vector<std::int64_t> PayDelaysTicks;  // counted from `StartTicks`, ascending

        std::int64_t GetPayTicks(std::size_t index) const { return StartTicks + PayDelaysTicks.at(index); }
        // Returns the time of the last income, or 0 if there is none.
        std::int64_t LastPayTicks() const {
            return PayDelaysTicks.empty() ? 0 : StartTicks + PayDelaysTicks.back();
        }

        bool operator==(const Interval&) const = default;
    };

    // All that makes up a bot.
    struct State {
        std::string ID;  // "bot_2_Chaser"
        std::string Name;
        std::string AvatarID;
        std::string SkinID;
        std::int64_t StartPoints = 0;
        bool Booster = false;  // only shown; it changes no points

        model::ComplexityType LevelDifficulty = model::ComplexityType::Easy;
        int Income = 0;                // the points of a level
        int Duration = 0;              // the minutes of a level
        std::int64_t WillCollect = 0;  // his final points
        std::vector<PlayingHours> TimeIntervals;
        std::uint32_t Seed = 0;  // decides when in a window the bot plays

        std::vector<Interval> Intervals;
        std::int64_t NextShift = 0;  // he may be spared another shift until these ticks of the competition
        std::int64_t LastUpdateTimestamp = 0;
    };

    explicit BotCompetitor(State state) : _state(std::move(state)) {}

    const State& GetState() const { return _state; }

    std::string ID() const override { return _state.ID; }
    std::string Name() const override { return _state.Name; }
    std::string AvatarID() const override { return _state.AvatarID; }
    std::string SkinID() const override { return _state.SkinID; }
    std::int64_t StartPoints() const override { return _state.StartPoints; }
    std::int64_t LastUpdateTimestamp() const override { return _state.LastUpdateTimestamp; }
    bool HasBadge() const override { return false; }
    bool Booster() const override { return _state.Booster; }
    int EarnedPoints() const override;
    void EndCompetition() override { _earnedPoints = _state.WillCollect; }

    // Spreads his levels evenly over the daily windows. Within a window he plays them one after the other.
    void ComputeIntervals(engine::DateTime start, engine::DateTime end);
    // Sums up the incomes that are due when so much of the competition has passed.
    void UpdateCollected(engine::DateTime start, engine::TimeSpan passed);
    // Lets the next income come after this delay. The rest of its window follows it.
    void ShiftNextPay(engine::TimeSpan passed, engine::TimeSpan delay);

    static std::uint32_t Hash(std::uint32_t seed);

private:
    struct Window {
        engine::DateTime start;
        engine::DateTime end;
    };

    Window GetInterval(engine::DateTime current, engine::DateTime start, engine::DateTime end) const;
    int CalculateIntervalsCount(engine::DateTime start, engine::DateTime end) const;
    std::int64_t GetIncomesInInterval(std::int64_t incomes, int remainingIntervals, Window window) const;
    std::vector<std::int64_t> PayDelays(std::int64_t count, Window window) const;
    std::int64_t LevelTicks() const { return _state.Duration * engine::TimeSpan::TicksPerMinute; }

    State _state;
    std::int64_t _earnedPoints = 0;
};

}  // namespace events

/*
 * Simulates the rivals of a points race by giving each bot made-up levels with a difficulty, a
 * duration and an income. Nothing runs in between updates: an update compares the bot's virtual
 * time with NextIncome and catches up on the levels that ended since. NextDifficulty and
 * NextIncome live in the bot, so the simulation resumes from them after a long absence. Level
 * times and the favourite difficulty come from the player's statistics, which ties the bots' pace
 * to the player's.
 */
#include "features/events/races/points/BotPointsSource.h"

#include <algorithm>
#include <cmath>
#include <fmt/format.h>

#include "core/logging/ILoggerManager.h"
#include "data/settings/DifficultySettings.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Random.h"

namespace races {

namespace {

// A bot far behind and with no target in reach goes on in the next step, so that no frame hangs.
constexpr int MostLevelsInOneStep = 2000;
// Keeps each level longer than zero, so that NextIncome moves forward even if the drawn times are
// zero or negative.
constexpr double ShortestLevel = 1;

float Draw() {
    return static_cast<float>(engine::Random::Shared().Value());
}

// Maps a draw onto the range: for 2 to 4, a draw of 0.25 gives 2.5.
float DrawWithin(engine::Vector2 range) {
    return range.x + (range.y - range.x) * Draw();
}

}  // namespace

bool BotPointsSource::IsUpdateNeeded(const IPointsRaceClock& clock) const {
    return !_lastUpdate || clock.Timestamp() - *_lastUpdate >= 1;
}

bool BotPointsSource::Update(PointsRaceWithBots& race) {
    if (!IsUpdateNeeded(race.Clock())) return false;
    _lastUpdate = race.Clock().Timestamp();

    const auto& bots = race.Rules().GetRule<BotsSettingsRule>();
    const auto& levels = *_statistics.Get<statistics::ICoreLevelStatistics>();
    const auto* target = race.Rules().TryGetRule<MaxPointsRule>();
    // The value -1 stands for a race without a limit; the checks below apply the limit only when
    // it is above zero.
    const std::int64_t maxPoints = target ? target->MaxPoints : -1;

    bool hasChanged = false;
    for (const auto& racer : race.Racers()) {
        auto* bot = dynamic_cast<BotPointRacer*>(racer.get());
        if (!bot || (maxPoints > 0 && bot->EarnedPoints() >= maxPoints)) continue;
        const BotContext context{levels, bots, bots.GetBotSettings(bot->Type()), _difficultySettings.Get()};
        // The call stands on the right of |=, which does not short-circuit, so a change in one bot
        // does not keep the next from being updated.
        hasChanged |= Update(*bot, race.Clock(), context, maxPoints);
    }
    return hasChanged;
}

bool BotPointsSource::Update(BotPointRacer& bot, const PointsRacePresenceClock& clock,
                             const BotContext& context, std::int64_t maxPoints) const {
    const double scale = context.BotSettings.OfflineMultiplier;
    // NextIncome is kept in the bot's virtual time, so the clock must be converted with the same
    // scale before the two are compared.
    const double virtualNow = clock.NeutralToVirtual(scale);
    if (virtualNow < bot.NextIncome) return false;

    const auto log = _logger.CreateLog();
    const auto tell = [&]<class... Args>(fmt::format_string<Args...> text, Args&&... args) {
        if (log) log->Append(fmt::format(text, std::forward<Args>(args)...));
    };
    tell("{} ({}) at {:.1f} has {} points", bot.ID(), bot.Type(), virtualNow, bot.EarnedPoints());

    std::optional<double> lastIncome;
    // With virtual time 100, NextIncome 40 and levels of 50, incomes fall at 40 and 90; the next
    // is due at 140 and ends the loop.
    for (int level = 0; level < MostLevelsInOneStep && virtualNow >= bot.NextIncome; ++level) {
        // At zero no level has been drawn yet, so the first pass only plans one and pays nothing.
        if (bot.NextIncome > 0) {
            const int income = context.DifficultySettings.GetPointsPerDifficulty(bot.NextDifficulty);
            tell("; +{} for {}", income,
                 engine::EnumExtensions<model::ComplexityType>::ToString(bot.NextDifficulty));
            bot.SetEarnedPoints(bot.EarnedPoints() + income);
            lastIncome = bot.NextIncome;
            if (maxPoints > 0 && bot.EarnedPoints() >= maxPoints) {
                // An income of 30 on top of 140 points stops at a limit of 150. Later updates skip
                // the bot.
                bot.SetEarnedPoints(maxPoints);
                break;
            }
        }
        bot.NextDifficulty = GetNextDifficulty(context);
        const LevelDuration duration = GetLevelDuration(bot.NextDifficulty, context);
        const double before = std::exchange(bot.NextIncome, bot.NextIncome + duration.seconds);
        tell("; next income{}at {:.1f}", duration.isLost ? " for lose " : " ", bot.NextIncome);
        // For a very large NextIncome the added duration can vanish in rounding. Leaving here
        // avoids paying again and again for the same moment.
        if (bot.NextIncome <= before) break;
    }
    // Records when the last points were earned, not when they were computed, and converts that
    // moment back from the bot's virtual time.
    if (lastIncome) bot.SetTimestamp(clock.VirtualToNeutral(*lastIncome, scale));

    tell("; now {} points since {:.1f} of {:.1f}", bot.EarnedPoints(), bot.Timestamp(), clock.Timestamp());
    if (log) log->WithTag("Bot").Log();
    return true;
}

model::ComplexityType BotPointsSource::GetNextDifficulty(const BotContext& context) {
    using model::ComplexityType;
    const auto [lower, higher] = context.BotSettings.DifficultyOffsetChance;
    const float drawn = Draw();
    // With chances of 0.2 and 0.3, a draw of 0.1 goes one difficulty down, 0.4 one up, and 0.7
    // keeps the favourite. The clamp below holds the result between Easy and Master.
    const int offset = drawn < lower ? -1 : drawn < lower + higher ? 1 : 0;
    const int favorite = std::to_underlying(context.Statistics.FavoriteDifficulty());
    return static_cast<ComplexityType>(std::clamp<int>(favorite + offset,
                                                       std::to_underlying(ComplexityType::Easy),
                                                       std::to_underlying(ComplexityType::Master)));
}

BotPointsSource::LevelDuration BotPointsSource::GetLevelDuration(model::ComplexityType nextDifficulty,
                                                                 const BotContext& context) {
    std::int64_t average = context.Statistics.AverageTime(nextDifficulty);
    // Without a usable average of the player's own, the duration comes from the bot settings.
    if (average < 1) average = context.BotsSettings.GetLevelDuration(nextDifficulty);

    // A lost level only takes longer: its income is still paid in full when it ends.
    const bool isLost = Draw() < context.BotSettings.LoseChance;
    const float penalty = isLost ? context.BotSettings.LosePenalty : 0;
    const float factor = DrawWithin(context.BotSettings.LevelDurationMultiplier);
    // An average of 100 with factor 1.25 and penalty 0.5 gives 175. Adding 0.5 before cutting off
    // the fraction rounds to the nearest whole number.
    const double play = std::trunc((factor + penalty) * static_cast<float>(average) + 0.5);
    const double cooldown = DrawWithin(context.BotsSettings.LevelCooldown);
    return {std::max(ShortestLevel, play + cooldown), isLost};
}

}  // namespace races

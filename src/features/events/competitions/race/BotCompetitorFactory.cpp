/*
 * Invents a bot in steps that build on one another. Create draws a start score near the player's
 * rank, uses it to choose a level difficulty, and has ApplySettings turn that difficulty into
 * income, level length and playing hours. The final score comes after these, since it is rounded
 * to whole incomes. The timetable is not laid out here; the state leaves with a seed for it.
 */
#include "features/events/competitions/race/BotCompetitorFactory.h"

#include <fmt/format.h>

#include "core/features/FeaturesActivationSettings.h"
#include "data/settings/DifficultySettings.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "features/collections/ranks/RankConfig.h"
#include "features/events/difficulty/IEventsDifficultyService.h"
#include "game/booster/BoosterSettings.h"
#include "social/profile/IProfileFactory.h"

namespace events {

using engine::Random;
using model::ComplexityType;

std::shared_ptr<BotCompetitor> BotCompetitorFactory::Create(const ICompetitor& player,
                                                            BotDifficulty difficulty, int number) const {
    const BotSettings& settings = _settings.Get().Bots.at(difficulty);
    BotCompetitor::State bot;
    bot.ID = fmt::format("bot_{}_{}", number, engine::EnumExtensions<BotDifficulty>::ToString(difficulty));
    std::tie(bot.Name, bot.AvatarID, bot.SkinID) = _profiles.GetRandom();
    bot.StartPoints = GetStartPoints(player);
    bot.LevelDifficulty = GetLevelDifficulty(settings, bot.StartPoints);
    bot.Booster = GenerateBooster(difficulty);
    ApplySettings(bot);
    bot.WillCollect = GetCollectedPoints(settings, bot.Income);
    bot.Seed = static_cast<std::uint32_t>(Random::Shared().Next());
    return std::make_shared<BotCompetitor>(std::move(bot));
}

void BotCompetitorFactory::ApplySettings(BotCompetitor::State& bot) const {
    bot.Duration = _settings.Get().Durations.at(bot.LevelDifficulty);
    bot.Income = _levelSettings.Get().GetPointsPerDifficulty(bot.LevelDifficulty);
    bot.TimeIntervals = _settings.Get().TimeIntervals;
}

bool BotCompetitorFactory::GenerateBooster(BotDifficulty difficulty) const {
    const std::int64_t finished = _statistics.Get<statistics::ILevelStatistics>()->FinishedCount();
    // The draw comes last, so it is made only when the feature is enabled and open. A probability
    // of 25 succeeds for about a quarter of the draws from 0 to 100.
    return _boosterSettings.Get().Enabled && _activation.Get().IsListedAndOpen("booster_points", finished) &&
           _settings.Get().Bots.at(difficulty).BoosterProbability >= Random::Shared().Range(0.0F, 100.0F);
}

// A bot starts at a multiple of 10 within the player's rank or the one below.
std::int64_t BotCompetitorFactory::GetStartPoints(const ICompetitor& player) const {
    const int playerRank = _ranks.GetRankItemIndex(player.StartPoints());
    // The upper bound is excluded, so a player of rank 3 gets a bot of rank 2 or 3, and one of
    // rank 0 stays at 0.
    const int index = Random::Shared().Range(std::max(playerRank - 1, 0), playerRank + 1);
    const ranks::RankItem& rank = _ranks.Items().at(static_cast<std::size_t>(index));
    // Drawing in tens keeps the offset a multiple of 10: with 200 points in the rank, a draw of
    // 0.3 gives 6 tens, thus 60.
    const float tens = Random::Shared().Range(0.0F, 1.0F) * static_cast<float>(rank.AmountPoints) / 10;
    return std::max<std::int64_t>(rank.StartPoints + 10 * engine::AddHalfAndTruncate(tens), 0);
}

ComplexityType BotCompetitorFactory::GetLevelDifficulty(const BotSettings& settings,
                                                        std::int64_t startPoints) const {
    const std::vector<ComplexityType>& list = settings.PlayableDifficulties;
    if (list.empty()) return ComplexityType::Easy;
    const int count = static_cast<int>(list.size());
    int index = Random::Shared().Range(0, count);
    // Below the highest rank a neighbour in the list stands in for the hardest levels.
    if (list[static_cast<std::size_t>(index)] == ComplexityType::Master &&
        !_ranks.IsCurrentLastItem(startPoints)) {
        // The entry before is taken. From index 0 of 3, -1 % 3 is -1, and abs turns it into the
        // valid index 1.
        index = std::abs((index - 1) % count);
    }
    return list[static_cast<std::size_t>(index)];
}

// The final points are a whole number of incomes.
std::int64_t BotCompetitorFactory::GetCollectedPoints(const BotSettings& settings, int income) const {
    const float points =
        _difficulty.GetModifier() * Random::Shared().Range(static_cast<float>(settings.MinFinishPoints),
                                                           static_cast<float>(settings.MaxFinishPoints));
    // With an income of 50, 1040 points make 20.8 levels, which round to 21, so the bot finishes
    // at 1050. ComputeIntervals divides by the income again and gets this number of levels back.
    return std::int64_t{income} *
           engine::ToInt(engine::AddHalfAndTruncate(points / static_cast<float>(income)));
}

}  // namespace events

/*
 * Fills a game with a long history of battles and then describes it as one line of text.
 * FillBattles writes through the same services that play uses, while DescribeBattles only reads,
 * from the statistics, the trophies and the storage. BattlePart hands both to the round trip under
 * one name.
 */
#include <string>

#include "features/battle/BattleSteps.h"
#include "features/battle/trophies/BattleTrophyProvider.h"
#include "social/cloud/RoundTrip.h"

namespace battle {
namespace {

// Five years of weeks, and one that runs.
void FillBattles(app::Game& game) {
    auto& battles = game.Services().Resolve<IBattleStatistics>();
    for (int week = 0; week < 260; ++week) {
        // The weeks join without a gap, the last one from 3 to 10 March 2025. Wins go from 0 to 39
        // and start over, and the trophy values 0 to 3 come 65 times each.
        const engine::DateTime start = engine::DateTime(2020, 3, 16).AddDays(7 * week);
        battles.Start();
        game.Services().Resolve<BattleCompletionService>().End({start, start.AddDays(7), start.AddDays(8),
                                                                week % 40, 3,
                                                                static_cast<BattleTrophyType>(week % 4), 1});
    }
    Unlock(game);
    game.Services().Resolve<core::IEventMachineRunner>().Update();
    model::LevelInfo level;
    level.time = 200;
    battles.Lose(level);
    battles.Win(level);
}

std::string DescribeBattles(app::Game& game) {
    auto& battles = game.Services().Resolve<IBattleStatistics>();
    const BattleLevelsStatsKey all;
    return fmt::format(
        "{}, {} weeks, {} trophies, {} listed, record {}, chance {}, times {} {}, streak {}, open {}",
        Counts(game), battles.StartedEvents(), battles.TrophiesCount(),
        game.Services().Resolve<BattleTrophyProvider>().GetTrophies().size(), battles.Record(),
        StorageOf(game).WinChance.Value(), battles.BestTime(all), battles.AverageTime(all),
        battles.CurrentStreak(all), StorageOf(game).Unlocked.Value());
}

const social::RoundTripPart BattlePart("battle", FillBattles, DescribeBattles);

}  // namespace
}  // namespace battle

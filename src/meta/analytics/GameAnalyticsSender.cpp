/*
 * Turns the start, stop and end of a game, and paid ads, into level events, milestone events and
 * user properties. A win goes through the level event and the milestones, then the range revenue,
 * the average time and the player's totals; a loss ends at the level event. In a game with several
 * grids, finished parts are reported too, for which the game state is kept from OnGameStarted to
 * OnGameStopped. Statistics are only read here, so the figures sent are those held when
 * OnGameCompleted is called.
 */
#include "meta/analytics/GameAnalyticsSender.h"

#include <algorithm>

#include "data/statistics/ICoreLevelStatistics.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "game/booster/IBoosterController.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/GameModeLevelComponent.h"
#include "game/level/GameState.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/level/LevelsHistoryComponent.h"
#include "game/play/ILevelEvent.h"
#include "meta/analytics/CompletedLevelsEvents.h"
#include "meta/analytics/LevelRangeAdRevenueEvent.h"
#include "meta/analytics/LevelRangeAdRevenueSettings.h"
#include "meta/analytics/LevelUserProperties.h"
#include "meta/daily/IDailyStatistics.h"
#include "services/ads/AdsStorage.h"
#include "services/ads/IAdRevenuePaidEvent.h"

namespace meta {

using model::LevelInfo;

GameAnalyticsSender::GameAnalyticsSender(
    analytics::AnalyticEvents& analytics, game::ILevelEvent& levelEvent,
    statistics::IStatisticsManager& statistics, game::IBoosterController& boosterController,
    data::IConfigProvider<LevelRangeAdRevenueSettings>& rangeRevenueSettings, data::IDatabase& database,
    ads::IAdRevenuePaidEvent& adRevenuePaid)
    : _analytics(analytics),
      _levelEvent(levelEvent),
      _statistics(statistics),
      _boosterController(boosterController),
      _rangeRevenueSettings(rangeRevenueSettings),
      _adsStorage(database.Get<ads::AdsStorage>()) {
    // Ad revenue also grows between wins, so its condition can be met by a paid ad. The event's
    // stored flag keeps the two paths from reporting it twice.
    adRevenuePaid.AdRevenuePaid.Subscribe(
        this, [this](ads::AdTypes, const sdk::MaxAdInfo&) { SendAdRevenueOfLevels(); });
}

void GameAnalyticsSender::OnGameStarted(game::GameState& gameState) {
    _gameState = &gameState;
    // A level with a single grid has no parts to report.
    if (gameState.LevelInfo().AllGrids().size() < 2) return;
    gameState.GridCompleted.Subscribe(this, &GameAnalyticsSender::SendPart);
    gameState.SuccessGameEvent.Subscribe(this, &GameAnalyticsSender::SendPart);
}

void GameAnalyticsSender::OnGameStopped(game::GameState&) {
    // A stop without a start has nothing to undo. Otherwise the pointer is cleared, so that it is
    // not used after the game.
    if (!_gameState) return;
    _gameState->GridCompleted.Unsubscribe(this);
    _gameState->SuccessGameEvent.Unsubscribe(this);
    _gameState = nullptr;
}

void GameAnalyticsSender::OnGameCompleted(game::GameState& gameState, bool win) {
    const LevelInfo& level = gameState.LevelInfo();
    if (!win) return _levelEvent.Lose(level);
    SendWin(level);
    SendRangeRevenue(level);
    SendAverageTime(level);
    _analytics.GetEvent<TotalPointsUserProperty>().Send(
        _statistics.Get<statistics::IGeneralStatistics>()->Points());
    _analytics.GetEvent<FavoriteDifficultyUserProperty>().Send(
        _statistics.Get<statistics::ICoreLevelStatistics>()->FavoriteDifficulty());
}

void GameAnalyticsSender::SendWin(const LevelInfo& level) {
    _levelEvent.Win(level, _boosterController.Booster().get());
    // The win itself is reported for every mode, but the milestones below count for the default
    // mode alone.
    if (!game::IsDefaultGameMode(level)) return;
    const auto& classic = *_statistics.Get<statistics::ICoreLevelStatistics>();
    const model::ComplexityType difficulty = level.complexityType;
    _analytics.GetEvent<CompleteLevelEvent>().Send(classic.FinishedCount());
    _analytics.GetEvent<CompleteLevelByDifficultyEvent>().Send(difficulty, classic.FinishedCount(difficulty));
    _analytics.GetEvent<CompoundCompleteLevelByDifficultyEvent>().Send(classic, difficulty);
    SendAdRevenueOfLevels();
}

void GameAnalyticsSender::SendAdRevenueOfLevels() {
    _analytics.GetEvent<CompositeAdRevenueCompletedLevelsEvent>().Send(
        *_statistics.Get<statistics::ICoreLevelStatistics>(), _adsStorage.TotalAdRevenue);
}

void GameAnalyticsSender::SendRangeRevenue(const LevelInfo& level) {
    const LevelRangeAdRevenueSettings& settings = _rangeRevenueSettings.Get();
    if (!settings.enabled || (!game::IsDefaultGameMode(level) && !game::IsLevelHistory(level))) return;
    const Difficulties counted(settings.Difficulties.begin(), settings.Difficulties.end());
    // A win at a difficulty that is not counted cannot have moved the count, so it must not close
    // a range.
    if (std::ranges::find(counted, level.complexityType) == counted.end()) return;
    const std::int64_t count =
        CalculateCompoundCount(*_statistics.Get<statistics::ICoreLevelStatistics>(), counted);
    if (count < settings.rangeStart) return;
    const std::int64_t last = _adsStorage.LastLevelRangeRevenueLevel;
    // A last level of 0 means that there is no mark yet, so reaching rangeStart is enough. After
    // that a full range must have passed: with rangeSize 10 and last 20, a count of 29 gives 19
    // and stops, while 30 gives 20 and reports. With rangeSize 0 nothing more is reported once a
    // mark exists.
    if (last != 0 && (settings.rangeSize == 0 || count - settings.rangeSize < last)) return;

    const double total = _adsStorage.TotalAdRevenue;
    // Has to be worked out before the new total is stored, or the difference would be 0. With a
    // total of 1.5 and a mark of 1.0 the range has earned 0.5.
    const double revenue = total - _adsStorage.LastLevelRangeRevenue;
    _adsStorage.LastLevelRangeRevenue.SetValue(total);
    _adsStorage.LastLevelRangeRevenueLevel.SetValue(count);
    // The upper end is inclusive: last 20 and count 30 are sent as 20 and 29, and the next range
    // begins at 30.
    _analytics.GetEvent<LevelRangeAdRevenueEvent>().Send(last, count - 1, revenue);
}

void GameAnalyticsSender::SendAverageTime(const LevelInfo& level) {
    const auto& property = _analytics.GetEvent<AverageLevelTimeUserProperty>();
    // Daily levels share one average under "daily", and other levels are averaged by difficulty. A
    // level from a set sends nothing.
    if (game::IsDaily(level)) {
        if (const auto* daily = _statistics.Get<daily::IDailyStatistics>())
            property.Send("daily", daily->AverageTime());
    } else if (!game::IsFromLevelSet(level)) {
        const auto& classic = *_statistics.Get<statistics::ICoreLevelStatistics>();
        property.Send(level.complexityType, classic.AverageTime(level.complexityType));
    }
}

// Parts are numbered from above, and from the left.
void GameAnalyticsSender::SendPart(model::LevelCell& cell) {
    // Needs a running game; the subscriptions that lead here are made only after _gameState is
    // set.
    const LevelInfo& level = _gameState->LevelInfo();
    std::vector<const model::PerGridData*> grids;
    for (const model::PerGridData& grid : level.AllGrids()) grids.push_back(&grid);
    std::ranges::stable_sort(grids, {}, [](const model::PerGridData* grid) {
        return std::pair(grid->Offset().y, grid->Offset().x);
    });
    // The grids are held as pointers because the cell's grid is found by address. A grid at x 9, y
    // 0 sorts before one at x 0, y 9. Index 0 becomes part 1, and a grid that is not found reports
    // nothing.
    const auto found = std::ranges::find(grids, &cell.GridData());
    if (found != grids.end()) _levelEvent.PartCompleted(level, static_cast<int>(found - grids.begin()) + 1);
}

}  // namespace meta

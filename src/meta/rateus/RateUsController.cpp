/*
 * Decides when a rating is due, from two triggers that both set the stored `WillPrompt` flag: a
 * rise out of the first rank, and a won game long enough after the last refusal. `IsRequestNeeded`
 * adds a minimum of finished levels to that flag. `Rate` and `MarkAsShown` set `IsShown`, after
 * which neither trigger does anything, while `Cancel` only starts the count for the next request.
 */
#include "meta/rateus/RateUsController.h"

#include "core/features/FeaturesActivationSettings.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "data/statistics/StatisticsStorage.h"
#include "features/collections/ranks/RankConfig.h"
#include "meta/rateus/RateUsEvent.h"
#include "meta/rateus/RateUsStorage.h"

namespace meta {

RateUsController::RateUsController(statistics::IStatisticsManager& statistics,
                                   analytics::AnalyticEvents& analytics, const ranks::RankConfig& ranks,
                                   data::IConfigProvider<RateUsSettings>& settings,
                                   data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                                   data::IDatabase& database)
    : _statistics(statistics),
      _analytics(analytics),
      _ranks(ranks),
      _settings(settings),
      _activation(activation),
      _storage(database.Get<RateUsStorage>()) {
    database.Get<statistics::StatisticsStorage>().Points.Changed.Subscribe(
        this, &RateUsController::OnPointsChanged);
}

std::int64_t RateUsController::FinishedLevels() const {
    return _statistics.Get<statistics::ILevelStatistics>()->FinishedCount();
}

bool RateUsController::IsShown() const {
    return _storage.IsShown;
}

bool RateUsController::IsRequestNeeded() const {
    // The flag stays set while the player has too few finished levels, so a rank gained early
    // still leads to a request once the threshold is reached.
    return _storage.WillPrompt && FinishedLevels() >= _activation.Get().GetLevelsToOpen("rate_us");
}

void RateUsController::OnPointsChanged(std::int64_t oldPoints, std::int64_t newPoints) {
    if (IsShown() || IsRequestNeeded()) return;
    // Only the step out of index 0 counts: a change from rank 0 to 2 sets the flag, one from 1 to
    // 2 does not.
    if (_ranks.GetRankItemIndex(oldPoints) == 0 && _ranks.GetRankItemIndex(newPoints) != 0) {
        _storage.WillPrompt.SetValue(true);
    }
}

void RateUsController::OnGameCompleted(game::GameState&, bool win) {
    // `LastShowLevel` of -1 means that there is no refusal to count from, so the first request is
    // left to `OnPointsChanged`.
    if (!win || IsShown() || _storage.WillPrompt || _storage.LastShowLevel == -1) return;
    // With a refusal at 20 finished levels and `RepeatLevels` of 10, 29 levels give 19 >= 20,
    // which is false, and 30 give 20 >= 20, which sets the flag.
    _storage.WillPrompt.SetValue(FinishedLevels() - _settings.Get().RepeatLevels >= _storage.LastShowLevel);
}

void RateUsController::Rate(int rating) {
    MarkAsShown();
    // A rating of zero or less still ends the requests for good, but is not reported.
    if (rating > 0) _analytics.GetEvent<RateUsEvent>().Rate(rating);
}

void RateUsController::Cancel() {
    _storage.WillPrompt.SetValue(false);
    _storage.LastShowLevel.SetValue(FinishedLevels());
}

void RateUsController::MarkAsShown() {
    _storage.WillPrompt.SetValue(false);
    _storage.IsShown.SetValue(true);
}

}  // namespace meta

/*
 * Fills the first page from three interfaces of the statistics manager, for totals, classic levels
 * and general numbers, and from the streak service. All of them must be available, as the answers
 * are used without a check.
 */
#include "meta/statistics/screen/ItemCommonStatisticsView.h"

#include <algorithm>

#include "data/statistics/ICoreLevelStatistics.h"
#include "data/statistics/IGeneralStatistics.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Label.h"
#include "features/collections/streaks/IStreakService.h"
#include "meta/statistics/screen/WinPercentageView.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/localization/LocalizedLabel.h"

namespace statistics {

using namespace engine;

void ItemCommonStatisticsView::UpdateState() {
    const auto& all = *_statistics->Get<ILevelStatistics>();
    _allStartedGamesText->SetFormat({ToStringWithDivision(all.StartedCount())});
    _allFinishedGamesText->SetText(ToStringWithDivision(all.FinishedCount()));
    _allPercentWinGames->SetPercentage(all.WinPercentage());

    const model::ComplexityType favorite = _statistics->Get<ICoreLevelStatistics>()->FavoriteDifficulty();
    _likeComplexityText->SetKey(_gameConfig->Settings().at(favorite).KeyBody());

    const auto& general = *_statistics->Get<IGeneralStatistics>();
    _allPointsText->SetText(ToStringWithDivision(general.Points()));
    _daysText->SetText(ToStringWithDivision(general.DaysSinceInstall()));
    ShowStreak();
}

void ItemCommonStatisticsView::ShowStreak() const {
    const auto current = _streakService->CurrentStreak();
    // The current streak may exceed the record: with a record of 5 and 7 days running, 7 is shown.
    // Without a current streak 0 stands in for it, and the last 0 rules out negative values.
    const int longest = std::max({_streakService->Record(), current ? current->StreakDays() : 0, 0});
    _streaks->SetActive(longest > 0);
    _streakRecord->SetFormat({ToStringWithDivision(longest)});
}

}  // namespace statistics

/*
 * Shows the rarity badge of an achievement. The panel view picks the type of the badge, and the
 * badge view looks up the colours and the title for that type in the config.
 */
#include "features/collections/achievements/views/AchievementStatisticsView.h"

#include "engine/ui/Label.h"
#include "features/collections/achievements/views/AchievementViewDataService.h"
#include "ui/themes/ThemeComponents.h"

namespace achievements {

void AchievementStatisticsView::UpdateView(AchievementStatisticViewType viewType, const std::string& format) {
    GetNode().SetActive(viewType != AchievementStatisticViewType::None);
    // `None` leaves before the lookup, so it needs no entry in the config.
    if (viewType == AchievementStatisticViewType::None) return;
    // `at` throws for a missing key, so any other type that is passed in must have an entry.
    const AchievementStatisticViewConfig& look = _config->AchievementStatisticConfigs.at(viewType);
    _background->UpdatePlace(look.BackgroundColor);
    _stroke->UpdatePlace(look.Stroke);
    _textColor->UpdatePlace(look.TextColor);
    _text->SetText(format.empty() ? look.TitleKey.GetFormatted({look.Value})
                                  : engine::FormatText(format, {look.Value}));
}

void AchievementStatisticsPanelView::UpdateView(const AchievementViewModel& viewModel) {
    const AchievementPtr& achievement = viewModel.GetAchievement();
    // A null achievement counts as not earned, which also keeps it from being dereferenced below.
    const bool isEarned = achievement && achievement->EarnedStages() > 0;
    _statisticsView->UpdateView(
        isEarned ? DataService->GetViewStatistics(*achievement) : AchievementStatisticViewType::None,
        _format);
}

}  // namespace achievements

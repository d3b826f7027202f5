#include "features/collections/achievements/views/AchievementViewDataService.h"

#include "core/time/DateTimeLocalize.h"
#include "features/collections/achievements/Achievement.h"
#include "ui/localization/ILocalization.h"

namespace achievements {

namespace {

int CurrentStageOf(const Achievement& achievement) {
    const auto* staged = achievement.GetComponent<StagedAchievementState>();
    return staged ? staged->CurrentStage : 0;
}

// Stages count from 1. The first and the last entry also stand for those before and behind them.
template <class T>
const T& EntryOfStage(const std::vector<T>& entries, int stage) {
    return entries[static_cast<std::size_t>(std::clamp(stage, 1, static_cast<int>(entries.size())) - 1)];
}

}  // namespace

const AchievementIcon& AchievementViewDataService::GetViewIcon(const Achievement* achievement,
                                                               bool next) const {
    if (!achievement) return _config.NoneAchievement.Icon;
    const AchievementViewConfig& config = _config.Get(achievement->Id);
    if (achievement->IsCompleted()) return config.UnlockedIcons.back();
    const int stage = CurrentStageOf(*achievement) + (next ? 1 : 0);
    return stage < 1 ? config.LockedIcon : EntryOfStage(config.UnlockedIcons, stage);
}

std::string AchievementViewDataService::GetViewStageText(const Achievement* achievement) const {
    if (!achievement) return {};
    if (achievement->IsCompleted()) {
        const engine::DateTime date = achievement->GetTimestamp();
        return engine::FormatText("{0} {1}", {_dates.DayOfMonth(date), date.Year()});
    }
    const auto* staged = achievement->GetComponent<StagedAchievementState>();
    if (!staged) return {};
    return _localization.GetFormatted("achievements.stage", {staged->CurrentStage, staged->TotalStages});
}

std::string AchievementViewDataService::GetViewDescription(const Achievement* achievement) const {
    return achievement ? _textBuilder.Build(*achievement, _config.Get(achievement->Id)) : std::string();
}

std::string AchievementViewDataService::GetViewCongratulationsText(const Achievement* achievement) const {
    return achievement ? _config.Get(achievement->Id).CongratulationsTextKey.Value() : std::string();
}

std::string AchievementViewDataService::GetViewTitle(const Achievement* achievement) const {
    return (achievement ? _config.Get(achievement->Id).TitleKey : _config.NoneAchievement.TitleKey).Value();
}

std::shared_ptr<const engine::Sprite> AchievementViewDataService::GetViewImageMask(
    const Achievement* achievement) const {
    return achievement ? _config.Get(achievement->Id).AnimationMask : nullptr;
}

AchievementStatisticViewType AchievementViewDataService::GetViewStatistics(
    const Achievement& achievement) const {
    const auto& types = _config.Get(achievement.Id).StatisticViewConfig;
    return types.empty() ? AchievementStatisticViewType::None
                         : EntryOfStage(types, CurrentStageOf(achievement));
}

}  // namespace achievements

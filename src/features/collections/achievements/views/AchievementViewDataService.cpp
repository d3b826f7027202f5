/*
 * Turns an achievement and its config entry into the texts, icon, mask and kind of statistics that
 * the views show. Each getter first asks LookOf, whose null result covers both the empty slot and
 * an unknown Id, and only then touches the achievement. Choices that depend on the stage go
 * through CurrentStageOf and EntryOfStage. Nothing is cached, so each call reflects the state at
 * that moment.
 */
#include "features/collections/achievements/views/AchievementViewDataService.h"

#include "core/time/DateTimeLocalize.h"
#include "engine/base/Log.h"
#include "features/collections/achievements/Achievement.h"
#include "ui/localization/ILocalization.h"

namespace achievements {

namespace {

// An achievement without stages counts as stage 0. GetViewIcon takes that for locked, while
// EntryOfStage lifts it to the first entry.
int CurrentStageOf(const Achievement& achievement) {
    const auto* staged = achievement.GetComponent<StagedAchievementState>();
    return staged ? staged->CurrentStage : 0;
}

// Stages count from 1. The first and the last entry also stand for those before and behind them.
template <class T>
const T& EntryOfStage(const std::vector<T>& entries, int stage) {
    // The list must hold at least one entry, since std::clamp needs a lower bound that is not
    // above the upper one. With three entries, stage 0 gives index 0, stage 2 gives index 1 and
    // stage 5 gives index 2.
    return entries[static_cast<std::size_t>(std::clamp(stage, 1, static_cast<int>(entries.size())) - 1)];
}

const AchievementViewConfig* LookOf(const Achievement* achievement, const AchievementsConfig& config) {
    return achievement && config.Has(achievement->Id) ? &config.Get(achievement->Id) : nullptr;
}

}  // namespace

const AchievementIcon& AchievementViewDataService::GetViewIcon(const Achievement* achievement,
                                                               bool next) const {
    const AchievementViewConfig* look = LookOf(achievement, _config);
    if (!look) {
        // Only an unknown Id is worth a warning. An empty slot is a normal case.
        if (achievement) engine::LogWarning("AchievementsConfig has no entry for " + achievement->Id);
        return _config.NoneAchievement.Icon;
    }
    if (achievement->IsCompleted()) return look->UnlockedIcons.back();
    // At stage 0 the locked icon is shown, but with `next` the stage becomes 1 and picks the first
    // unlocked icon. At stage 3 of three icons `next` asks for 4 and stays on the third.
    const int stage = CurrentStageOf(*achievement) + (next ? 1 : 0);
    return stage < 1 ? look->LockedIcon : EntryOfStage(look->UnlockedIcons, stage);
}

std::string AchievementViewDataService::GetViewStageText(const Achievement* achievement) const {
    // The entry itself is not used here. The check keeps a null achievement from being
    // dereferenced below.
    if (!LookOf(achievement, _config)) return {};
    if (achievement->IsCompleted()) {
        const engine::DateTime date = achievement->GetTimestamp();
        return _localization.GetFormatted("time.day_of_year", {_dates.DayOfMonth(date), date.Year()});
    }
    const auto* staged = achievement->GetComponent<StagedAchievementState>();
    if (!staged) return {};
    return _localization.GetFormatted("achievements.stage", {staged->CurrentStage, staged->TotalStages});
}

std::string AchievementViewDataService::GetViewDescription(const Achievement* achievement) const {
    const AchievementViewConfig* look = LookOf(achievement, _config);
    return look ? _textBuilder.Build(*achievement, *look) : std::string();
}

std::string AchievementViewDataService::GetViewCongratulationsText(const Achievement* achievement) const {
    const AchievementViewConfig* look = LookOf(achievement, _config);
    return look ? look->CongratulationsTextKey.Value() : std::string();
}

std::string AchievementViewDataService::GetViewTitle(const Achievement* achievement) const {
    const AchievementViewConfig* look = LookOf(achievement, _config);
    // Unlike the other texts, which become empty, the title falls back to that of NoneAchievement.
    return (look ? look->TitleKey : _config.NoneAchievement.TitleKey).Value();
}

std::shared_ptr<const engine::Sprite> AchievementViewDataService::GetViewImageMask(
    const Achievement* achievement) const {
    const AchievementViewConfig* look = LookOf(achievement, _config);
    return look ? look->AnimationMask : nullptr;
}

AchievementStatisticViewType AchievementViewDataService::GetViewStatistics(
    const Achievement& achievement) const {
    const AchievementViewConfig* look = LookOf(&achievement, _config);
    // An empty list has to be caught here, because EntryOfStage cannot pick from one.
    if (!look || look->StatisticViewConfig.empty()) return AchievementStatisticViewType::None;
    return EntryOfStage(look->StatisticViewConfig, CurrentStageOf(achievement));
}

}  // namespace achievements

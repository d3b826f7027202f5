/*
 * Builds the goal text of an achievement from its state and the text keys of its config. Build
 * takes the first text that is not empty, so a special handler declines by returning an empty one,
 * and the default handler answers for the rest. The handlers read the achievement's components and
 * change nothing.
 */
#include "features/collections/achievements/AchievementsTextBuilder.h"

#include "features/collections/achievements/Achievement.h"
#include "features/collections/achievements/AchievementsConfig.h"
#include "features/collections/achievements/handlers/RankAchievementHandler.h"
#include "ui/localization/ILocalization.h"

namespace achievements {

std::string AchievementsBuilderHandlerDescriptionDefault::Handle(
    const Achievement& achievement, const AchievementViewConfig& config,
    const ui::ILocalization& localization) const {
    const auto* progress = achievement.GetComponent<ProgressAchievementState>();
    // Without a progress component there is no threshold to fill in, so the text is taken as it
    // stands.
    return progress ? localization.GetFormatted(config.GoalTextKey.Key(), {progress->GoalText()})
                    : localization.Get(config.GoalTextKey.Key());
}

std::string AchievementsBuilderHandlerDescriptionRank::Handle(const Achievement& achievement,
                                                              const AchievementViewConfig& config,
                                                              const ui::ILocalization& localization) const {
    const auto* staged = achievement.GetComponent<StagedAchievementState>();
    if (achievement.Id != RankAchievementHandler::ID || !staged) return {};
    // A friend's game may know more ranks than this one.
    const auto& ranks = config.AdditionalLocalizationKeys;
    // With five ranks, stage 2 takes ranks[2], and stage 5, where all five are reached, is held at
    // ranks[4]. The config has to list at least one rank, as at throws on an empty list.
    const auto& rank = ranks.at(std::min(static_cast<std::size_t>(staged->CurrentStage), ranks.size() - 1));
    return localization.GetFormatted(config.GoalTextKey.Key(), {localization.Get(rank.Key())});
}

std::string AchievementsBuilderHandlerDescriptionRace::Handle(const Achievement& achievement,
                                                              const AchievementViewConfig& config,
                                                              const ui::ILocalization& localization) const {
    constexpr std::string_view Races[] = {"paper_race", "space_race", "climb_race", "dive_race"};
    const auto* progress = achievement.GetComponent<ProgressAchievementState>();
    // Both conditions matter: the Id selects the races, and the goal needs the threshold from the
    // progress component.
    if (std::ranges::count(Races, achievement.Id) == 0 || !progress) return {};
    // The first additional key names the race; at throws if the config has none.
    const std::string race = localization.Get(config.AdditionalLocalizationKeys.at(0).Key());
    // The order of the arguments is fixed for the localized text: the race first, then the
    // threshold.
    return localization.GetFormatted(config.GoalTextKey.Key(), {race, progress->GoalText()});
}

std::string AchievementsTextBuilder::Build(const Achievement& achievement,
                                           const AchievementViewConfig& config) const {
    for (const IAchievementsTextBuilderHandler* handler : _handlers) {
        std::string text = handler->Handle(achievement, config, _localization);
        // A handler whose localized text is itself empty counts as declining too, and the search
        // goes on.
        if (!text.empty()) return text;
    }
    return _defaultHandler.Handle(achievement, config, _localization);
}

}  // namespace achievements

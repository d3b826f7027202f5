/*
 * Ties a staged achievement to the win count of each set. `Init` creates the handlers and
 * subscribes to the sets whose achievement is still open; from then on each completed level
 * updates the handler of its set, until the achievement is complete and the subscription ends. The
 * text builder keeps no state and works from the configuration and the achievement it is given.
 */
#include "meta/levelsets/progress/LevelSetAchievementHandler.h"

#include "features/collections/achievements/AchievementsAnalytics.h"
#include "features/collections/achievements/AchievementsConfig.h"
#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetEvents.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "meta/levelsets/LevelSetsStorage.h"
#include "ui/localization/ILocalization.h"

namespace levelsets {

using achievements::AchievementPtr;
using achievements::StagedAchievementHandler;

namespace {

const std::vector<int> Stages = {15, 50, 100, 150, 250, 350, 500, 650, 800, 1000};

}  // namespace

void LevelSetAchievementHandler::Init(achievements::IAchievementsManager& manager) {
    // Makes a repeated `Init` possible: old subscriptions would otherwise double, and `emplace`
    // would keep the old handler of a set.
    Dispose();
    _handlers.clear();
    for (ILevelSet* set : _sets.Sets()) {
        const AchievementPtr achievement = manager.GetOrCreate(_config.GetFor(set->ID()).AchievementID);
        // The count is read anew at each call through the captured pointer, so the set must
        // outlive its handler.
        const auto wins = [set] { return set->Statistics().FinishedCount(); };
        auto handler = StagedAchievementHandler::Create(manager, achievement, Stages, wins, _time, true);
        // Takes in wins from before this start, so that the check below sees the present state.
        handler.Update();
        _handlers.emplace(set->ID(), std::move(handler));
        if (achievement->IsCompleted()) continue;
        set->Events().LevelCompleted.Subscribe(this, &LevelSetAchievementHandler::OnLevelCompleted);
    }
}

std::vector<AchievementPtr> LevelSetAchievementHandler::GetAchievements() const {
    std::vector<AchievementPtr> all;
    for (const auto& [id, handler] : _handlers) all.push_back(handler.GetAchievement());
    return all;
}

void LevelSetAchievementHandler::Dispose() {
    // The handlers stay, and `GetAchievements` still answers afterwards.
    for (const ILevelSet* set : _sets.Sets()) set->Events().LevelCompleted.Unsubscribe(this);
}

void LevelSetAchievementHandler::OnLevelCompleted(const std::string& id) {
    const ILevelSet& set = *_sets.FindByID(id);
    // `at` throws for a set that `Init` has not seen.
    StagedAchievementHandler& handler = _handlers.at(id);
    if (handler.Update()) {
        set.Storage().IsAchievementDirty.SetValue(true);
        _analytics->OnCompleted(handler.GetAchievement());
    }
    if (handler.GetAchievement()->IsCompleted()) set.Events().LevelCompleted.Unsubscribe(this);
}

std::string LevelSetAchievementTextBuilder::Handle(const achievements::Achievement& achievement,
                                                   const achievements::AchievementViewConfig& config,
                                                   const ui::ILocalization& localization) const {
    const LevelSetConfigData* set = _config.TryGetFor(achievement.Id);
    const auto* progress = achievement.GetComponent<achievements::ProgressAchievementState>();
    // An achievement that belongs to no set, or has no progress, gets no text.
    if (!set || !progress) return {};
    return localization.GetFormatted(config.GoalTextKey.Key(),
                                     {progress->GoalText(), localization.Get(set->Title)});
}

}  // namespace levelsets

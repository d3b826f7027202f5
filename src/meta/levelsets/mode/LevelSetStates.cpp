/*
 * Handles the start and the successful end of a set's level. Starting may send the start event of
 * the set; winning adds points, records the win in the statistics and fills the data of the final
 * screen. SaveSuccessData notes whether this win completed the set, and OnGameCompleted turns that
 * note into the finish event.
 */
#include "meta/levelsets/mode/LevelSetStates.h"

#include "data/statistics/IGeneralStatistics.h"
#include "game/booster/Booster.h"
#include "game/booster/IBoosterController.h"
#include "game/level/GameContext.h"
#include "game/level/IGameStatistics.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/result/FinalScreenData.h"
#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetAnalytics.h"
#include "meta/levelsets/LevelSetsSettings.h"
#include "meta/levelsets/LevelSetsStorage.h"
#include "services/analytics/AnalyticEvent.h"

namespace levelsets {

using game::LevelSetOf;

void InitLevelSetLevelState::Enter(game::GameContext& context) {
    InitLevelState::Enter(context);
    // A reopened level was started before and must not be reported as a new start.
    if (context.LevelInfo().IsReopen()) return;
    const ILevelSet* set = _sets.FindByID(LevelSetOf(context.LevelInfo()));
    if (set && set->Statistics().AttemptsCount() == 1) _analytics.GetEvent<LevelSetEvent>().Start(set->ID());
}

void CompleteLevelSetLevelState::Enter(game::Payload<model::LevelCell*> payload) {
    _context = &payload.gameContext;
    // Registered before the base runs, so a completion reported from there on is not missed.
    _context->AddListener(*this);
    CompleteLevelStateBase::Enter(payload);
}

void CompleteLevelSetLevelState::Exit() {
    CompleteLevelStateBase::Exit();
    // The pointer is cleared in the same step, so a second Exit does not remove the listener
    // again.
    if (_context) std::exchange(_context, nullptr)->RemoveListener(*this);
}

CompleteLevelSetLevelState::Result CompleteLevelSetLevelState::SaveSuccessData(game::GameContext& context) {
    // A level of an unknown set has no statistics and never starts, so the set is there.
    const ILevelSet& set = *_sets.FindByID(LevelSetOf(context.LevelInfo()));
    set.Storage().HasCompletedLevel.SetValue(true);

    auto& general = *_statistics.Get<statistics::IGeneralStatistics>();
    // Points and best time are read before anything changes, as the final screen data needs the
    // old values. With 100 points and an unboosted income of 10, AddPointsReward gets 100 and 110.
    const std::int64_t startPoints = general.Points();
    const std::int64_t previousBest = context.Statistics.BestTime();
    // The settings may have dropped the set while the level was played.
    const int income = set.Settings() ? set.PointsPerLevel() : LevelSetSettings::DefaultPoints;
    const std::shared_ptr<const game::Booster> booster = _boosterController.Booster();
    general.AddPoints(booster ? booster->Boost(income) : income);

    // Must be read before Win changes the statistics. Only a change from false to true sets
    // _setCompleted; a win in a set that was already complete leaves it false.
    const bool wasCompleted = set.IsCompleted();
    context.Statistics.Win(context.LevelInfo());
    _setCompleted = set.IsCompleted() && !wasCompleted;

    const std::shared_ptr<game::FinalScreenData> data = DescribeWin(context, previousBest);
    AddPointsReward(*data, startPoints, general.Points(), booster);
    return {ui::ActivityType::Of<result::FinalScreen>(), data};
}

void CompleteLevelSetLevelState::OnGameCompleted(game::GameState&, bool) {
    if (_setCompleted) _analytics.GetEvent<LevelSetEvent>().Finish(LevelSetOf(_context->LevelInfo()));
}

}  // namespace levelsets

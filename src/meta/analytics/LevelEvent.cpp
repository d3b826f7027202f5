/*
 * Translates the steps in the life of a level into reports for AppMetric and BI. AppMetric data is
 * nested: EmptyData picks the event name from the kind of level, and CreateData adds a group for
 * the action. BI data is flat: CreateBIData fills the same fields for a start and an end, and
 * ReportCompleted adds how the attempt went. Tutorial levels skip AppMetric on a restart or a win
 * but still reach BI.
 */
#include "meta/analytics/LevelEvent.h"

#include "core/eventmachine/IEventMachine.h"
#include "data/settings/DifficultySettings.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/week/BattleEvent.h"
#include "game/booster/Booster.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/level/LevelsHistoryComponent.h"
#include "game/tutorial/TutorialLevelComponents.h"
#include "meta/daily/IDailyStatistics.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "model/LevelDefinition.h"
#include "model/LevelProgressCalculator.h"

namespace meta {

using namespace engine;
using analytics::AnalyticsType;
using analytics::EventData;
using model::LevelInfo;

namespace {

template <class T>
std::string NameOfMember(T value) {
    return EnumExtensions<T>::ToString(value);
}

// The first match decides, so a level from the history goes out as "levels_history" even if it is
// also a battle or from a set. For a set level the group named by the set's ID is left open, and
// whatever the caller adds next lands inside it.
EventData EmptyData(const LevelInfo& level) {
    const auto data = [](const char* name) { return EventData(name, AnalyticsType::AppMetric); };
    if (game::IsLevelHistory(level)) return data("levels_history");
    if (game::IsBattle(level)) return data("battle");
    if (const auto* set = game::IsFromLevelSet(level)) return data("category_level").StartGroup(set->ID);
    return data(game::IsDaily(level) ? "daily_level" : "level");
}

// A battle event is always running, so naming it would say nothing about the level.
bool IsWorthNaming(const core::IEvent& event) {
    const std::string& name = event.Name();
    return !name.empty() && name != battle::BattleEvent::EventName &&
           event.State() == core::EventState::Active;
}

}  // namespace

void LevelEvent::Start(const LevelInfo& level, const game::Booster* booster) {
    Open(level, booster, "start");
}
void LevelEvent::Reopen(const LevelInfo& level, const game::Booster* booster) {
    Open(level, booster, "reopen");
}

// A start and a reopen differ only in the action passed to Send; for BI both are "puzzle_started".
void LevelEvent::Open(const LevelInfo& level, const game::Booster* booster, const char* action) {
    if (!game::IsTutorial(level)) Send(level, action);
    StartBI(level, booster);
}

void LevelEvent::StartBI(const LevelInfo& level, const game::Booster* booster) {
    Report(CreateBIData("puzzle_started", level, RewardPoints(level, booster)));
}

// For BI a restart ends the running attempt, so it is reported as completed with the points the
// level offers, though nothing has been won.
void LevelEvent::Restart(const LevelInfo& level, const game::Booster* booster) {
    if (!game::IsTutorial(level)) Report(CreateData(level, "restart"));
    ReportCompleted(level, RewardPoints(level, booster), "restart");
}

// Goes to BI alone; AppMetric gets no event for it.
void LevelEvent::NewGame(const LevelInfo& level, const game::Booster* booster) {
    ReportCompleted(level, RewardPoints(level, booster), "new_game");
}

void LevelEvent::Win(const LevelInfo& level, const game::Booster* booster) {
    const int points = RewardPoints(level, booster);
    if (!game::IsTutorial(level)) {
        const auto* all = _statisticsManager.Get<statistics::ILevelStatistics>();
        Report(
            EventData("total_levels_completed", AnalyticsType::AppMetric).Add("count", all->FinishedCount()));
        // CreateData closes the action's group but not the one of a set. EndAllGroups closes that
        // too, so time and points stand at the top level for every kind of level.
        Report(CreateData(level, "complete").EndAllGroups().Add("time", level.time).Add("points", points));
    }
    ReportCompleted(level, points, "win");
}

void LevelEvent::Lose(const LevelInfo& level) {
    // A level with a battle result counts as complete even when it is lost, and BI gets it with 0
    // points. Without such a result, a loss goes to AppMetric alone, and for a tutorial nowhere.
    if (game::HasBattleResult(level)) {
        Report(CreateData(level, "complete").EndAllGroups().Add("time", level.time));
        ReportCompleted(level, 0, "lose");
    } else if (!game::IsTutorial(level)) {
        // The losing step is counted as the one after the filled cells: with 30 cells filled,
        // step_number is 31.
        Report(CreateData(level, "lose")
                   .StartGroup("lose")
                   .Add("step_number", model::LevelProgressCalculator::FilledCells(level) + 1)
                   .EndAllGroups()
                   .Add("time", level.time));
    }
}

void LevelEvent::PartCompleted(const LevelInfo& level, int part) {
    // Has no action group: the part stands directly under the event, or under the set's ID for a
    // set level.
    Report(EmptyData(level).Add("complete_level_part", part));
}

EventData LevelEvent::CreateData(const LevelInfo& level, const char* action) const {
    EventData data = EmptyData(level);
    // Follows the order of the checks in EmptyData: only when the event is grouped by the set's ID
    // can the difficulty be left out.
    const bool isFromSet =
        game::IsFromLevelSet(level) && !game::IsLevelHistory(level) && !game::IsBattle(level);
    // Arguments are evaluated before AddIf sees its condition, so LevelNumber runs for levels from
    // the history too, and its result is then dropped.
    data.StartGroup(action)
        .Add("id", std::to_string(level.index))
        .AddIf(!game::IsLevelHistory(level), "level_number", LevelNumber(level))
        .AddIf(!isFromSet, "difficulty", NameOfMember(level.complexityType))
        .Add("version", level.Definition()->version);
    const auto* result = game::HasBattleResult(level);
    // The result group needs both a result and a battle level, and holds one entry, named "win" or
    // "lose".
    if (result && game::IsBattle(level)) {
        data.StartGroup("result")
            .Add(result->Win ? "win" : "lose", game::GetBattleResultAnalytic(*result))
            .EndGroup();
    }
    return data.EndGroup();
}

// Returns how many such levels the player had begun before this one.
std::int64_t LevelEvent::LevelNumber(const LevelInfo& level) const {
    // Without their keys, a battle and a daily puzzle would count only once they are won.
    const auto startedCount = [&]() -> std::int64_t {
        // Battle is checked before set and set before daily, as in EmptyData, so that the number
        // belongs to the kind of level the event is named after.
        if (game::IsBattle(level)) {
            const auto* battles = _statisticsManager.Get<battle::IBattleStatistics>();
            return battles ? battles->StartedCount(battle::BattleLevelsStatsKey()) : 0;
        }
        if (const auto* mark = game::IsFromLevelSet(level)) {
            const levelsets::ILevelSet* set = _levelSetsManager.FindByID(mark->ID);
            return set ? set->StartedCount() : 0;
        }
        if (game::IsDaily(level)) {
            const auto* dailies = _statisticsManager.Get<daily::IDailyStatistics>();
            return dailies ? dailies->StartedCount(daily::DailyLevelsStatsKey()) : 0;
        }
        return _statisticsManager.Get<statistics::ICoreLevelStatistics>()->StartedCount(level.complexityType);
    };
    // The count already includes the current level, so the third start gives 2. Where the set or
    // the statistics are not found, the count is 0 and the result -1.
    return startedCount() - 1;
}

// The booster is applied last, to the points of the set or of the difficulty, and a null booster
// leaves them as they are. A tutorial gives 0 whatever the booster, and so does a set that is not
// found, before boosting.
int LevelEvent::RewardPoints(const LevelInfo& level, const game::Booster* booster) const {
    if (game::IsTutorial(level)) return 0;
    int points = 0;
    if (const auto* mark = game::IsFromLevelSet(level)) {
        const levelsets::ILevelSet* set = _levelSetsManager.FindByID(mark->ID);
        points = set ? set->PointsPerLevel() : 0;
    } else {
        points = _difficultySettings.Get().GetPointsPerDifficulty(level.complexityType);
    }
    return booster ? booster->Boost(points) : points;
}

// The first suitable event in the machine's order wins. An empty result makes CreateBIData leave
// out the field.
std::string LevelEvent::ActiveEvent() const {
    for (const core::IEvent* event : _eventMachine.GetAllEvents()) {
        if (IsWorthNaming(*event)) return event->Name();
    }
    return {};
}

EventData LevelEvent::CreateBIData(const char* name, const LevelInfo& level, int rewardPoints) const {
    const auto* set = game::IsFromLevelSet(level);
    // The field holds whatever best tells levels apart: the set's ID, the mode's name for a
    // tutorial, or else the difficulty.
    const std::string difficulty = set                       ? set->ID
                                   : game::IsTutorial(level) ? game::GetGameModeName(level)
                                                             : NameOfMember(level.complexityType);
    const std::string activeEvent = ActiveEvent();
    return EventData(name, AnalyticsType::BI)
        .AddIf(!activeEvent.empty(), "active_event", activeEvent)
        .Add("difficulty", difficulty)
        .Add("game_mode", game::GetGameModeName(level))
        .Add("level_id", level.index)
        .Add("reward_points", rewardPoints)
        .Add("method", ToLowerAscii(NameOfMember(level.price)))
        .Add("open_number", level.openCount)
        .Add("start_number", level.startCount);
}

// Restart, NewGame, Win and Lose all end an attempt here and differ in the result text and the
// points. The base fields match those of "puzzle_started", so the two records can be compared by
// level_id and start_number.
void LevelEvent::ReportCompleted(const LevelInfo& level, int rewardPoints, const char* result) const {
    Report(CreateBIData("puzzle_completed", level, rewardPoints)
               .Add("complete_time", level.time)
               .Add("result", result)
               .Add("hint_open_cell_used", level.usedHints)
               .Add("mistakes_count", level.mistakesCount));
}

}  // namespace meta

/*
 * Builds the three reports on a week of battles and hands them to the base class. All of them use
 * the key "events" with a "battle" parameter; the start and the finish go out through
 * ReportWithLevels, the unlocking through plain Report.
 */
#include "features/battle/BattleAnalytics.h"

#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"

namespace battle {
namespace {

analytics::EventData WeekEvent() {
    return {"events", analytics::AnalyticsType::AppMetric};
}

}  // namespace

void BattleAnalyticsEvent::Unlock() const {
    Report(WeekEvent().Add("battle", "unlock"));
}

void BattleAnalyticsEvent::Start() const {
    ReportWithLevels(WeekEvent().Add("battle", "start"));
}

void BattleAnalyticsEvent::Finish(BattleTrophyType trophy, std::int64_t battlesFinished) const {
    const std::string name = engine::ToLowerAscii(engine::EnumExtensions<BattleTrophyType>::ToString(trophy));
    // The two values lie two groups deep, battle and then finish, and EndAllGroups closes both at
    // once.
    ReportWithLevels(WeekEvent()
                         .StartGroup("battle")
                         .StartGroup("finish")
                         .Add("trophy", name)
                         .Add("total_battles_finished", battlesFinished)
                         .EndAllGroups());
}

}  // namespace battle

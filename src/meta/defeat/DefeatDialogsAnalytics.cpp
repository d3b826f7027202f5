#include "meta/defeat/DefeatDialogsAnalytics.h"

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "game/tools/ResourcePrice.h"

namespace meta {

using analytics::EventData;

namespace {

const char* ToAnalyticName(DefeatDialogState state) {
    return state == DefeatDialogState::RestoreLife ? "game_end" : "game_end_fomo";
}

EventData Event() {
    return EventData("dialogs", analytics::AnalyticsType::AppMetric);
}
EventData Event(DefeatDialogState state, std::string_view key, std::string_view value) {
    return Event().StartGroup(ToAnalyticName(state)).Add(key, std::string(value)).EndGroup();
}

}  // namespace

DefeatDialogsAnalytics::DefeatDialogsAnalytics(analytics::IAnalyticsManager& analyticsManager,
                                               statistics::IStatisticsManager& statistics)
    : AnalyticEvent(analyticsManager), _levelStatistics(statistics.Get<statistics::ILevelStatistics>()) {}

std::int64_t DefeatDialogsAnalytics::TotalLevelsCompleted() const {
    return _levelStatistics->FinishedCount();
}

void DefeatDialogsAnalytics::Open(DefeatDialogState state, bool hasCasualties) const {
    Report(Event()
               .Add(ToAnalyticName(state), "open")
               .AddIf(state == DefeatDialogState::RestoreLife, "fomo_status",
                      hasCasualties ? "has_fomo" : "no_fomo")
               .Add("total_levels_completed", TotalLevelsCompleted()));
}

void DefeatDialogsAnalytics::Close(DefeatDialogState state) const {
    Report(Event().Add(ToAnalyticName(state), "close").Add("total_levels_completed", TotalLevelsCompleted()));
}

void DefeatDialogsAnalytics::GiveUp() const {
    Report(Event(DefeatDialogState::RestoreLife, "click_give_up", Undefined));
}
void DefeatDialogsAnalytics::Restart(DefeatDialogState state) const {
    Report(Event(state, "click_restart", Undefined));
}
void DefeatDialogsAnalytics::NewGame(DefeatDialogState state) const {
    Report(Event(state, "click_new_game", Undefined));
}

void DefeatDialogsAnalytics::BonusLive(DefeatDialogState state, game::ResourcePrice price) const {
    Report(Event(state, "use_bonus_live", game::ToAnalyticName(price))
               .Add("total_levels_completed", TotalLevelsCompleted()));
}

}  // namespace meta

/*
 * Turns what happens in the defeat dialogs into analytics events. All of them are "dialogs"
 * events, and the state decides whether they are filed under "game_end" or "game_end_fomo".
 * Opening, closing and an extra life go through `ReportWithLevels`, the plain clicks through
 * `Report`.
 */
#include "meta/defeat/DefeatDialogsAnalytics.h"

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
// Nests one value under the dialog's name: `Restart(Fomo)` gives "dialogs", then "game_end_fomo",
// then "click_restart".
EventData Event(DefeatDialogState state, std::string_view key, std::string_view value) {
    return Event().StartGroup(ToAnalyticName(state)).Add(key, std::string(value)).EndGroup();
}

}  // namespace

// The status is added for the first dialog only. The warning dialog is opened with the default
// `hasCasualties`, which would otherwise be reported as "no_fomo".
void DefeatDialogsAnalytics::Open(DefeatDialogState state, bool hasCasualties) const {
    ReportWithLevels(Event()
                         .Add(ToAnalyticName(state), "open")
                         .AddIf(state == DefeatDialogState::RestoreLife, "fomo_status",
                                hasCasualties ? "has_fomo" : "no_fomo"));
}

void DefeatDialogsAnalytics::Close(DefeatDialogState state) const {
    ReportWithLevels(Event().Add(ToAnalyticName(state), "close"));
}

// Takes no state, since this click is filed under "game_end" only.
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
    ReportWithLevels(Event(state, "use_bonus_live", game::ToAnalyticName(price)));
}

}  // namespace meta

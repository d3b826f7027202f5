/*
 * Builds the analytics events of the level sets: progress, the message about new sets, and
 * openings. The screen and dialog classes share one open event and differ only in its kind.
 */
#include "meta/levelsets/LevelSetAnalytics.h"

namespace levelsets {

using analytics::AnalyticsType;
using analytics::EventData;

namespace {

class LevelSetOpenEvent final : public analytics::AnalyticEvent {
public:
    explicit LevelSetOpenEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(const char* kind, const std::string& name, const std::string& id) const {
        Report(EventData(kind, AnalyticsType::AppMetric).StartGroup(name).Add("open", id).EndGroup());
    }
};

}  // namespace

void LevelSetEvent::Send(const std::string& id, const char* action) const {
    // The id is the key and the action its value, so each set has its own entry.
    Report(
        EventData("mechanics", AnalyticsType::AppMetric).StartGroup("categories").Add(id, action).EndGroup());
}

void NewLevelSetMessageEvent::Send() const {
    Report(EventData("message_panel", AnalyticsType::AppMetric).Add("category_unlocked", "undefined"));
}

void LevelSetScreenAnalytics::Open() {
    // LevelSetID has to be filled in before Open, or an empty id is reported.
    Analytics->GetEvent<LevelSetOpenEvent>().Send("screens", Name(), LevelSetID);
}

void LevelSetCompletedDialogAnalytics::Open() {
    Analytics->GetEvent<LevelSetOpenEvent>().Send("dialogs", Name(), LevelSetID);
}

}  // namespace levelsets

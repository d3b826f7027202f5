#pragma once

#include <string>

#include "services/analytics/AnalyticEvent.h"
#include "ui/activities/ActivityAnalytics.h"

namespace levelsets {

// Reports how far players come with a set.
class LevelSetEvent final : public analytics::AnalyticEvent {
public:
    explicit LevelSetEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Unlocked(const std::string& id) const { Send(id, "unlocked"); }
    void Start(const std::string& id) const { Send(id, "start"); }
    void Finish(const std::string& id) const { Send(id, "finish"); }

private:
    void Send(const std::string& id, const char* action) const;
};

// Reports that the result screen has told the player of new sets.
class NewLevelSetMessageEvent final : public analytics::AnalyticEvent {
public:
    explicit NewLevelSetMessageEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send() const;
};

// These two classes name the set when they report the opening.

class LevelSetScreenAnalytics final : public ui::ScreenAnalytics {
public:
    std::string LevelSetID;
    void Open() override;
};

class LevelSetCompletedDialogAnalytics final : public ui::DialogAnalytics {
public:
    std::string LevelSetID;
    void Open() override;
};

}  // namespace levelsets

#pragma once

#include "services/analytics/AnalyticEvent.h"

namespace model {
class LevelInfo;
}

namespace game {

// A tool was used in a level.
class MechanicsEvent : public analytics::AnalyticEvent {
protected:
    explicit MechanicsEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(const char* action, const model::LevelInfo& level) const;
};

class UndoActionEvent final : public MechanicsEvent {
public:
    explicit UndoActionEvent(analytics::IAnalyticsManager& manager) : MechanicsEvent(manager) {}

    void Send(const model::LevelInfo& level) const { MechanicsEvent::Send("cancel_action", level); }
};

class ClearCellEvent final : public MechanicsEvent {
public:
    explicit ClearCellEvent(analytics::IAnalyticsManager& manager) : MechanicsEvent(manager) {}

    void Send(const model::LevelInfo& level) const { MechanicsEvent::Send("clear_cell", level); }
};

}  // namespace game

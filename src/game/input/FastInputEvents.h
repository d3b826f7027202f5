#pragma once

#include "services/analytics/AnalyticEvent.h"

namespace model {
class LevelInfo;
}

namespace game {

// Reports that fast input was switched on or off in a level.
class FastInputGameEvents final : public analytics::AnalyticEvent {
public:
    explicit FastInputGameEvents(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void ToggleByNumber(bool enabled, const model::LevelInfo& level) const {
        Toggle(enabled, "number", level);
    }
    void ToggleBySwitch(bool enabled, const model::LevelInfo& level) const {
        Toggle(enabled, "switch", level);
    }

private:
    void Toggle(bool enabled, const char* method, const model::LevelInfo& level) const;
};

// Reports that the player changed the settings of fast input.
class FastInputSettingsEvents final : public analytics::AnalyticEvent {
public:
    explicit FastInputSettingsEvents(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void ToggleFastInput(bool enabled) const { Send("fast_input", enabled); }
    void ToggleEnableWithNotes(bool enabled) const { Send("fast_input_with_notes", enabled); }

private:
    void Send(const char* setting, bool enabled) const;
};

// Reports that the first mistake was forgiven.
class FastInputErrorHandledEvent final : public analytics::AnalyticEvent {
public:
    explicit FastInputErrorHandledEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send() const;
};

}  // namespace game

/*
 * Defines the analytics events of the settings. The on/off events only hand a name to
 * ChangeBoolEvent, and the toggles send them with the new value. The font and feedback events
 * build their own data under the shared "settings" event.
 */
#pragma once

#include "services/analytics/ChangeBoolEvent.h"

namespace meta {

class ChangeMusicEvent final : public analytics::ChangeBoolEvent {
public:
    explicit ChangeMusicEvent(analytics::IAnalyticsManager& manager)
        : ChangeBoolEvent(manager, "change_music") {}
};

class ChangeSoundEvent final : public analytics::ChangeBoolEvent {
public:
    explicit ChangeSoundEvent(analytics::IAnalyticsManager& manager)
        : ChangeBoolEvent(manager, "change_sound") {}
};

class ChangeVibrationEvent final : public analytics::ChangeBoolEvent {
public:
    explicit ChangeVibrationEvent(analytics::IAnalyticsManager& manager)
        : ChangeBoolEvent(manager, "change_vibration") {}
};

// The reported name does not follow the "change_" pattern of the events above, so it can't be
// derived from the class name.
class ChangeVisibleNumbersEvent final : public analytics::ChangeBoolEvent {
public:
    explicit ChangeVisibleNumbersEvent(analytics::IAnalyticsManager& manager)
        : ChangeBoolEvent(manager, "visible_numbers_input_panel") {}
};

// Sent by LevelsStatisticsToggle, which subscribes to its own changes instead of using the
// SettingToggle template.
class ChangeLevelStatisticsEvent final : public analytics::ChangeBoolEvent {
public:
    explicit ChangeLevelStatisticsEvent(analytics::IAnalyticsManager& manager)
        : ChangeBoolEvent(manager, "info_players_percent") {}
};

// Reports that the player chose another size for the digits.
class ChangeFontEvent final : public analytics::AnalyticEvent {
public:
    explicit ChangeFontEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(int size) const {
        // 0 is small and 1 is medium; any other number, even a negative one, is reported as large.
        const char* name = size == 0 ? "small" : size == 1 ? "medium" : "large";
        Report(
            analytics::EventData("settings", analytics::AnalyticsType::AppMetric).Add("change_font", name));
    }
};

// Reports that the player is about to write to us.
class FeedbackEvent final : public analytics::AnalyticEvent {
public:
    explicit FeedbackEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    // A tap has no value to report, so Undefined takes the place of one.
    void Send() const {
        Report(
            analytics::EventData("settings", analytics::AnalyticsType::AppMetric).Add("feedback", Undefined));
    }
};

}  // namespace meta

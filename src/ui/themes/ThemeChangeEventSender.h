/*
 * Turns theme changes into analytics: the sender listens to the themes manager and has
 * ChangeThemeEvent report the name of the theme that is then current, which works only once
 * Initialize has run.
 */
#pragma once

#include "engine/container/Container.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/themes/IThemesManager.h"

namespace ui {

class ChangeThemeEvent final : public analytics::AnalyticEvent {
public:
    explicit ChangeThemeEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}

    void Send(const std::string& theme) const {
        Report(
            analytics::EventData("settings", analytics::AnalyticsType::AppMetric).Add("change_theme", theme));
    }
};

// Reports each theme that the player changes to.
class ThemeChangeEventSender final : public engine::Owner,
                                     public engine::IInitializable,
                                     public IThemeChangedListener {
public:
    ThemeChangeEventSender(IThemesManager& themesManager, analytics::AnalyticEvents& analytics)
        : _themesManager(themesManager), _analytics(analytics) {}

    // False keeps the manager from calling back at once, so the theme already in force at the
    // start is not reported.
    void Initialize() override { _themesManager.AddListener(this, false); }
    // ThemesManager stores the new theme before it calls its listeners, so Theme() gives the new
    // name here.
    void OnThemeChanged() override { _analytics.GetEvent<ChangeThemeEvent>().Send(_themesManager.Theme()); }

private:
    IThemesManager& _themesManager;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace ui

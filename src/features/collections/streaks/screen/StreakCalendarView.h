#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "features/collections/streaks/screen/StreakCalendarInfoProvider.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace core {
class TimeConfig;
}
namespace engine {
class CanvasGroup;
class Label;
}  // namespace engine
namespace ui {
class ThemeColorGraphicComponent;
}

namespace streaks {

enum class CalendarDayState { Past, Future, Marked };

struct CalendarDayStateConfig {
    static void Fields(auto& f) {
        f("State", &CalendarDayStateConfig::State);
        f("NumberColor", &CalendarDayStateConfig::NumberColor);
        f("Font", &CalendarDayStateConfig::Font);
        f("BackgroundColor", &CalendarDayStateConfig::BackgroundColor);
    }

    CalendarDayState State = CalendarDayState::Past;
    ui::ThemePlace NumberColor;
    std::string Font;
    ui::ThemePlace BackgroundColor;
};

// The looks of the calendar's days: assets/settings/StreakCalendarDayViewConfigs.xml.
class StreakCalendarDayViewConfigs final : public engine::Owner {
public:
    static void Fields(auto& f) { f("_configs", &StreakCalendarDayViewConfigs::_configs); }

    // Throws for a state without an entry.
    const CalendarDayStateConfig& StateViewConfig(CalendarDayState state) const;

private:
    std::vector<CalendarDayStateConfig> _configs;
};

// One day of the streak's calendar.
class CalendarDayView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_background", &CalendarDayView::_background);
        f("_band", &CalendarDayView::_band);
        f("_numberText", &CalendarDayView::_numberText);
        f("_numberColor", &CalendarDayView::_numberColor);
        f("_canvasGroup", &CalendarDayView::_canvasGroup);
        f.Inject(&CalendarDayView::_configs);
    }

    void UpdateView(CalendarDayState state, int day);
    // Fills the gap to the day on its right, so that a streak reads as one band.
    void SetJoined(bool isJoined);
    void SetVisible(bool isVisible);

private:
    engine::Ref<ui::ThemeColorGraphicComponent> _background;
    engine::Ref<engine::Node> _band;
    engine::Ref<engine::Label> _numberText;
    engine::Ref<ui::ThemeColorGraphicComponent> _numberColor;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    const StreakCalendarDayViewConfigs* _configs = nullptr;
};

// The name of a month and its year.
class CalendarTitleView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_titleText", &CalendarTitleView::_titleText);
        f("_format", &CalendarTitleView::_format);
        f.Inject(&CalendarTitleView::_timeConfig);
    }

    void UpdateView(const engine::DateTime& date);

private:
    engine::Ref<engine::Label> _titleText;
    ui::LocalizedString _format;
    const core::TimeConfig* _timeConfig = nullptr;
};

// One page of the calendar: a month in weeks that begin on Monday.
class StreakCalendarView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_title", &StreakCalendarView::_title);
        f("_weeks", &StreakCalendarView::_weeks);
        f.Inject(&StreakCalendarView::Construct);
    }
    void Construct(const core::ITimeProvider& timeProvider);

    void UpdateView(std::int64_t globalMonth, BitMap marked);

private:
    engine::Ref<CalendarTitleView> _title;
    engine::Ref<engine::Node> _weeks;  // its six children hold seven days each
    const core::ITimeProvider* _timeProvider = nullptr;
    std::vector<CalendarDayView*> _cells;
};

}  // namespace streaks

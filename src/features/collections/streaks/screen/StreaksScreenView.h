/*
 * Presents the player's streak on one screen and explains streaks on another. Before the main
 * screen shows, it hands the day count, rank and calendar data to its child views and lets the
 * rewards build themselves. The tutorial screen needs no service, as its number comes from its own
 * field.
 */
#pragma once

#include "ui/activities/SelfControlledActivity.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Label;
}
namespace ui {
class IThemesManager;
}

namespace streaks {

class CalendarScrollView;
class ICalendarInfoProvider;
class IStreakService;
class StreakCounterLocalize;
class StreakCounterView;
class StreakRewardsScroll;

// Compares the streak with those of other players, or says how to begin one.
class StreakRankInfoView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &StreakRankInfoView::_text);
        f("_startMessage", &StreakRankInfoView::_startMessage);
        f("_rankMessage", &StreakRankInfoView::_rankMessage);
        f("_highlightColor", &StreakRankInfoView::_highlightColor);
        // UpdateView uses both pointers, so injection has to come before it.
        f.Inject(&StreakRankInfoView::_service, &StreakRankInfoView::_themes);
    }

    // Reads the service once and sets the text. It doesn't subscribe to anything, so a later
    // change of the streak needs another call.
    void UpdateView();

private:
    engine::Ref<engine::Label> _text;
    ui::LocalizedString _startMessage;
    // Its one argument is the percentage, already wrapped in a colour tag.
    ui::LocalizedString _rankMessage;
    // Resolved to a hex colour by the themes manager when the rank message is built.
    ui::ThemePlace _highlightColor;
    const IStreakService* _service = nullptr;
    const ui::IThemesManager* _themes = nullptr;
};

// The current streak, its rewards and the calendar of all streaks.
class StreaksScreenView final : public ui::SelfControlledScreen {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_counter", &StreaksScreenView::_counter);
        f("_daysText", &StreaksScreenView::_daysText);
        f("_rewards", &StreaksScreenView::_rewards);
        f("_rankInfo", &StreaksScreenView::_rankInfo);
        f("_calendar", &StreaksScreenView::_calendar);
        f.Inject(&StreaksScreenView::_service, &StreaksScreenView::_calendarInfo);
    }

    void OnWillShow() override;
    // The counterpart of OnWillShow: the rewards cleared here are set up again by the next Init.
    void OnHidden() override;

private:
    engine::Ref<StreakCounterView> _counter;
    engine::Ref<StreakCounterLocalize> _daysText;
    engine::Ref<StreakRewardsScroll> _rewards;
    engine::Ref<StreakRankInfoView> _rankInfo;
    engine::Ref<CalendarScrollView> _calendar;
    const IStreakService* _service = nullptr;
    // Passed on to the calendar at each show, so it must be injected by then.
    const ICalendarInfoProvider* _calendarInfo = nullptr;
};

// Explains streaks by an example of so many days.
class StreakTutorialScreenView final : public ui::SelfControlledScreen {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_days", &StreakTutorialScreenView::_days);
        f("_daysText", &StreakTutorialScreenView::_daysText);
    }

    void OnWillShow() override;

private:
    // Comes from the field list and not from the player's streak; 0 when left unset.
    int _days = 0;
    engine::Ref<StreakCounterLocalize> _daysText;
};

}  // namespace streaks

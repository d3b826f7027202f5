#pragma once

#include "data/levels/InfoMonth.h"
#include "ui/kit/base/BaseUIBehaviour.h"
#include "ui/kit/effects/ProgressBarView.h"
#include "ui/localization/LocalizedString.h"

namespace core {
class TimeConfig;
}
namespace engine {
class Image;
class Label;
class ParticleSystem;
}  // namespace engine
namespace ui {
class IThemesManager;
}

namespace daily {

class DailyConfig;
class DaysView;

// The name of a month and how many of its days are won.
class TitleCalendarView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_titleText", &TitleCalendarView::_titleText);
        f("_titleFormat", &TitleCalendarView::_titleFormat);
        f("_infoText", &TitleCalendarView::_infoText);
        f("_bar", &TitleCalendarView::_bar);
        f.Inject(&TitleCalendarView::_timeConfig);
    }

    void ChangeState(const data::InfoMonth& month, bool decreaseByOne);

private:
    engine::Ref<engine::Label> _titleText;
    ui::LocalizedString _titleFormat;
    engine::Ref<engine::Label> _infoText;
    engine::Ref<ui::ProgressBarView> _bar;
    const core::TimeConfig* _timeConfig = nullptr;
};

// The medal of a month. It glows and sparkles once it is earned.
class DailyTrophyView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_iconImage", &DailyTrophyView::_iconImage);
        f("_groupEffect", &DailyTrophyView::_groupEffect);
        f("_effectParticleSystem", &DailyTrophyView::_effectParticleSystem);
        f.Inject(&DailyTrophyView::_themes, &DailyTrophyView::_config);
    }

    // With `isAnimationNewState` the medal is still on its way here.
    void ChangeState(const data::InfoMonth& month, bool isAnimationNewState);
    // Returns the place in the world to which a new medal flies.
    engine::Vector2 Point() const;

private:
    void WhenDisabled() override { Sparkle(false); }
    void Sparkle(bool isOn);

    engine::Ref<engine::Image> _iconImage;
    engine::Ref<engine::Node> _groupEffect;
    engine::Ref<engine::ParticleSystem> _effectParticleSystem;
    const ui::IThemesManager* _themes = nullptr;
    const DailyConfig* _config = nullptr;
};

// One page of the calendar: a month with its medal and its days.
class CalendarView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_titleCalendarView", &CalendarView::_titleCalendarView);
        f("_daysView", &CalendarView::_daysView);
        f("_trophyView", &CalendarView::_trophyView);
    }

    DaysView& Days() const;
    DailyTrophyView& TrophyView() const { return *_trophyView; }

    // Only the page in sight updates the button. `wonDay` is a day that was just won, or -1: the page shows
    // it as not yet won, and no button, until `Land`.
    void ChangeState(const data::InfoMonth& month, bool updateButton, std::int64_t wonDay);
    void Land(std::int64_t wonDay);

private:
    engine::Ref<TitleCalendarView> _titleCalendarView;
    engine::Ref<DaysView> _daysView;
    engine::Ref<DailyTrophyView> _trophyView;
    data::InfoMonth _infoMonth;
};

}  // namespace daily

/*
 * Carries the facts of a new streak day into a toast and plays them. CreateToast packs the day,
 * the streak and the record mark into one object, which the view reads back through Data(). Play
 * runs the toast, while Animate goes through the timed steps and leaves the last one to the
 * checkbox.
 */
#pragma once

#include "engine/base/DateTime.h"
#include "ui/localization/LocalizedString.h"
#include "ui/toasts/ToastView.h"

namespace analytics {
class AnalyticEvents;
}
namespace engine {
class Image;
class Label;
}  // namespace engine

namespace streaks {

class StreakCounterView;
class StreakDayView;
class StreakProgressBarView;

// The insertion policy finds streak toasts by a cast to this type, so a toast with other data
// would not get their place at the front.
struct StreakToastData final : virtual ui::IToastData {
    engine::DayOfWeek CurrentDay = engine::DayOfWeek::Sunday;
    int Streak = 0;  // with the new day
    bool RecordEnable = false;

    // Both callbacks may be left out; empty functions then go to the toast.
    static ui::ToastPtr CreateToast(engine::DayOfWeek currentDay, int streak, bool isRecord,
                                    std::function<void()> onShow = {}, std::function<void()> onHide = {});
};

// Fills the disc of a day, then drops a check mark on it. Times are seconds.
class StreakCheckboxDayAnimation final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_background", &StreakCheckboxDayAnimation::_background);
        f("_checkMark", &StreakCheckboxDayAnimation::_checkMark);
        f("_lights", &StreakCheckboxDayAnimation::_lights);
        f("_backgroundFadeTime", &StreakCheckboxDayAnimation::_backgroundFadeTime);
        f("_checkMarkFadeTime", &StreakCheckboxDayAnimation::_checkMarkFadeTime);
        f("_checkMarkStartScale", &StreakCheckboxDayAnimation::_checkMarkStartScale);
        f("_checkMarkScaleTime", &StreakCheckboxDayAnimation::_checkMarkScaleTime);
        f("_checkMarkStartHeight", &StreakCheckboxDayAnimation::_checkMarkStartHeight);
        f("_checkMarkMoveTime", &StreakCheckboxDayAnimation::_checkMarkMoveTime);
        f("_lightsFadeTime", &StreakCheckboxDayAnimation::_lightsFadeTime);
    }

    // Moves its own node onto the day, so one checkbox serves whichever day is current.
    void Animate(const StreakDayView& day);

private:
    engine::Ref<engine::Image> _background;
    engine::Ref<engine::Image> _checkMark;
    engine::Ref<engine::Image> _lights;
    // The check mark and the lights wait until this fade is over.
    float _backgroundFadeTime = 1.4F;
    float _checkMarkFadeTime = 0.3F;
    // Above 1, so the mark shrinks to its normal size as it lands.
    float _checkMarkStartScale = 1.8F;
    float _checkMarkScaleTime = 0.3F;
    // The mark falls from this height to its resting place at 0.
    float _checkMarkStartHeight = 15;
    float _checkMarkMoveTime = 0.3F;
    // Starts together with the check mark. By default it is the longest of the joined times, so it
    // sets the end of the sequence.
    float _lightsFadeTime = 1;
};

// Comes in with yesterday's streak. Then the number rolls on, the line grows and today is ticked.
class StreakToastView final : public ui::ToastWith<StreakToastData> {
public:
    static void Fields(auto& f) {
        ToastView::Fields(f);
        f("_checkbox", &StreakToastView::_checkbox);
        f("_progressBar", &StreakToastView::_progressBar);
        f("_counter", &StreakToastView::_counter);
        f("_title", &StreakToastView::_title);
        f("_titleText", &StreakToastView::_titleText);
        f.Inject(&StreakToastView::_events);
    }

    engine::Task<> Play() override;

private:
    // Puts the view into yesterday's state, from which Animate starts.
    void OnData() override;
    // Needs the week that OnData gave to the progress bar, or the day would be looked up in the
    // wrong one.
    engine::Task<> Animate();

    engine::Ref<StreakCheckboxDayAnimation> _checkbox;
    engine::Ref<StreakProgressBarView> _progressBar;
    engine::Ref<StreakCounterView> _counter;
    ui::LocalizedString _title;
    engine::Ref<engine::Label> _titleText;

    analytics::AnalyticEvents* _events = nullptr;
};

}  // namespace streaks

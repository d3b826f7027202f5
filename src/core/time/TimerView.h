#pragma once

#include <memory>

#include "engine/scene/Component.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class Label;
}

namespace core {

class ITimer;

// Shows how much time a timer has left, in its two largest units.
class TimerView : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &TimerView::_text);
        f("_daysFormat", &TimerView::_daysFormat);
        f("_hoursFormat", &TimerView::_hoursFormat);
        f("_minutesFormat", &TimerView::_minutesFormat);
        f("_completedFormat", &TimerView::_completedFormat);
        f("_showClockIcon", &TimerView::_showClockIcon);
        f("_clockSize", &TimerView::_clockSize);
    }

    // Returns the label, which is the one on the view's own node unless another is given.
    engine::Label& Text() const;
    // A null timer shows that the time is over.
    void SetTimer(std::shared_ptr<ITimer> timer);
    void RemoveTimer();
    void UpdateTime(std::int64_t seconds);

protected:
    virtual void SetTime(const std::string& text);
    // Returns false if there is no text for a finished timer. The time then reads as zero.
    virtual bool TrySetCompleted();

private:
    void WhenDestroyed() override { RemoveTimer(); }
    std::string TimeLeft(std::int64_t seconds) const;

    engine::Ref<engine::Label> _text;
    ui::LocalizedString _daysFormat{"time.left_days"};
    ui::LocalizedString _hoursFormat{"time.left_hours"};
    ui::LocalizedString _minutesFormat{"time.left_minutes"};
    ui::LocalizedString _completedFormat;
    bool _showClockIcon = true;
    float _clockSize = 1;
    std::shared_ptr<ITimer> _timer;
};

// Puts the time into a sentence.
class FormattedTimerView final : public TimerView {
public:
    static void Fields(auto& f) {
        TimerView::Fields(f);
        f("_format", &FormattedTimerView::_format);
    }

protected:
    void SetTime(const std::string& text) override { TimerView::SetTime(_format.GetFormatted({text})); }

private:
    ui::LocalizedString _format;
};

}  // namespace core

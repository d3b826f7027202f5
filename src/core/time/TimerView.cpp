/*
 * Shows a timer's remaining seconds on a label. The view subscribes to the timer, and each update
 * passes through `UpdateTime`, which writes either the text for a finished timer or the time left.
 */
#include "core/time/TimerView.h"

#include <algorithm>
#include <fmt/format.h>

#include "core/time/Timers.h"
#include "engine/scene/Node.h"
#include "engine/ui/Label.h"

namespace core {

using namespace engine;

Label& TimerView::Text() const {
    return _text ? *_text : *GetNode().Find<Label>();
}

void TimerView::SetTimer(std::shared_ptr<ITimer> timer) {
    if (HasEnded()) return;
    // Unsubscribes from the old timer first, or both would write to the label.
    RemoveTimer();
    if (!timer) return UpdateTime(-1);
    _timer = std::move(timer);
    // An inactive timer does not call back on subscribing, so its standing value is shown by hand.
    if (!_timer->Active()) UpdateTime(_timer->Seconds());
    _timer->AddCallbacks(this, [this](std::int64_t seconds) { UpdateTime(seconds); });
}

void TimerView::RemoveTimer() {
    if (const auto timer = std::exchange(_timer, nullptr)) timer->RemoveCallbacks(this);
}

void TimerView::UpdateTime(std::int64_t seconds) {
    // Only negative seconds mean that the time is over. 0 still shows as a time.
    if (seconds < 0 && TrySetCompleted()) return;
    std::string text = TimeLeft(std::max<std::int64_t>(seconds, 0));
    if (_showClockIcon) {
        text = fmt::format("<size={}%><sprite name=\"Clock\" tint=1></size>{}", _clockSize * 100, text);
    }
    SetTime(text);
}

std::string TimerView::TimeLeft(std::int64_t seconds) const {
    const std::int64_t minutes = seconds / 60;
    const std::int64_t hours = minutes / 60;
    // 100000 seconds are 27 full hours and show as 1 day and 3 hours.
    if (hours >= 24) return _daysFormat.GetFormatted({hours / 24, hours % 24});
    if (hours > 0) return _hoursFormat.GetFormatted({hours, minutes % 60});
    return _minutesFormat.GetFormatted({minutes, seconds % 60});
}

void TimerView::SetTime(const std::string& text) {
    Text().SetText(text);
}

bool TimerView::TrySetCompleted() {
    const std::string& text = _completedFormat.Value();
    if (text.empty()) return false;
    // Goes straight to the label and past `SetTime`, so the text gets neither the clock icon nor a
    // subclass's sentence.
    Text().SetText(text);
    return true;
}

}  // namespace core

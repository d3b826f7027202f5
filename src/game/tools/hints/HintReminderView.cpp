/*
 * Puts a hint suggestion on the hint button as a toast. TryShowMessage first checks that a hint
 * could be used right now, then builds the toast's data with its callbacks and queues it. If the
 * input mode can be switched, a change of mode takes the toast away again.
 */
#include "game/tools/hints/HintReminderView.h"

#include "game/input/FastInputToggle.h"
#include "game/tools/ResourceButton.h"
#include "game/tools/hints/HintsService.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/base/RectTransformExtensions.h"
#include "ui/toasts/IToastsManager.h"

namespace game {

// Declared outside the unnamed namespace below, where the same line would declare a different
// class.
class FastInputErrorDialog;

namespace {

class HintToastAnalyticsEvent final : public analytics::AnalyticEvent {
public:
    explicit HintToastAnalyticsEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(const std::string& reason) const {
        Report(analytics::EventData("message_panel", analytics::AnalyticsType::AppMetric)
                   .Add("suggest_hint_message", reason));
    }
};

}  // namespace

bool HintReminderView::CanShow() const {
    const ui::ToastPtr shown = _toasts.CurrentToast();
    // A toast of another kind does not stand in the way, as the new one is queued; only a second
    // hint toast is refused.
    return _hints.CanUseHints() && _hints.HasEmptyCell() && _button.IsEnabled() &&
           !_dialogs.IsOpened<FastInputErrorDialog>() &&
           !(shown && shown->ViewType == engine::NameOf<HintToastView>());
}

bool HintReminderView::TryShowMessage(const std::string& reason, std::function<void()> completed) {
    // On this path the callback is dropped without being called. A result of true means that the
    // toast is queued, not that it is on screen yet.
    if (!CanShow()) return false;
    const auto data = std::make_shared<ui::BubbleToastData>();
    data->Position = ui::RectTransformExtensions::GetWorldPosition(_button.GetNode(), {0.5F, 0.9F});
    data->Parent = &_button.GetNode();
    // With the digit chosen first, the tap would enter it below. Otherwise it selects the cell there.
    data::IValueContainer<bool>* isDigitFirst = _fastInput.ToggleData();
    data->CatchesTaps = isDigitFirst && *isDigitFirst;
    // The callback runs after this method may have returned, so it holds its own copy of the
    // reason. The report is sent when the toast shows, not when it is queued.
    data->OnShow = [&analytics = _analytics, reason] {
        analytics.GetEvent<HintToastAnalyticsEvent>().Send(reason);
    };
    data->OnHide = std::move(completed);
    const ui::ToastPtr toast = ui::Toast::Of<HintToastView>(data);
    _toasts.Enqueue(toast);
    // Without the toggle's data there is no mode that could change, so nothing is left to watch.
    if (!isDigitFirst) return true;
    // The player may already hold the key that switches the mode.
    isDigitFirst->Changed.Unsubscribe(this);
    // CatchesTaps was fixed for the mode at the time of queuing, so a change of mode makes the
    // toast outdated. Unsubscribing first leaves one handler, which holds the newest toast.
    isDigitFirst->Changed.Subscribe(this, [this, toast](bool, bool) { _toasts.Remove(toast); });
    return true;
}

}  // namespace game

/*
 * Connects the main screen's streak tile to the streak service. The widget hands itself to its
 * controller when it is about to show; the controller then either hides it or subscribes to its
 * clicks, fills the counter and shows it. Updates from the service refresh the counter between
 * those calls too.
 */
#include "features/collections/streaks/views/StreaksWidget.h"

#include "features/collections/streaks/IStreakService.h"
#include "features/collections/streaks/screen/StreaksScreenView.h"
#include "features/collections/streaks/views/StreakCounterView.h"
#include "ui/activities/IScreensManager.h"

namespace streaks {

StreakCounterView& StreaksWidget::Counter() const {
    return *_counter;
}

void StreaksWidget::OnWillShow() {
    _controller->Enable(*this);
}

void StreaksWidget::OnWillHide() {
    _controller->Disable();
}

StreaksWidgetController::StreaksWidgetController(IStreakService& service, ui::IScreensManager& screens)
    : _service(service), _screens(screens) {
    _service.StreakUpdated.Subscribe(this, [this](const StreakUpdateData&) { UpdateWidget(); });
}

void StreaksWidgetController::Enable(StreaksWidget& widget) {
    _widget = &widget;
    if (!_service.Available()) return widget.HideWithoutAnimation();
    widget.Clicked().Subscribe(&_clicks.emplace(*this), [this] { _screens.Open<StreaksScreenView>(); });
    UpdateWidget();
    widget.ShowWithoutAnimation();
}

void StreaksWidgetController::UpdateWidget() {
    // An update may come before the first Enable, when there is no widget to fill yet.
    if (_widget) _widget->Counter().UpdateView(_service.CurrentDays(), _service.IsRecord());
}

}  // namespace streaks

/*
 * Decides how the widget appears each time the main screen shows it, and connects its taps until
 * it hides.
 */
#include "features/collections/recap/YearRecapWidget.h"

#include "features/collections/recap/IYearRecapController.h"
#include "features/collections/recap/screen/YearRecapScreen.h"
#include "ui/activities/IScreensManager.h"

namespace recap {

void YearRecapWidgetController::Enable(YearRecapWidget& widget) {
    _widget = &widget;
    if (!_recap.IsAvailable()) return widget.HideWithoutAnimation();
    widget.Clicked().Subscribe(this, &YearRecapWidgetController::OnClicked);
    // The entrance is animated only until the recap of this year has opened by itself.
    if (_recap.IsShown()) {
        widget.ShowWithoutAnimation();
    } else {
        widget.Show();
    }
}

void YearRecapWidgetController::Disable() {
    if (_widget) _widget->Clicked().Unsubscribe(this, &YearRecapWidgetController::OnClicked);
}

void YearRecapWidgetController::OnClicked() {
    // Opening the screen directly skips the once-a-year rule of the controller's `Show`, so a tap
    // works every time.
    _screens.Open<YearRecapScreen>();
}

}  // namespace recap

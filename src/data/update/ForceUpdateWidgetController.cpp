/*
 * Shows the widget if an update is wanted, soft or hard, and opens the dialog when it is clicked.
 */
#include "data/update/ForceUpdateWidgetController.h"

#include "data/storage/GenericStorage.h"
#include "data/update/ForceUpdateDialog.h"

namespace data {

void ForceUpdateWidgetController::Enable(ForceUpdateWidget& widget) {
    _widget = &widget;
    if (_settings.Get().IsWanted(_database.Get<GenericStorage>().CurrentVersion)) {
        widget.Clicked().Subscribe(this, &ForceUpdateWidgetController::OnClicked);
        widget.ShowWithoutAnimation();
    } else {
        widget.HideWithoutAnimation();
    }
}

void ForceUpdateWidgetController::Disable() {
    if (_widget) _widget->Clicked().Unsubscribe(this, &ForceUpdateWidgetController::OnClicked);
}

void ForceUpdateWidgetController::OnClicked() {
    // The type is read at the click and not in `Enable`, so the dialog follows what the settings
    // say by then.
    ForceUpdateDialog::OpenDialog(_dialogsManager, _settings.Get().type);
}

}  // namespace data

/*
 * Connects the items of the bottom bar with the screens manager: clicks go out to open a screen,
 * and the bar's enabling and disabling is passed on to the items.
 */
#include "ui/navigation/BottomPanelView.h"

#include "data/settings/IRemoteConfigsManager.h"
#include "ui/activities/IScreensManager.h"
#include "ui/navigation/ItemBottomView.h"

namespace ui {

void BottomPanelView::WhenCreated() {
    // This also gives the items their pointer to the bar, which they need before a click.
    SetCurrentScreenType(_activityKey.Type());
    _rcManager->SubscribeToValuesChangedEvent(this, [this] { OnRemoteConfigsChanged(); }, false);
}

void BottomPanelView::SetCurrentScreenType(ActivityType currentScreenType) {
    for (const auto& item : _items) item->ReInit(*this, currentScreenType);
}

void BottomPanelView::OnClick(ActivityType screenType) {
    _screensManager->Open(screenType, {}, {});
}

void BottomPanelView::WhenEnabled() {
    for (const auto& item : _items) item->Enable();
}

void BottomPanelView::WhenDisabled() {
    for (const auto& item : _items) {
        if (item) item->Disable();
    }
}

// Settings may show or hide an item.
void BottomPanelView::OnRemoteConfigsChanged() {
    // An inactive bar can wait, since its items are enabled afresh when it is.
    if (!IsActive()) return;
    // Disabling comes first, so that an item's Enable does not run twice in a row.
    WhenDisabled();
    WhenEnabled();
}

}  // namespace ui

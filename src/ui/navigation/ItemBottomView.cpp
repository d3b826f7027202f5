/*
 * Opens an item's screen through the bar, and makes the item inactive while that screen is the
 * current one.
 */
#include "ui/navigation/ItemBottomView.h"

#include "ui/navigation/BottomPanelView.h"

namespace ui {

void ItemBottomView::ReInit(BottomPanelView& panel, ActivityType currentScreenType) {
    _panel = &panel;
    IsActive = !_screenType.Equals(currentScreenType);
    _style->SetStyle(!IsActive);
}

void ItemBottomView::OnClick() {
    _panel->OnClick(_screenType.Type());
}

}  // namespace ui

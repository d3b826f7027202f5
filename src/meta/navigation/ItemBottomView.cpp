/*
 * Makes the item of the current screen inactive, with style 1; a click hands the item's screen
 * type to the panel.
 */
#include "meta/navigation/ItemBottomView.h"

#include "meta/navigation/BottomPanelView.h"

namespace meta {

void ItemBottomView::ReInit(BottomPanelView& panel, ui::ActivityType currentScreenType) {
    _panel = &panel;
    IsActive = !_screenType.Equals(currentScreenType);
    _style->SetStyle(!IsActive);
}

void ItemBottomView::OnClick() {
    _panel->OnClick(_screenType.Type());
}

}  // namespace meta

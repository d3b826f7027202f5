/*
 * Draws one size as chosen or not and passes a touch on to the panel, which stores the choice and
 * updates the items.
 */
#include "meta/settings/appearance/ItemSizeTextView.h"

#include "meta/settings/appearance/SettingsPanelView.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

void ItemSizeTextView::ReInit(int index, int chosenIndex, SettingsPanelView& settingsPanelView) {
    _index = index;
    _settingsPanelView = &settingsPanelView;
    UpdateState(chosenIndex);
}

void ItemSizeTextView::UpdateState(int chosenIndex) {
    _styleSwitch->SetStyle(_index == chosenIndex ? 0 : 1);
}

// Reacts to the press itself, without waiting for the release.
void ItemSizeTextView::OnPointerDown(const engine::PointerData&) {
    _settingsPanelView->UpdateFontSize(_index);
}

}  // namespace meta

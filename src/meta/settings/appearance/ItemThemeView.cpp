/*
 * Paints a sample of one theme, marks it if it is the current one and reports a touch to the
 * panel.
 */
#include "meta/settings/appearance/ItemThemeView.h"

#include "engine/scene/Node.h"
#include "engine/ui/Graphic.h"
#include "meta/settings/appearance/SettingsPanelView.h"
#include "ui/themes/IThemesManager.h"

namespace meta {

void ItemThemeView::ReInit(SettingsPanelView& settingsPanelView, const ui::IThemesManager& themesManager) {
    _settingsPanelView = &settingsPanelView;
    for (const Sample& part : _sample) {
        // Looks up this item's own theme, not the current one, so the samples differ from each
        // other.
        part._graphic->SetColor(themesManager.Config().GetValue<engine::Color>(_theme, part._place));
    }
    UpdateTheme(themesManager.Theme());
}

void ItemThemeView::UpdateTheme(const std::string& theme) {
    _selectObject->SetActive(_theme == theme);
}

void ItemThemeView::OnPointerDown(const engine::PointerData&) {
    _settingsPanelView->UpdateTheme(_theme);
}

}  // namespace meta

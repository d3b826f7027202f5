/*
 * Applies a chosen theme or size and brings the items in line with it. Construct must come before
 * WhenStarted, which gives the items this panel to report to. A touch comes back as UpdateFontSize
 * or UpdateTheme, which changes the setting first and redraws afterwards.
 */
#include "meta/settings/appearance/SettingsPanelView.h"

#include "core/audio/IAudioManager.h"
#include "data/storage/SettingsStorage.h"
#include "meta/settings/SettingsEvents.h"
#include "meta/settings/appearance/ItemSizeTextView.h"
#include "meta/settings/appearance/ItemThemeView.h"
#include "ui/themes/IThemesManager.h"

namespace meta {

void SettingsPanelView::Construct(ui::IThemesManager& themesManager, core::IAudioManager& audioManager,
                                  analytics::AnalyticEvents& events, data::IDatabase& database) {
    _themesManager = &themesManager;
    _audioManager = &audioManager;
    _events = &events;
    // Points at the stored value itself, so the storage must outlive the panel.
    _indexFontSize = &database.Get<data::SettingsStorage>().IndexFontSize;
}

void SettingsPanelView::WhenStarted() {
    for (const auto& view : _themeViews) view->ReInit(*this, *_themesManager);
    for (int i = 0; i < std::ssize(_itemSizeTextViews); ++i) {
        _itemSizeTextViews[static_cast<std::size_t>(i)]->ReInit(i, *_indexFontSize, *this);
    }
}

void SettingsPanelView::UpdateFontSize(int index) {
    // Touching the size already chosen ends here, with no write, event or sound.
    if (index == *_indexFontSize) return;
    // Comes before the redraw, which reads the stored value. Going from 1 to 3, item 3 gets style
    // 0 and item 1 style 1.
    _indexFontSize->SetValue(index);
    UpdateItemSizeTextViews();
    _events->GetEvent<ChangeFontEvent>().Send(index);
    _audioManager->PlaySound(core::SoundType::ButtonSelect);
}

void SettingsPanelView::UpdateTheme(const std::string& theme) {
    if (theme == _themesManager->Theme()) return;
    _themesManager->ChangeTheme(theme);
    for (const auto& view : _themeViews) view->UpdateTheme(theme);
    UpdateItemSizeTextViews();
    _audioManager->PlaySound(core::SoundType::ButtonSelect);
}

void SettingsPanelView::UpdateItemSizeTextViews() {
    for (const auto& view : _itemSizeTextViews) view->UpdateState(*_indexFontSize);
}

}  // namespace meta

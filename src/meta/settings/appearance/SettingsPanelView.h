/*
 * Declares the panel between the items and the settings. The items hold the panel to report
 * touches, and the panel holds the items to redraw them, so the public methods are the items' way
 * in.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAudioManager;
}
namespace data {
class IDatabase;
template <class T>
class ValueData;
}  // namespace data
namespace ui {
class IThemesManager;
}

namespace meta {

class ItemSizeTextView;
class ItemThemeView;

// Themes and sizes of the digits to choose from. A touch takes effect at once.
class SettingsPanelView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_themeViews", &SettingsPanelView::_themeViews);
        f("_itemSizeTextViews", &SettingsPanelView::_itemSizeTextViews);
        f.Inject(&SettingsPanelView::Construct);
    }
    void Construct(ui::IThemesManager& themesManager, core::IAudioManager& audioManager,
                   analytics::AnalyticEvents& events, data::IDatabase& database);

    // Items pass their own index, which is a place in _itemSizeTextViews.
    void UpdateFontSize(int index);
    void UpdateTheme(const std::string& theme);
    void UpdateItemSizeTextViews();

private:
    void WhenStarted() override;

    std::vector<engine::Ref<ItemThemeView>> _themeViews;
    // The stored choice is a place in this list, so changing the order changes what a saved number
    // means.
    std::vector<engine::Ref<ItemSizeTextView>> _itemSizeTextViews;  // from the smallest on

    ui::IThemesManager* _themesManager = nullptr;
    core::IAudioManager* _audioManager = nullptr;
    analytics::AnalyticEvents* _events = nullptr;
    // The stored setting, not a copy; null until Construct has run.
    data::ValueData<int>* _indexFontSize = nullptr;
};

}  // namespace meta

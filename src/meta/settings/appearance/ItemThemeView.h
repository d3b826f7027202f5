/*
 * Declares an item that stands for one theme by name. The panel calls ReInit once to colour the
 * sample, then UpdateTheme whenever the choice changes, which moves just the mark.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Graphic;
}
namespace ui {
class IThemesManager;
}

namespace meta {

class SettingsPanelView;

// A theme, shown in its own colours.
class ItemThemeView final : public engine::Component, public engine::IPointerDownHandler {
public:
    // A piece of the sample with its place in the theme.
    struct Sample {
        engine::Ref<engine::Graphic> _graphic;
        ui::ThemePlace _place;

        static void Fields(auto& f) {
            f("_graphic", &Sample::_graphic);
            f("_place", &Sample::_place);
        }
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_theme", &ItemThemeView::_theme);
        f("_selectObject", &ItemThemeView::_selectObject);
        f("_sample", &ItemThemeView::_sample);
    }

    // The panel is kept for later touches; the themes manager is used during the call and not
    // kept.
    void ReInit(SettingsPanelView& settingsPanelView, const ui::IThemesManager& themesManager);
    void UpdateTheme(const std::string& theme);
    void OnPointerDown(const engine::PointerData& pointer) override;

private:
    // Compared as exact text with the current theme and used to look up the sample's colours, so
    // it must be a name the themes config knows.
    std::string _theme;
    engine::Ref<engine::Node> _selectObject;
    std::vector<Sample> _sample;
    engine::Ref<SettingsPanelView> _settingsPanelView;
};

}  // namespace meta

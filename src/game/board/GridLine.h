/*
 * Declares a grid line that holds one theme place for each of its two looks.
 */
#pragma once

#include "engine/scene/Component.h"
#include "ui/themes/ThemePlace.h"

namespace ui {
class ThemeColorGraphicComponent;
}

namespace game {

// One line of a grid.
class GridLine final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_theme", &GridLine::_theme);
        f("_boldPlace", &GridLine::_boldPlace);
        f("_thinPlace", &GridLine::_thinPlace);
    }

    // Changes the theme place only; `GridView` sets the thickness through the node's insets.
    void SetBold(bool isBold);

private:
    engine::Ref<ui::ThemeColorGraphicComponent> _theme;
    ui::ThemePlace _boldPlace;
    ui::ThemePlace _thinPlace;
};

}  // namespace game

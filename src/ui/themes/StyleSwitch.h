#pragma once

#include <vector>

#include "ui/themes/ThemeComponents.h"

namespace ui {

// Moves a set of theme components together between numbered styles, such as the looks of a button that can
// and cannot be pressed.
class StyleSwitch final : public engine::Component, public engine::IValidated {
public:
    // A component with one place for each style.
    struct StyleEntry {
        engine::Ref<ThemeBaseComponent> _component;
        std::vector<ThemePlace> _places;

        static void Fields(auto& f) {
            f("_component", &StyleEntry::_component);
            f("_places", &StyleEntry::_places);
        }
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_stylesCount", &StyleSwitch::_stylesCount);
        f("_entries", &StyleSwitch::_entries);
        f("Style", &StyleSwitch::_style);
    }

    int StylesCount() const { return _stylesCount; }
    void SetStylesCount(int count) { _stylesCount = count; }
    int Style() const { return _style; }
    // A style that does not exist counts as the first one.
    void SetStyle(int style);
    void UpdateStyle() { SetStyle(_style); }

    // Gives every entry a place for each style; empty places change nothing.
    void Validate() override;
    void ClearExtraStyles();

private:
    int _stylesCount = 0;
    std::vector<StyleEntry> _entries;
    int _style = 0;
};

}  // namespace ui

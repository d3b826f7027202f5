/*
 * Declares an item that knows its own index and its panel, but asks to be told which index is
 * chosen.
 */
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"

namespace ui {
class StyleSwitch;
}

namespace meta {

class SettingsPanelView;

// A size for the digits.
class ItemSizeTextView final : public engine::Component, public engine::IPointerDownHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_styleSwitch", &ItemSizeTextView::_styleSwitch);
    }

    // Must run before the first touch, which needs the panel.
    void ReInit(int index, int chosenIndex, SettingsPanelView& settingsPanelView);
    void UpdateState(int chosenIndex);
    void OnPointerDown(const engine::PointerData& pointer) override;

private:
    engine::Ref<ui::StyleSwitch> _styleSwitch;  // 0: chosen, 1: not
    engine::Ref<SettingsPanelView> _settingsPanelView;
    // Place in the panel's list, counted from 0; the same number is stored as the chosen size.
    int _index = 0;
};

}  // namespace meta

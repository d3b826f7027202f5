#pragma once

#include "ui/activities/ActivityType.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/themes/StyleSwitch.h"

namespace ui {

class BottomPanelView;

// An item of the bottom bar. Features derive theirs to add marks and bubbles.
class ItemBottomView : public BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_screenType", &ItemBottomView::_screenType);
        f("_style", &ItemBottomView::_style);
    }

    virtual void ReInit(BottomPanelView& panel, ActivityType currentScreenType);
    // This is called when the bar is enabled.
    virtual void Enable() {}
    virtual void Disable() {}

    void OnClick() override;

private:
    ActivityKey _screenType;
    engine::Ref<StyleSwitch> _style;  // 1: the player is there
    engine::Ref<BottomPanelView> _panel;
};

}  // namespace ui

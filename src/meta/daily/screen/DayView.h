#pragma once

#include <cstdint>

#include "ui/kit/buttons/BaseButton.h"

namespace engine {
class Label;
}
namespace ui {
class ThemeColorGraphicComponent;
}

namespace daily {

class DailyConfig;
class DailyInfo;

// One day of the calendar: still to come, open, begun, chosen or won.
class DayView final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_bodyText", &DayView::_bodyText);
        f("_bodyTextComponent", &DayView::_bodyTextComponent);
        f("_openGround", &DayView::_openGround);
        f("_selectedEdge", &DayView::_selectedEdge);
        f("_backgroundComponent", &DayView::_backgroundComponent);
        f("_halfBackgroundComponent", &DayView::_halfBackgroundComponent);
        f("_foregroundComponent", &DayView::_foregroundComponent);
        f("_startedLook", &DayView::_startedLook);
        f("_readyMark", &DayView::_readyMark);
        f.Inject(&DayView::_info, &DayView::_config);
    }

    std::int64_t GlobalDay() const { return _globalDay; }

    // Shows the day as it is stored, not chosen. With `isSelectForAnimation` a day that was just won still
    // looks unfinished, but takes no tap.
    void ReInit(std::int64_t globalDay, bool isAvailableInMonth, bool isSelectForAnimation = false);
    void UpdateState(bool isSelect);
    // The day that was just won swells and settles, as if it had been stamped.
    void Stamp();

private:
    engine::Ref<engine::Label> _bodyText;
    engine::Ref<ui::ThemeColorGraphicComponent> _bodyTextComponent;
    engine::Ref<engine::Node> _openGround;
    engine::Ref<engine::Node> _selectedEdge;
    engine::Ref<ui::ThemeColorGraphicComponent> _backgroundComponent;
    engine::Ref<ui::ThemeColorGraphicComponent> _halfBackgroundComponent;
    engine::Ref<ui::ThemeColorGraphicComponent> _foregroundComponent;
    engine::Ref<engine::Node> _startedLook;  // holds the half background and the foreground
    engine::Ref<engine::Node> _readyMark;    // has its own background

    DailyInfo* _info = nullptr;
    const DailyConfig* _config = nullptr;
    std::int64_t _globalDay = -1;
    bool _isCompleted = false;
    bool _isAvailableInMonth = false;
    bool _isStarted = false;
};

}  // namespace daily

#pragma once

#include "engine/base/Geometry.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace ui {

// A hand that points at something again and again. Its picture points up.
class HandView : public BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("anchoredBiasY", &HandView::_anchoredBiasY);
        f("duration", &HandView::_duration);
    }

    // Starts pointing at the target, from above if `pointDown` is set and otherwise from below.
    virtual void Enable(engine::Vector2 target, bool pointDown);

protected:
    void PlaceAtStart(engine::Vector2 target, bool pointDown);
    void WhenDisabled() override;

    double Duration() const { return _duration; }

    engine::Vector2 StartAnchoredPosition;
    engine::Vector2 FinishAnchoredPosition;

private:
    float _anchoredBiasY = 0;  // how far from the target it begins
    double _duration = 0;      // of each move
};

// A hand that also presses. Its picture points down.
class ScaleHandView final : public HandView {
public:
    static void Fields(auto& f) {
        HandView::Fields(f);
        f("scaleX", &ScaleHandView::_scaleX);
        f("scaleY", &ScaleHandView::_scaleY);
        f("rotate", &ScaleHandView::_rotate);
        f("clickDelay", &ScaleHandView::_clickDelay);
        f("holdDuration", &ScaleHandView::_holdDuration);
    }

    void Enable(engine::Vector2 target, bool pointDown) override;

private:
    float _scaleX = 0.8F;
    float _scaleY = 0.7F;
    float _rotate = 10;
    double _clickDelay = 0;  // from the start of the move to that of the press
    double _holdDuration = 0;
};

}  // namespace ui

#pragma once

#include "engine/async/Task.h"
#include "ui/kit/bubbles/Bubble.h"

namespace events {

// A popover with prizes, which grows out of its pointer: events/rewards/Popover.
class PrizeBubble : public ui::Bubble {
public:
    static void Fields(auto& f) {
        Bubble::Fields(f);
        f("duration", &PrizeBubble::_duration);
    }

    // The animation begins a frame later, when the rows have their sizes. Place the bubble before.
    engine::Task<> AnimateShow();
    engine::Task<> AnimateHide();

private:
    // The target may move in the middle of the animation.
    void MoveTo(engine::Vector2 position) override;
    // Runs from 0, a point at the pointer, to 1.
    void ShowGrown(float share);

    double _duration = 0.3;
    float _grown = 1;
    engine::Vector2 _place;
};

}  // namespace events

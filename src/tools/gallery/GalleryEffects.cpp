/*
 * Moves one particle effect to each click and replays it, and recomputes a waving line every frame
 * from the game clock.
 */
#include "tools/gallery/GalleryEffects.h"

#include <cmath>

#include "engine/async/FrameLoop.h"
#include "engine/scene/Node.h"

namespace ui {

using namespace engine;

void GalleryEffects::OnPointerClick(const PointerData& pointer) {
    _touched->GetNode().SetPosition(pointer.worldPosition);
    _touched->Play();
}

void GalleryEffects::Update() {
    constexpr int Points = 60;
    const auto time = static_cast<float>(FrameLoop::Current().Now(Clock::Game));
    const Node& room = _line->GetNode();
    _points.clear();
    for (int i = 0; i < Points; ++i) {
        // Dividing by Points - 1 makes the last share exactly 1, so the line spans the full width.
        const float share = static_cast<float>(i) / (Points - 1);
        // The swing fades along the line: heights range from 0.1 to 0.9 at the left end and stay
        // at 0.5 at the right.
        const float height = 0.5F + 0.4F * std::sin(share * 9 + time * 2) * (1 - share);
        _points.push_back(room.ToWorld(room.LocalRect().Min() + room.Size() * Vector2{share, height}));
    }
    _line->SetPoints(_points);
}

}  // namespace ui

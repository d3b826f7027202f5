/*
 * Scales a sliced image so that its corners come out at the target radius, and does so again
 * whenever the size or the target changes.
 */
#include "ui/kit/effects/ConstantCornerRadius.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "engine/ui/Image.h"

namespace ui {

using namespace engine;

void ConstantCornerRadius::SetTargetRadius(float radius) {
    _targetRadius = radius;
    RecalculatePpU();
}

void ConstantCornerRadius::RecalculatePpU() {
    auto* image = GetNode().Find<Image>();
    if (!image) return;
    const Vector2 size = GetNode().Size();
    // Corners cannot exceed half a side: a target of 20 in a 30 by 100 image gives 15, and a
    // sprite radius of 60 then gives a multiplier of 4.
    const float radius = std::min({_targetRadius, size.x / 2, size.y / 2});
    if (radius != 0) image->SetPixelsPerUnitMultiplier(_spriteRadius / radius);
}

}  // namespace ui

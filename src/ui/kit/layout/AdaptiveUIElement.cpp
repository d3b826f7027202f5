/*
 * Sizes and centres the node by its parent's size, worked out for width and height apart.
 */
#include "ui/kit/layout/AdaptiveUIElement.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/scene/Node.h"

namespace ui {

void AdaptiveUIElement::Adapt() {
    engine::Node& node = GetNode();
    // Setting the size can lead back here through WhenResized; the flag ends that inner call.
    // Without a parent the flag stays untouched.
    if (!node.Parent() || std::exchange(_isAdapting, true)) return;
    const engine::Vector2 room = node.Parent()->Size();
    node.SetSize({LengthIn(room.x, minSize.x, maxSize.x), LengthIn(room.y, minSize.y, maxSize.y)});
    node.SetAnchoredPosition({0, 0});
    _isAdapting = false;
}

float AdaptiveUIElement::LengthIn(float parent, float min, float max) const {
    const float threshold = max / desiredCoverage;
    float tightness = 0;
    // With the default fields the threshold is 500 / 0.5 = 1000. A parent of 550 gives a tightness
    // of 0.5, a share of 0.725 and a length of 398.75.
    if (parent < threshold) tightness = parent <= min ? 1 : (parent - threshold) / (min - threshold);
    float length = parent * std::lerp(desiredCoverage, maxCoverage, tightness);
    if (clampMinSize) length = std::max(length, min);
    // Comes last, so the maximum wins if the two limits conflict.
    if (clampMaxSize) length = std::min(length, max);
    return length;
}

}  // namespace ui

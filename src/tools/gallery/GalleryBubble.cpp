/*
 * Places one shared bubble, first above the target and then at each click, choosing its side from
 * where the click fell.
 */
#include "tools/gallery/GalleryBubble.h"

#include <cmath>

#include "ui/kit/base/RectTransformExtensions.h"

namespace ui {

using namespace engine;

void GalleryBubble::WhenStarted() {
    _bubble->ShowWorldSpace(RectTransformExtensions::GetWorldPosition(*_target, {0.5F, 1}),
                            Bubble::RelativePosition::Top);
}

void GalleryBubble::OnPointerClick(const PointerData& pointer) {
    const Vector2 place = pointer.worldPosition / GetNode().Size();
    using enum Bubble::RelativePosition;
    // Positions are shares of the node's size, measured from the world's origin. A click at (0.4,
    // 0.1) is beside and gets Left; (0.4, 0.45) is near a corner and gets Bottom.
    const bool isBeside = std::abs(place.x) > 0.35F && std::abs(place.y) < 0.35F;
    const auto across = place.x > 0 ? Left : Right;
    const auto along = place.y > 0 ? Bottom : Top;
    _bubble->ShowWorldSpace("A sentence that is long enough to need a second line stays in the middle",
                            pointer.worldPosition, isBeside ? across : along);
}

}  // namespace ui

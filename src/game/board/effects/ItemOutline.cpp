/*
 * Lays an outline over a cell, lets it grow while it fades in, then shrinks it halfway back while
 * it fades out. Stroke and growth are derived from the cell's size as measured under the new
 * parent, so they keep their proportions at any zoom. Completing the sequence returns the outline
 * to its pool.
 */
#include "game/board/effects/ItemOutline.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/board/CellView.h"

namespace game {

using namespace engine;

void ItemOutline::Show(const CellView& item, Node& parent) {
    CompleteTweens(this);
    Node& node = GetNode();
    node.SetActive(true);
    node.SetParent(&parent, Node::Keep::Position);

    // The outline starts with the cell's size as seen from the new parent.
    const auto [lowerLeft, upperLeft, upperRight, lowerRight] = item.GetNode().WorldCorners();
    node.SetPosition((lowerLeft + upperRight) / 2);
    // The node's origin is now at the cell's centre, so the upper right corner in local space is
    // half the size.
    const Vector2 size = node.ToLocal(upperRight) * 2;
    const float side = std::max(size.x, size.y);
    const float stroke = _strokePercentage * side;
    // Growth counts both sides: a side of 110 gives a stroke of 15 and a growth of 20, so the
    // outline goes to 130 and back to 120.
    const Vector2 growth = Vector2{1, 1} * (2 * _growPercentage * side);
    node.SetSize(size);
    _stroke->SetPixelsPerUnitMultiplier(_strokeSpriteWidth / stroke);
    _innerShadow->GetNode().SetSizeDelta(Vector2{-2, -2} * stroke);

    constexpr double Duration = 0.25;
    Sequence(this)
        .Append(ResizeTo(node, size + growth, Duration))
        .Join(FadeTo(*_canvasGroup, 1, Duration).From(0))
        .AppendInterval(0.1)
        .Append(ResizeTo(node, size + growth / 2, Duration))
        .Join(FadeTo(*_canvasGroup, 0, Duration))
        .OnComplete(this, [this] {
            if (_pool) _pool->Despawn(*this);
        });
}

}  // namespace game

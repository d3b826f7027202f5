/*
 * Fades a piece in while it slides to its place.
 */
#include "meta/result/InfoAnimation.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/CanvasGroup.h"

namespace result {
namespace {

using namespace engine;

constexpr double Duration = 0.3;

}  // namespace

void InfoAnimation::Init() {
    GetCanvasGroup().SetAlpha(0);
}

Task<> InfoAnimation::Play() {
    // The place must be read before the node is shifted: with a place of (0, 0) and an offset of
    // (0, -50), the piece starts at (0, -50) and ends at (0, 0).
    const Vector2 end = _itemRect->AnchoredPosition();
    _itemRect->SetAnchoredPosition(end + _offset);
    co_await Sequence(this)
        .Append(FadeTo(GetCanvasGroup(), 1, Duration).SetEase(Ease::OutQuad))
        .Join(MoveTo(*_itemRect, end, Duration).SetEase(Ease::OutQuad));
}

}  // namespace result

/*
 * Puts a mark on the upper right corner of a cell, fades it in, holds it and fades it out, with an
 * optional scaling alongside. Reparenting comes first, because size and position are measured
 * against the new parent. Killing the returned sequence hands the mark back to its pool.
 */
#include "game/board/effects/ItemCheckMark.h"

#include "engine/tween/Motions.h"
#include "engine/ui/CanvasGroup.h"
#include "game/board/CellView.h"
#include "game/board/effects/GridAnimationsConfig.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace game {

using namespace engine;

Sequence ItemCheckMark::Play(const CellView& item, Node& parent, const CollectNumbersAnimation& config) {
    Node& node = GetNode();
    node.SetActive(true);
    node.SetParent(&parent, Node::Keep::Position);
    const Rect cell = ui::RectTransformExtensions::GetRectInAnotherSpace(item.GetNode(), parent);
    // By default a 90 by 100 cell gives 0.34 * 90 = 30.6, while a 150 cell would give 51 and is
    // held to 40.
    const float side = std::min(_cellShare * std::min(cell.width, cell.height), _maxSize);
    node.SetSize({side, side});
    node.SetPosition(parent.ToWorld(cell.Max()));

    const double duration = config._collectNumbersDuration;
    // Scaling out starts together with fading out: a duration of 0.3 and a delay of 0.5 put it at
    // 0.8.
    const double leaving = duration + config._delay;
    Sequence sequence(this);
    sequence.Append(FadeTo(*_canvasGroup, 1, duration).From(0))
        .AppendInterval(config._delay)
        .Append(FadeTo(*_canvasGroup, 0, duration))
        .OnKill(this, [this] {
            if (_pool) _pool->Despawn(*this);
        });
    if (config._useMarkScaleAnimation) {
        const Vector2 size{config._checkMarkScale, config._checkMarkScale};
        sequence.Insert(0, ScaleTo(node, size, duration).From({0, 0}))
            .Insert(leaving, ScaleTo(node, 0, duration));
    }
    return sequence;
}

}  // namespace game

#include "game/board/effects/ItemCheckMark.h"

#include "engine/tween/Motions.h"
#include "engine/ui/CanvasGroup.h"
#include "game/board/CellView.h"
#include "game/board/effects/GridAnimationsConfig.h"

using namespace engine;

namespace game {

Sequence ItemCheckMark::Play(const CellView& item, Node& parent, const CollectNumbersAnimation& config) {
    Node& node = GetNode();
    node.SetActive(true);
    node.SetParent(&parent, Node::Keep::Position);
    const auto [lowerLeft, upperLeft, upperRight, lowerRight] = item.GetNode().WorldCorners();
    node.SetPosition(upperRight);

    const double duration = config._collectNumbersDuration;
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

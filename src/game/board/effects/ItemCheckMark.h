#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/ViewPool.h"
#include "engine/tween/Sequence.h"

namespace engine {
class CanvasGroup;
}

namespace game {

class CellView;
struct CollectNumbersAnimation;

// A mark at the corner of a cell whose digit is complete. It gives itself back to its pool.
class ItemCheckMark final : public engine::Component {
public:
    using Factory = engine::ViewPool<ItemCheckMark>;

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_canvasGroup", &ItemCheckMark::_canvasGroup);
        f("_cellShare", &ItemCheckMark::_cellShare);
        f("_maxSize", &ItemCheckMark::_maxSize);
    }

    engine::Sequence Play(const CellView& item, engine::Node& parent, const CollectNumbersAnimation& config);

    void OnSpawned(Factory& pool) { _pool = &pool; }
    void OnDespawned() { _pool = nullptr; }

private:
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    float _cellShare = 0.34F;  // how large it is
    float _maxSize = 40;       // a larger one would leave the screen at the last column
    engine::Ref<Factory> _pool;
};

}  // namespace game

#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/ViewPool.h"

namespace engine {
class CanvasGroup;
class Image;
}  // namespace engine

namespace game {

class CellView;

// A frame that grows out of a cell and fades. It gives itself back to its pool.
class ItemOutline final : public engine::Component {
public:
    using Factory = engine::ViewPool<ItemOutline>;

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_growPercentage", &ItemOutline::_growPercentage);
        f("_stroke", &ItemOutline::_stroke);
        f("_innerShadow", &ItemOutline::_innerShadow);
        f("_strokeSpriteWidth", &ItemOutline::_strokeSpriteWidth);
        f("_strokePercentage", &ItemOutline::_strokePercentage);
        f("_canvasGroup", &ItemOutline::_canvasGroup);
    }

    void Show(const CellView& item, engine::Node& parent);

    void OnSpawned(Factory& pool) { _pool = &pool; }
    void OnDespawned() { _pool = nullptr; }

private:
    // These are shares of the cell's larger side.
    float _growPercentage = 1.0F / 11;
    float _strokePercentage = 3.0F / 22;
    engine::Ref<engine::Image> _stroke;
    engine::Ref<engine::Image> _innerShadow;
    float _strokeSpriteWidth = 1;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    engine::Ref<Factory> _pool;
};

}  // namespace game

#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/ViewPool.h"

namespace engine {
class CanvasGroup;
class Graphic;
class Label;
}  // namespace engine

namespace game {

class CellAdapter;
class GridsBuilder;

// Repeats the digit of a cell at the edge of the enlarged board while the cell itself is out of sight.
class StickyValueView final : public engine::Component {
public:
    using Pool = engine::ViewPool<StickyValueView>;

    static void Fields(auto& f) {
        Component::Fields(f);
        f("minSize", &StickyValueView::_minSize);
        f("text", &StickyValueView::_text);
        f("background", &StickyValueView::_background);
        f("canvasGroup", &StickyValueView::_canvasGroup);
    }

    void Init(CellAdapter& cell, const GridsBuilder& board);
    void OnDespawned();

private:
    void LateUpdate() override { Place(); }
    void Place();

    float _minSize = 30;  // its thickness, and its least length
    engine::Ref<engine::Label> _text;
    engine::Ref<engine::Graphic> _background;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    engine::Ref<CellAdapter> _cell;
    engine::Ref<const GridsBuilder> _board;
};

}  // namespace game

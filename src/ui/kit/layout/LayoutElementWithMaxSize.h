/*
 * Lets the base element work out its size for an axis, then cuts the result to that axis's limit.
 * The cut is made at each query, so it holds whichever of the base's settings led to the size.
 */
#pragma once

#include <algorithm>

#include "engine/ui/LayoutElement.h"

namespace ui {

// Never asks for more than a limit, whatever else is set. 0 or less sets no limit.
class LayoutElementWithMaxSize final : public engine::LayoutElement {
public:
    static void Fields(auto& f) {
        LayoutElement::Fields(f);
        f("maxWidth", &LayoutElementWithMaxSize::_maxWidth);
        f("maxHeight", &LayoutElementWithMaxSize::_maxHeight);
    }

    float MaxWidth() const { return _maxWidth; }
    void SetMaxWidth(float width) { Set(_maxWidth, width); }
    float MaxHeight() const { return _maxHeight; }
    void SetMaxHeight(float height) { Set(_maxHeight, height); }

    engine::LayoutSize GetLayoutSize(engine::Axis axis) const override {
        engine::LayoutSize size = LayoutElement::GetLayoutSize(axis);
        const float max = axis == engine::Axis::Horizontal ? _maxWidth : _maxHeight;
        if (max <= 0) return size;
        // Both sizes are cut, as a minimum above the limit would still exceed it: with a limit of
        // 200, 250 and 400 both become 200. The flexible share is kept.
        return {std::min(size.min, max), std::min(size.preferred, max), size.flexible};
    }

private:
    float _maxWidth = -1;
    float _maxHeight = -1;
};

}  // namespace ui

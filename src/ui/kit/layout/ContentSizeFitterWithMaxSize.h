/*
 * Takes the size that the base fitter wants and cuts it to the limit of the axis in question. The
 * limits can be changed at run time, and an active fitter then marks its layout to be done again.
 */
#pragma once

#include <algorithm>
#include <utility>

#include "engine/ui/ContentSizeFitter.h"

namespace ui {

// Grows with its content up to a limit; 0 or less means no limit.
class ContentSizeFitterWithMaxSize final : public engine::ContentSizeFitter {
public:
    static void Fields(auto& f) {
        ContentSizeFitter::Fields(f);
        f("_maxWidth", &ContentSizeFitterWithMaxSize::_maxWidth);
        f("_maxHeight", &ContentSizeFitterWithMaxSize::_maxHeight);
    }

    float MaxWidth() const { return _maxWidth; }
    void SetMaxWidth(float width) { Set(_maxWidth, width); }
    float MaxHeight() const { return _maxHeight; }
    void SetMaxHeight(float height) { Set(_maxHeight, height); }

private:
    engine::LayoutSize WantedSize(engine::Axis axis) const override {
        const engine::LayoutSize size = ContentSizeFitter::WantedSize(axis);
        const float max = axis == engine::Axis::Horizontal ? _maxWidth : _maxHeight;
        if (max <= 0) return size;
        // With a limit of 300, a minimum of 120 and a preferred 450 become 120 and 300. The
        // flexible part passes through uncut.
        return {std::min(size.min, max), std::min(size.preferred, max), size.flexible};
    }
    void Set(float& field, float size) {
        // The value is stored even while the fitter is inactive; only a real change on an active
        // one marks the layout.
        if (std::exchange(field, size) != size && IsActive()) MarkLayout();
    }

    float _maxWidth = -1;
    float _maxHeight = -1;
};

}  // namespace ui

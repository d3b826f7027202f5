#pragma once

#include "engine/scene/Component.h"
#include "engine/tween/Tween.h"

namespace engine {
class Image;
}

namespace ui {

// A bar that is filled from the left.
class ProgressBarView final : public engine::Component {
public:
    enum class FillMode { ResizePanel, ImageFill };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("progressBarForeground", &ProgressBarView::_foreground);
        f("maxProgress", &ProgressBarView::_maxProgress);
        f("constrainWidth", &ProgressBarView::_constrainWidth);
        f("fillMode", &ProgressBarView::_fillMode);
    }

    float Progress() const { return _progress; }  // from 0 to 1
    void SetProgress(float progress);
    engine::Tween Animate(float from, float to, double duration);
    engine::Tween AnimateTo(float to, double duration) { return Animate(_progress, to, duration); }

private:
    engine::Ref<engine::Image> _foreground;  // its parent is the bar's track
    float _maxProgress = 0.98F;              // a bar that is nearly full must not look full
    bool _constrainWidth = true;             // the fill is never narrower than it is high
    FillMode _fillMode = FillMode::ResizePanel;
    float _progress = 0;
};

}  // namespace ui

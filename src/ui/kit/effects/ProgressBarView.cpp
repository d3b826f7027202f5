#include "ui/kit/effects/ProgressBarView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Image.h"

namespace ui {

void ProgressBarView::SetProgress(float progress) {
    _progress = std::clamp(progress, 0.0F, 1.0F);
    const float shown = _progress < 1 ? _progress * _maxProgress : 1;
    engine::Node& fill = _foreground->GetNode();
    fill.SetActive(shown > 0);
    if (_fillMode == FillMode::ImageFill) return _foreground->SetFillAmount(shown);
    // The fill is set by anchors, so that it stays right when the layout gives the bar another width later.
    fill.SetAnchors({0, 0}, {shown, 1});
    fill.SetOffsets({0, 0}, {_constrainWidth ? fill.Size().y * (1 - shown) : 0, 0});
}

engine::Tween ProgressBarView::Animate(float from, float to, double duration) {
    engine::CompleteTweens(this);
    return engine::Animate(this, from, to, duration, [this](float progress) { SetProgress(progress); });
}

}  // namespace ui

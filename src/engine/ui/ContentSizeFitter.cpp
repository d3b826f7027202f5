#include "engine/ui/ContentSizeFitter.h"

#include "engine/scene/Node.h"

namespace engine {

void ContentSizeFitter::SetFit(Axis axis, FitMode fit) {
    if (fit == Fit(axis)) return;
    (axis == Axis::Horizontal ? _horizontalFit : _verticalFit) = fit;
    if (IsActive()) Layout::Mark(GetNode());
}

void ContentSizeFitter::ArrangeSelf(Axis axis) {
    if (Fit(axis) == FitMode::Unconstrained) return;
    const LayoutSize size = Layout::Measure(GetNode(), axis);
    GetNode().SetSize(axis, Fit(axis) == FitMode::MinSize ? size.min : size.preferred);
}

void ContentSizeFitter::WhenEnabled() {
    Layout::Mark(GetNode());
}

void ContentSizeFitter::WhenDisabled() {
    Layout::Mark(GetNode());
}

void ContentSizeFitter::WhenResized() {
    Layout::Mark(GetNode());
}

}  // namespace engine

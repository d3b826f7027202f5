/*
 * Sizes a node to its measured content, separately per axis: changes mark the node's layout, and
 * `ArrangeSelf` sets the minimum or preferred size.
 */
#include "engine/ui/ContentSizeFitter.h"

#include "engine/scene/Node.h"

namespace engine {

void ContentSizeFitter::MarkLayout() {
    Layout::Mark(GetNode());
}

void ContentSizeFitter::SetFit(Axis axis, FitMode fit) {
    if (fit == Fit(axis)) return;
    (axis == Axis::Horizontal ? _horizontalFit : _verticalFit) = fit;
    // An inactive fitter need not mark anything, since `WhenEnabled` does it.
    if (IsActive()) MarkLayout();
}

void ContentSizeFitter::ArrangeSelf(Axis axis) {
    if (Fit(axis) == FitMode::Unconstrained) return;
    const LayoutSize size = WantedSize(axis);
    GetNode().SetSize(axis, Fit(axis) == FitMode::MinSize ? size.min : size.preferred);
}

}  // namespace engine

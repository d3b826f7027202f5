/*
 * Switches a layout's padding when its number of laid-out children changes, and moves the node by
 * an offset drawn from the padding.
 */
#include "meta/main/LayoutPaddingProvider.h"

#include <algorithm>
#include <utility>

#include "engine/scene/Node.h"

namespace meta {
namespace {

using namespace engine;

bool IsLaidOut(const Node* node) {
    const auto ignorers = node->FindAll<ILayoutIgnorer>();
    // all_of is true for an empty list, so a node without ignorers needs a test of its own to
    // count as laid out.
    return node->IsActiveInItself() &&
           (ignorers.empty() || !std::ranges::all_of(ignorers, &ILayoutIgnorer::IgnoresLayout));
}

// Returns how far uneven padding shifts centred content.
Vector2 ShiftOf(const Padding& padding) {
    return {static_cast<float>(padding.left - padding.right),
            static_cast<float>(padding.bottom - padding.top)};
}

}  // namespace

void LayoutPaddingProvider::UpdatePadding() {
    if (!_layout) return;
    const int count = static_cast<int>(std::ranges::count_if(GetNode().Children(), IsLaidOut));
    if (std::exchange(_previousCount, count) == count) return;
    // This is read before SetPadding replaces the current padding: left 40 and right 10 with one
    // child give 30 along x.
    const Vector2 shift = count == 1 ? ShiftOf(_layout->GetPadding()) : ShiftOf(_defaultPadding) * -1;
    _layout->SetPadding(count == 1 ? _oneChildPadding : _defaultPadding);
    if (shift != Vector2{}) GetNode().SetPosition(GetNode().Position() + shift);
}

}  // namespace meta

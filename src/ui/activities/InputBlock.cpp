/*
 * Counts the blocks that are held and keeps one overlay canvas, stretched over its whole parent,
 * active while that count is above zero.
 */
#include "ui/activities/InputBlock.h"

#include <algorithm>

#include "ui/activities/UILayer.h"

namespace ui {

using namespace engine;

void InputBlock::Construct(IUIRootProvider& roots) {
    Node& node = GetNode();
    node.SetParent(&roots.OverlayRoot(), Node::Keep::Pose);
    node.SetLocalScale(1);
    node.SetPivot({0.5f, 0.5f});
    node.SetAnchors({0, 0}, {1, 1});
    node.SetOffsets({}, {});
}

void InputBlock::ChangeState(bool isBlocked, bool) {
    _blocks = std::max(0, _blocks + (isBlocked ? 1 : -1));
    // Blocks may overlap: with two held, ending one leaves a count of 1 and the canvas stays.
    _canvas->SetActive(_blocks != 0);
}

}  // namespace ui

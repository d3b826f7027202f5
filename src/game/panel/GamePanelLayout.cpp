/*
 * Sets the strip's visibility once for each time the panel is enabled, late in the frame.
 */
#include "game/panel/GamePanelLayout.h"

#include <algorithm>

#include "engine/async/Waits.h"
#include "engine/scene/Node.h"

namespace game {

using namespace engine;

Task<> GamePanelLayout::ShowStripWhenNeeded() {
    co_await AtPoint(FramePoint::LastUpdate);
    // Empty references are skipped; if no element is active, or the list is empty, the strip is
    // hidden.
    _underGrid->SetActive(std::ranges::any_of(
        _underGridElements, [](const Ref<Node>& node) { return node && node->IsActiveInItself(); }));
}

}  // namespace game

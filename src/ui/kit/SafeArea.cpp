/*
 * Converts the pixels outside the safe area into canvas units and shifts a rectangle's edges by
 * them.
 */
#include "ui/kit/SafeArea.h"

#include "engine/render/Screen.h"
#include "engine/scene/Node.h"
#include "engine/ui/Ui.h"

namespace ui {

using namespace engine;

OffsetBottomTop SafeAreaManager::GetOffSetBottomTop() const {
    const Screen& screen = Ui::Current().GetScreen();
    const Rect safe = screen.SafeArea();
    const float scale = screen.CanvasScale();
    // On a screen 2400 pixels high at scale 2, a safe area with y 60 and height 2240 gives bottom
    // 60 / 2 = 30 and top 100 / 2 = 50.
    return {.bottom = safe.y / scale, .top = (screen.Size().y - safe.y - safe.height) / scale};
}

void SafeAreaComponent::WhenStarted() {
    const OffsetBottomTop offset = _safeAreaManager->GetOffSetBottomTop();
    Vector2 min = GetNode().OffsetMin();
    Vector2 max = GetNode().OffsetMax();
    if (_offsetTop) max.y += _invertTopOffset ? offset.top : -offset.top;
    if (_offsetBottom) min.y += _invertBottomOffset ? -offset.bottom : offset.bottom;
    GetNode().SetOffsets(min, max);
}

}  // namespace ui

#include "features/events/MainScreenButton.h"

#include "engine/render/Screen.h"
#include "engine/ui/Ui.h"
#include "features/events/MainScreenEventsScroll.h"

namespace events {

using namespace engine;

// A button may come long after its event: when that starts, or when the game comes back.
void MainScreenButton::WhenEnabled() {
    if (auto* strip = GetNode().FindUp<MainScreenEventsScroll>()) strip->GiveUpRoomIfEmpty();
}

bool MainScreenButton::IsFullyVisibleOnScreen() const {
    const Screen& screen = Ui::Current().GetScreen();
    const Vector2 min = screen.ToWorld({0, 0});
    const Vector2 max = screen.ToWorld(screen.Size());
    const auto corners = GetNode().WorldCorners();
    return corners[0].x >= min.x && corners[0].y >= min.y && corners[2].x <= max.x && corners[2].y <= max.y;
}

}  // namespace events

#pragma once

#include "ui/kit/inputs/PointerRelay.h"

namespace events {
class MainScreenEventsScroll;
}

namespace meta {

// Lies over the events strip. A tap on a button that is cut off by the edge of the screen does not press it,
// but brings it into view.
class MainScreenScrollCatcher final : public ui::PointerRelay, public engine::IPotentialDragHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_eventsScroll", &MainScreenScrollCatcher::_eventsScroll);
    }

    void OnPotentialDrag(const engine::PointerData& pointer) override;

private:
    void BeginDrag(const engine::PointerData& pointer) override;
    void Click(engine::Node& pressed, const engine::PointerData& pointer) override;

    engine::Ref<events::MainScreenEventsScroll> _eventsScroll;
};

}  // namespace meta

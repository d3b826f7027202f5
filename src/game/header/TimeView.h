/*
 * Declares the clock of the header, a component with one label that InitHeaderRoutine reaches
 * through ITimeView to set the time.
 */
#pragma once

#include "engine/scene/Component.h"
#include "game/header/ITimeView.h"

namespace engine {
class Label;
}

namespace game {

class TimeView final : public engine::Component, public ITimeView {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_timeBodyText", &TimeView::_timeBodyText);
    }

    void UpdateTimer(std::int64_t seconds) override;

private:
    engine::Ref<engine::Label> _timeBodyText;
};

}  // namespace game

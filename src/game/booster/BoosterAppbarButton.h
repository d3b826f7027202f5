#pragma once

#include "game/level/ElementsContainer.h"
#include "ui/kit/buttons/BaseButton.h"

namespace core {
class TimerView;
}

namespace game {

class Booster;
class IBoosterController;

// Says beside the name of a level that its points are doubled. It refuses every tap.
class BoosterAppbarButton final : public ui::BaseButton, public virtual IGameScreenElement {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_permanentView", &BoosterAppbarButton::_permanentView);
        f("_timer", &BoosterAppbarButton::_timer);
    }

    // Without a booster the button is hidden.
    void Enable(const Booster* booster);
    // Lets go of the booster's timer.
    void Disable();
    bool ValidateClick() override { return false; }

private:
    engine::Ref<engine::Node> _permanentView;
    engine::Ref<core::TimerView> _timer;
};

// Drives a `BoosterAppbarButton` outside of levels. It belongs on a node that stays active.
class BoosterAppbarButtonController final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_button", &BoosterAppbarButtonController::_button);
        f.Inject(&BoosterAppbarButtonController::_boosterController);
    }

private:
    void WhenEnabled() override;
    void WhenDisabled() override;

    engine::Ref<BoosterAppbarButton> _button;
    IBoosterController* _boosterController = nullptr;
};

}  // namespace game

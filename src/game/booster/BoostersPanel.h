#pragma once

#include "ui/kit/base/BaseUIBehaviour.h"

namespace game {

class BoosterTimer;
class BoosterView;
class IBoosterController;

// Reminds a player who chooses a level that its points are doubled. The panel slides in after its dialog and
// leaves before it.
class BoostersPanel final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_panel", &BoostersPanel::_panel);
        f("_boosterView", &BoostersPanel::_boosterView);
        f("_timer", &BoostersPanel::_timer);
        f.Inject(&BoostersPanel::_boosterController);
    }

    void Show();
    void OnWillHide();

private:
    void AnimatePanel(bool isVisible, double duration);

    engine::Ref<engine::Node> _panel;  // rests in the middle of this node and hides above it
    engine::Ref<BoosterView> _boosterView;
    engine::Ref<BoosterTimer> _timer;
    IBoosterController* _boosterController = nullptr;
};

}  // namespace game

#pragma once

#include <memory>

#include "ui/kit/base/BaseUIBehaviour.h"
#include "ui/themes/ThemePlace.h"

namespace core {
class ITimer;
class TimerView;
}  // namespace core
namespace engine {
class Image;
class ParticleSystem;
class Sprite;
}  // namespace engine
namespace ui {
class ThemeColorGraphicComponent;
}

namespace game {

class Booster;

// The mark of the points booster, with the time that it has left if it ever ends.
class BoosterView final : public ui::BaseUIBehaviour {
public:
    struct Appearance {
        std::shared_ptr<const engine::Sprite> Sprite;
        ui::ThemePlace TextPlace;

        static void Fields(auto& f) {
            f("Sprite", &Appearance::Sprite);
            f("TextPlace", &Appearance::TextPlace);
        }
    };

    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_icon", &BoosterView::_icon);
        f("_text", &BoosterView::_text);
        f("_activeAppearance", &BoosterView::_activeAppearance);
        f("_inactiveAppearance", &BoosterView::_inactiveAppearance);
        f("_timer", &BoosterView::_timer);
        f("_idleParticles", &BoosterView::_idleParticles);
    }

    // Chooses between the look of a booster that runs and of one that does not.
    void SetActive(bool isActive);
    // Without a timer the countdown is hidden.
    void SetTimer(std::shared_ptr<core::ITimer> timer);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::ThemeColorGraphicComponent> _text;
    Appearance _activeAppearance;
    Appearance _inactiveAppearance;
    engine::Ref<core::TimerView> _timer;                 // may be left out
    engine::Ref<engine::ParticleSystem> _idleParticles;  // may be left out
};

// Says for how long a booster runs. Each of its three looks may be left out.
class BoosterTimer final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_activeView", &BoosterTimer::_activeView);
        f("_inactiveView", &BoosterTimer::_inactiveView);
        f("_permanentView", &BoosterTimer::_permanentView);
        f("_timer", &BoosterTimer::_timer);
    }

    // Takes the timer of this booster, which may be null.
    void SetTimer(const Booster* booster);

private:
    engine::Ref<engine::Node> _activeView;
    engine::Ref<engine::Node> _inactiveView;
    engine::Ref<engine::Node> _permanentView;
    engine::Ref<core::TimerView> _timer;
};

// Lets templates name the views of the booster.
void EnterBoosterViewClasses();

}  // namespace game

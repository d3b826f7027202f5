#pragma once

#include <functional>
#include <memory>

#include "engine/async/Task.h"
#include "engine/tween/Tween.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}

namespace core {
class IAudioManager;
}

namespace engine {
class CanvasGroup;
class Image;
class ParticleSystem;
class Sprite;
}  // namespace engine

namespace ui {
class IDialogsManager;
}

namespace battle {

class BattleEvent;
class BattleProgressBarView;
class BattleProgressTextView;
class BattleTrophyStyleConfig;
class BattleTrophyView;

// Sweeps a stripe of light across a trophy, from its upper left to its lower right.
class TrophyShineAnimation final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_mask", &TrophyShineAnimation::_mask);
        f("_stripe", &TrophyShineAnimation::_stripe);
    }

    void SetMask(std::shared_ptr<const engine::Sprite> shape);
    engine::Tween Animate();

private:
    engine::Ref<engine::Image> _mask;
    engine::Ref<engine::Node> _stripe;
};

// The views are those of the battle screen, which lends them for the flight.
struct BattleTrophyUpgradeSettings final : ui::DialogData {
    std::shared_ptr<const BattleEvent> Event;
    int Wins = 0;
    engine::Ref<BattleProgressBarView> ProgressBar;
    engine::Ref<BattleTrophyView> TrophyView;
    engine::Ref<BattleProgressTextView> ProgressTextView;
    std::function<void()> Completed;
};

// A trophy is won: it lifts off the end of the bar, shines in the middle of the screen and takes the place of
// the one before it.
class BattleTrophyUpgradeDialog final : public ui::DialogWith<BattleTrophyUpgradeSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("fadeCanvasGroup", &BattleTrophyUpgradeDialog::_dim);
        f("_endPosition", &BattleTrophyUpgradeDialog::_endPosition);
        f("_trophy", &BattleTrophyUpgradeDialog::_trophy);
        f("_shine", &BattleTrophyUpgradeDialog::_shine);
        f("_rays", &BattleTrophyUpgradeDialog::_rays);
        f("_particles", &BattleTrophyUpgradeDialog::_particles);
        f.Inject(&BattleTrophyUpgradeDialog::_dialogs, &BattleTrophyUpgradeDialog::_audio,
                 &BattleTrophyUpgradeDialog::_analytics, &BattleTrophyUpgradeDialog::_styles);
    }

    void OnWillShow() override;
    void OnWillHide() override;
    bool Back() override { return true; }

private:
    engine::Task<> PlayAsync();
    engine::Task<> LiftOff();
    engine::Task<> Shine();
    engine::Task<> Land();

    engine::Ref<engine::CanvasGroup> _dim;
    engine::Ref<engine::Node> _endPosition;
    engine::Ref<engine::Image> _trophy;
    engine::Ref<TrophyShineAnimation> _shine;
    engine::Ref<engine::CanvasGroup> _rays;
    engine::Ref<engine::ParticleSystem> _particles;
    ui::IDialogsManager* _dialogs = nullptr;
    core::IAudioManager* _audio = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    const BattleTrophyStyleConfig* _styles = nullptr;
};

}  // namespace battle

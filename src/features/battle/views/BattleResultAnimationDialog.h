/*
 * Declares the winner dialog and the data that its caller passes. The data names the winner and
 * may carry a callback; the sprites, the delay and the views come from the fields, and the audio
 * manager is injected. OnWillShow prepares the picture, and OnShown starts the animation as a
 * task.
 */
#pragma once

#include <functional>
#include <memory>

#include "engine/async/Task.h"
#include "ui/activities/WithData.h"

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
class StyleSwitch;
}

namespace battle {

class BattleProfileView;
class IBattleOpponent;

struct BattleResultAnimationSettings final : ui::DialogData {
    bool Win = false;                           // the player has won
    std::shared_ptr<IBattleOpponent> Opponent;  // the winner
    // May be empty; Play tests it, and calls it after the animation and the completion delay.
    std::function<void()> Completed;
};

// Crowns the winner of a battle. The caller has to close the dialog.
class BattleResultAnimationDialog final : public ui::DialogWith<BattleResultAnimationSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_profile", &BattleResultAnimationDialog::_profile);
        f("_avatarGroup", &BattleResultAnimationDialog::_avatarGroup);
        f("_medal", &BattleResultAnimationDialog::_medal);
        f("_particles", &BattleResultAnimationDialog::_particles);
        f("_background", &BattleResultAnimationDialog::_background);
        f("_ribbon", &BattleResultAnimationDialog::_ribbon);
        f("_playerRibbon", &BattleResultAnimationDialog::_playerRibbon);
        f("_opponentRibbon", &BattleResultAnimationDialog::_opponentRibbon);
        f("completionDelay", &BattleResultAnimationDialog::_completionDelay);
        f.Inject(&BattleResultAnimationDialog::_audio);
    }

    void OnWillShow() override;
    // Needs OnWillShow to have run, since Play fades in what that set to an alpha of 0.
    void OnShown() override { Showing()->Start(Play()); }
    // Does nothing itself, so going back neither cuts the animation short nor calls Completed from
    // here.
    bool Back() override { return true; }

private:
    engine::Task<> Play();

    engine::Ref<BattleProfileView> _profile;
    engine::Ref<engine::CanvasGroup> _avatarGroup;
    engine::Ref<engine::Image> _medal;
    engine::Ref<engine::ParticleSystem> _particles;
    engine::Ref<ui::StyleSwitch> _background;  // 1: the rival's
    engine::Ref<engine::Image> _ribbon;
    std::shared_ptr<const engine::Sprite> _playerRibbon;
    std::shared_ptr<const engine::Sprite> _opponentRibbon;
    // Added to the end of the sequence in Play, so a larger value holds back Completed.
    double _completionDelay = 1;
    core::IAudioManager* _audio = nullptr;
};

}  // namespace battle

/*
 * Declares the tutorial dialog, the data it is opened with and the tunable timing of its
 * animation. The show and hide callbacks frame one run: a coroutine repeats rounds, each round is
 * a Sequence of several swipes, and a cancellation source stops it. The optional input block is
 * shared state between the coroutine, the sequence callbacks and OnHidden, each of which may
 * release it.
 */
#pragma once

#include <optional>

#include "engine/async/Cancellation.h"
#include "engine/async/Task.h"
#include "engine/tween/Sequence.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}
namespace engine {
class CanvasGroup;
class Input;
}  // namespace engine
namespace ui {
class IDialogsManager;
}

namespace game {

class InputPanelView;

// Carries the panel from the scheduling service to the dialog, which turns it to its first page
// and measures the swipe on it.
class InputPagesTutorialDialogSettings final : public ui::DialogData {
public:
    explicit InputPagesTutorialDialogSettings(InputPanelView& inputPanel) : InputPanel(&inputPanel) {}
    engine::Ref<InputPanelView> InputPanel;
};

// A finger swipes over the keys until the player touches the screen, which counts once he has seen a swipe.
class InputPagesTutorialDialog final : public ui::DialogWith<InputPagesTutorialDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_animationCanvasGroup", &InputPagesTutorialDialog::_animationCanvasGroup);
        f("_finger", &InputPagesTutorialDialog::_finger);
        f("_circle", &InputPagesTutorialDialog::_circle);
        f("_trail", &InputPagesTutorialDialog::_trail);
        f("_fingerRotation", &InputPagesTutorialDialog::_fingerRotation);
        f("_trailLength", &InputPagesTutorialDialog::_trailLength);
        f("_swipeArea", &InputPagesTutorialDialog::_swipeArea);
        f("_fingerMoveDuration", &InputPagesTutorialDialog::_fingerMoveDuration);
        f("_swipeDuration", &InputPagesTutorialDialog::_swipeDuration);
        f("_swipeEndDuration", &InputPagesTutorialDialog::_swipeEndDuration);
        f("_swipeCycleDelay", &InputPagesTutorialDialog::_swipeCycleDelay);
        f("_swipeCycles", &InputPagesTutorialDialog::_swipeCycles);
        f("_animationRepeatDelay", &InputPagesTutorialDialog::_animationRepeatDelay);
        // These pointers are null until injection, so nothing may use them earlier.
        f.Inject(&InputPagesTutorialDialog::_dialogsManager, &InputPagesTutorialDialog::_inputBlock,
                 &InputPagesTutorialDialog::_analytics, &InputPagesTutorialDialog::_input);
    }

    void OnWillShow() override;
    void OnWillHide() override;
    void OnHidden() override;

private:
    // The path of the swipe, in world coordinates.
    struct Swipe {
        engine::Vector2 start;
        engine::Vector2 end;
    };

    void Update() override;
    Swipe FindSwipe() const;
    engine::Task<> Animate(engine::CancellationToken token);
    engine::Sequence PlayOnce(const Swipe& swipe);
    // `number` counts from 0. The first swipe has a longer approach, and the last one leaves its
    // clean-up to PlayOnce.
    void AppendSwipe(engine::Sequence& sequence, const Swipe& swipe, int number);
    // Resetting an empty optional does nothing, so this may be called repeatedly and in any order.
    void Unblock() { _block.reset(); }

    engine::Ref<engine::CanvasGroup> _animationCanvasGroup;
    engine::Ref<engine::Node> _finger;
    engine::Ref<engine::CanvasGroup> _circle;
    engine::Ref<engine::Node> _trail;
    // The finger tilts to -15 on its way to the start and to 15 during the swipe, a turn of 30 in
    // all.
    float _fingerRotation = 15;  // degrees
    float _trailLength = 0.5F;   // for one unit of the way
    float _swipeArea = 0.5F;     // share of the panel's width
    float _fingerMoveDuration = 0.5F;
    float _swipeDuration = 0.5F;
    float _swipeEndDuration = 0.2F;
    // Takes the place of `_fingerMoveDuration` as the approach time from the second swipe on.
    float _swipeCycleDelay = 0.25F;
    // With the defaults, a round lasts 0.2 + (0.5 + 0.5 + 0.2) + (0.25 + 0.5) + 0.5 = 2.65, and
    // the block is lifted after 1.4.
    int _swipeCycles = 2;
    float _animationRepeatDelay = 5;

    ui::IDialogsManager* _dialogsManager = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    const engine::Input* _input = nullptr;
    engine::CancellationSource _cts;
    std::optional<ui::InputBlockScope> _block;  // until the first swipe was seen
    engine::Vector2 _fingerHome;
    engine::Vector2 _trailSize;
};

}  // namespace game

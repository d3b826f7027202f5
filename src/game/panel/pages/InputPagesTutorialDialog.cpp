/*
 * Demonstrates a swipe over the key pages in a loop while the dialog is open. OnWillShow records
 * the resting finger and trail, then starts Animate, which measures the path anew for each round
 * and awaits the sequence from PlayOnce. Input is blocked from the start of Animate until the
 * first swipe has faded out, and Update ignores touches until then.
 */
#include "game/panel/pages/InputPagesTutorialDialog.h"

#include "engine/app/Input.h"
#include "engine/async/Waits.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "game/panel/InputPanelView.h"
#include "services/analytics/TutorialEvent.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/base/RectTransformExtensions.h"
#include "ui/kit/pages/PagesView.h"

namespace game {

using namespace engine;

namespace {

constexpr const char* Chain = "tutorial_swipe_input";

}  // namespace

void InputPagesTutorialDialog::OnWillShow() {
    if (!Data().InputPanel) return;
    // The swipe leads on from the first page. The player may have come back to another one.
    Data().InputPanel->PagesView().ChangePage(0);
    // Recorded before Animate starts, because PlayOnce moves the finger and stretches the trail
    // and later returns both to these values.
    _fingerHome = _finger->AnchoredPosition();
    _trailSize = _trail->Size();
    _cts = CancellationSource();
    Start(Animate(_cts.Token()));
    _analytics->GetEvent<analytics::TutorialEvent>().Show(Chain, Chain);
}

void InputPagesTutorialDialog::OnWillHide() {
    _analytics->GetEvent<analytics::TutorialEvent>().Close(Chain, Chain);
}

void InputPagesTutorialDialog::OnHidden() {
    // The token ends the loop in Animate, whether it is waiting for a sequence or for the delay
    // between rounds.
    _cts.Cancel();
    CompleteTweens(this);
    Unblock();
}

// Any touch closes the dialog. It also does what it always does, so the player can copy the swipe at once.
void InputPagesTutorialDialog::Update() {
    if (!_inputBlock->IsEnable() && _input->WentDown()) _dialogsManager->Close<InputPagesTutorialDialog>();
}

// The swipe runs from right to left through the middle of the keys.
InputPagesTutorialDialog::Swipe InputPagesTutorialDialog::FindSwipe() const {
    const Node& pages = Data().InputPanel->PagesView().GetNode();
    const auto at = [&](float x) { return ui::RectTransformExtensions::GetWorldPosition(pages, {x, 0.5F}); };
    // With a swipe area of 0.5 the path runs from x = 0.75 to x = 0.25 of the pages' width, at
    // half their height.
    return {at(0.5F + _swipeArea / 2), at(0.5F - _swipeArea / 2)};
}

Task<> InputPagesTutorialDialog::Animate(CancellationToken token) {
    struct UnblocksAtEnd {
        InputPagesTutorialDialog& dialog;
        ~UnblocksAtEnd() { dialog.Unblock(); }
    };
    // Lifts the block however the coroutine ends, so a round that is cut short cannot leave the
    // input blocked.
    const UnblocksAtEnd atEnd{*this};
    _block.emplace(*_inputBlock);
    while (!token.IsCancelled()) {
        co_await PlayOnce(FindSwipe()).StoppedBy(token);
        co_await Delay(_animationRepeatDelay, {.token = token});
    }
}

Sequence InputPagesTutorialDialog::PlayOnce(const Swipe& swipe) {
    _circle->SetAlpha(0);
    _circle->GetNode().SetPosition(swipe.start);
    _animationCanvasGroup->SetAlpha(0);
    _finger->SetAnchoredPosition(_fingerHome);
    _finger->SetLocalRotation(0);

    Sequence sequence(this);
    sequence.Append(FadeTo(*_animationCanvasGroup, 1, 0.2));
    for (int i = 0; i < _swipeCycles; ++i) AppendSwipe(sequence, swipe, i);
    sequence.Append(MoveTo(*_finger, _fingerHome, _fingerMoveDuration))
        .Join(RotateTo(*_finger, 0, _fingerMoveDuration))
        .Join(FadeTo(*_animationCanvasGroup, 0, _fingerMoveDuration))
        .OnComplete(this, [this] {
            _trail->SetSize(_trailSize);
            Unblock();
        });
    return sequence;
}

void InputPagesTutorialDialog::AppendSwipe(Sequence& sequence, const Swipe& swipe, int number) {
    Node& circle = _circle->GetNode();
    const bool isFirst = number == 0;
    const double before = isFirst ? _fingerMoveDuration : _swipeCycleDelay;
    // Later swipes wait a quarter of the approach before the circle fades in: of 0.25, the pause
    // takes 0.0625 and the fade 0.1875, so the fade and the finger's move end together.
    const double pause = isFirst ? 0 : before / 4;
    // The path is in world units but the trail's size is local, so the way is converted first. A
    // way of 200 with a trail length of 0.5 widens the trail by 100.
    const float way = GetNode().DirectionToLocal(swipe.end - swipe.start).Length();
    const Vector2 longTrail{_trailSize.x + way * _trailLength, _trailSize.y};
    sequence.Append(MoveInWorldTo(*_finger, swipe.start, before))
        .Join(RotateTo(*_finger, -_fingerRotation, before))
        .Join(FadeTo(*_circle, 1, before - pause).SetDelay(pause))
        .Append(MoveInWorldTo(*_finger, swipe.end, _swipeDuration))
        .Join(RotateTo(*_finger, _fingerRotation, _swipeDuration))
        .Join(MoveInWorldTo(circle, swipe.end, _swipeDuration))
        .Join(ResizeTo(*_trail, longTrail, _swipeDuration));
    // The last swipe needs no reset of its own: PlayOnce fades the whole group out and restores
    // the trail on completion. With a single cycle, that completion is also what lifts the block.
    if (number == _swipeCycles - 1) return;
    sequence.Append(FadeTo(*_circle, 0, _swipeEndDuration)).AppendCallback(this, [this, start = swipe.start] {
        _trail->SetSize(_trailSize);
        _circle->GetNode().SetPosition(start);
        Unblock();
    });
}

}  // namespace game

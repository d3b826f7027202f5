/*
 * Moves a hand to and fro between a target and a start point above or below it, until it is
 * disabled or enabled anew. Both kinds of hand begin with `PlaceAtStart`, which works out the two
 * ends and stops the earlier motion, and then build their own endless sequence.
 */
#include "ui/tutorial/HandView.h"

#include <algorithm>

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"

namespace ui {

using namespace engine;

void HandView::PlaceAtStart(Vector2 target, bool pointDown) {
    Node& hand = GetNode();
    // The world position is set first, so that the anchored position read below is the target as
    // the hand's parent sees it.
    hand.SetPosition(target);
    if (hand.Parent()) hand.SetSiblingIndex(hand.Parent()->ChildCount());
    FinishAnchoredPosition = hand.AnchoredPosition();
    // With a bias of 50 and a target at y 200, a hand that points down starts at 250, and one that
    // points up at 150.
    StartAnchoredPosition = FinishAnchoredPosition + Vector2{0, pointDown ? _anchoredBiasY : -_anchoredBiasY};
    hand.SetAnchoredPosition(StartAnchoredPosition);
    KillTweens(this);
}

void HandView::WhenDisabled() {
    // The sequence is endless, so nothing else would stop it here.
    KillTweens(this);
}

void HandView::Enable(Vector2 target, bool pointDown) {
    PlaceAtStart(target, pointDown);
    // The picture points up, so pointing down takes a half turn; `ScaleHandView` has it the other
    // way round.
    GetNode().SetLocalRotation(pointDown ? 180 : 0);
    Sequence(this)
        .Append(MoveTo(GetNode(), FinishAnchoredPosition, _duration).SetEase(Ease::InQuad))
        .Append(MoveTo(GetNode(), StartAnchoredPosition, _duration).SetEase(Ease::OutQuad))
        .SetEndless();
}

void ScaleHandView::Enable(Vector2 target, bool pointDown) {
    PlaceAtStart(target, pointDown);
    Node& hand = GetNode();
    const float rotation = pointDown ? 0 : 180;
    // An earlier run may have been stopped in the middle of a press, with the hand still squeezed
    // and turned.
    hand.SetLocalScale(1);
    hand.SetLocalRotation(rotation);
    // Keeps the length of the press from falling below zero or exceeding the move.
    _clickDelay = std::clamp(_clickDelay, 0.0, Duration());
    const double press = Duration() - _clickDelay;
    // With a duration of 0.5, a click delay of 0.3 and a hold of 0.1, the press runs from 0.3 to
    // 0.5 and ends with the move. The way back starts at 0.6 and takes 0.5, while scale and
    // rotation recover within its first 0.2.
    Sequence(this)
        .Append(MoveTo(hand, FinishAnchoredPosition, Duration()).SetEase(Ease::InOutQuad))
        .Insert(_clickDelay, ScaleTo(hand, Vector2{_scaleX, _scaleY}, press).SetEase(Ease::InQuad))
        .Insert(0, RotateTo(hand, rotation + _rotate, Duration()).SetEase(Ease::InQuad))
        .AppendInterval(_holdDuration)
        .Append(MoveTo(hand, StartAnchoredPosition, Duration()).SetEase(Ease::InOutQuad))
        .Join(ScaleTo(hand, 1, press).SetEase(Ease::InQuad))
        .Join(RotateTo(hand, rotation, press).SetEase(Ease::InQuad))
        .SetEndless();
}

}  // namespace ui

/*
 * Punches a digit sideways by a quarter of its width, to a random side, and counts as completed
 * once the tween is killed.
 */
#include "game/board/effects/WrongCellAnimation.h"

#include "engine/base/Random.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "game/board/CellView.h"

namespace game {

using namespace engine;

void WrongCellAnimation::Play() {
    Node& digit = _view.BodyTextCanvasGroup().GetNode();
    // This precedes the reset below, because ending an earlier punch can mark the animation
    // completed.
    CompleteTweens(&digit);
    SetCompleted(false);
    const float side = Random::Shared().Value() < 0.5 ? -1.0F : 1.0F;
    _tween = Punch(digit, {side * digit.Size().x * 0.25F, 0}).OnKill(this, [this] { SetCompleted(true); });
}

}  // namespace game

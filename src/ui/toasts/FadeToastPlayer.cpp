#include "ui/toasts/FadeToastPlayer.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"

namespace ui {

using namespace engine;

void FadeToastPlayer::Begin(float duration) {
    KillTweens(this);
    Sequence showing(this);
    showing.Append(FadeTo(*_canvasGroup, 1, _animationDuration));
    if (duration < 0) return;
    showing.AppendCallback(this, [this] {
        _canBeSkipped = true;
        // An earlier touch is meant for what the toast covers.
        if (_canvasGroup) _canvasGroup->SetBlocksHits(true);
    });
    showing.AppendInterval(duration).OnComplete(this, [this] { Hide(); });
}

void FadeToastPlayer::Hide() {
    _canBeSkipped = false;
    KillTweens(this);
    if (!_canvasGroup) return Finish();
    Sequence(this).Append(FadeTo(*_canvasGroup, 0, _animationDuration)).OnComplete(this, [this] {
        Finish();
    });
}

void FadeToastPlayer::Update() {
    // A bubble can go together with the screen that it hangs on.
    if (!_canvasGroup) return Finish();
    if (_canBeSkipped && _skipPolicy && _skipPolicy->ShouldSkip()) Hide();
}

}  // namespace ui

/*
 * Plays the greeting as one sequence and ends its task with it. Scaling and fading in begin
 * together and take 1 and 0.3; after a pause of 0.3 comes a fade of 0.3, 1.6 in all.
 */
#include "ui/loading/SplashScreen.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"

namespace ui {

using namespace engine;

Task<> SplashScreen::PlayAnimation() {
    Sequence greeting(this);
    greeting.Append(ScaleTo(*_rectTransform, 1, 1).From({0.8f, 0.8f}).SetEase(Ease::OutBack))
        .Join(FadeTo(*_canvasGroup, 1, 0.3).From(0).SetEase(Ease::InQuad))
        .AppendInterval(0.3)
        .Append(FadeTo(*_canvasGroup, 0, 0.3).SetEase(Ease::OutQuad));
    co_await greeting;
}

}  // namespace ui

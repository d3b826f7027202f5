/*
 * Sets the alpha and the input state of a canvas group before a fade, then plays the fade with a
 * sound.
 */
#include "ui/kit/animations/ChangeAlphaCanvasGroupAnimation.h"

#include "core/audio/IAudioManager.h"
#include "engine/tween/Motions.h"
#include "engine/ui/CanvasGroup.h"

namespace ui {

using namespace engine;

void ChangeAlphaCanvasGroupAnimation::Init() {
    const auto [start, finish] = _startFinishAlpha;
    GetCanvasGroup().SetAlpha(_isReverse ? finish : start);
    SetUsable(_isReverse);
}

Task<> ChangeAlphaCanvasGroupAnimation::Play() {
    _audioManager->PlaySound(_soundType);
    const auto [start, finish] = _startFinishAlpha;
    // Input switches as the fade begins, not at its end; after the wait `this` may be gone.
    SetUsable(!_isReverse);
    // Reversed, the default pair {0, 1} runs from 1 to 0.
    co_await FadeTo(GetCanvasGroup(), _isReverse ? start : finish, _duration).SetEase(_ease);
}

void ChangeAlphaCanvasGroupAnimation::SetUsable(bool isUsable) {
    if (_controlInteractable) GetCanvasGroup().SetInteractable(isUsable);
    if (_controlBlocksRaycasts) GetCanvasGroup().SetBlocksHits(isUsable);
}

}  // namespace ui

/*
 * Starts a sound and ends at once, without waiting for it.
 */
#include "ui/kit/animations/SoundAnimation.h"

#include "core/audio/IAudioManager.h"

namespace ui {

engine::Task<> SoundAnimation::Play() {
    _audioManager->PlaySound(_soundType);
    co_return;
}

}  // namespace ui

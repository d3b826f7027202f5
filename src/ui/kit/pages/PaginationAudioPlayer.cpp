/*
 * Plays the configured sound on each `PageChanged` it hears; it listens only while enabled, and
 * without a view it does nothing.
 */
#include "ui/kit/pages/PaginationAudioPlayer.h"

#include "core/audio/IAudioManager.h"
#include "ui/kit/pages/PagesView.h"

namespace ui {

void PaginationAudioPlayer::WhenEnabled() {
    if (_pages) _pages->PageChanged.Subscribe(this, &PaginationAudioPlayer::PlaySound);
}
void PaginationAudioPlayer::WhenDisabled() {
    if (_pages) _pages->PageChanged.Unsubscribe(this);
}

void PaginationAudioPlayer::PlaySound() {
    _audioManager->PlaySound(_soundOnPageChange);
}

}  // namespace ui

/*
 * Connects a `PagesView` to the audio manager: the view and the sound are set as fields, the
 * manager is injected. `SetPage` raises the same event as a slide, so a jump sounds too.
 */
#pragma once

#include "core/audio/SoundType.h"
#include "engine/scene/Component.h"

namespace core {
class IAudioManager;
}

namespace ui {

class PagesView;

// Plays a sound for every page that is turned.
class PaginationAudioPlayer final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_soundOnPageChange", &PaginationAudioPlayer::_soundOnPageChange);
        f("_pages", &PaginationAudioPlayer::_pages);
        f.Inject(&PaginationAudioPlayer::_audioManager);
    }

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    void PlaySound();

    core::SoundType _soundOnPageChange = core::SoundType::Ignore;
    // May be null; both hooks test it first.
    engine::Ref<PagesView> _pages;
    core::IAudioManager* _audioManager = nullptr;
};

}  // namespace ui

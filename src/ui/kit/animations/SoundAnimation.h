#pragma once

#include "core/audio/SoundType.h"
#include "ui/kit/animations/BaseAnimation.h"

namespace core {
class IAudioManager;
}

namespace ui {

// Starts a sound between other animations, which do not wait for its end.
class SoundAnimation final : public BaseAnimation {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_soundType", &SoundAnimation::_soundType);
        f.Inject(&SoundAnimation::_audioManager);
    }

    engine::Task<> Play() override;

private:
    core::SoundType _soundType = core::SoundType::Ignore;
    core::IAudioManager* _audioManager = nullptr;
};

}  // namespace ui

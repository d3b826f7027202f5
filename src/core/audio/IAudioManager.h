#pragma once

#include <functional>

#include "core/audio/SoundType.h"

namespace core {

class Sound;

// One request to play an effect.
struct PlaySoundSettings {
    core::SoundType SoundType = core::SoundType::Ignore;
    bool Loop = false;             // until it is stopped
    bool IsReturnInPause = false;  // the sound ends when the game goes to the background
    // These are called right after the sound has started, and when it has ended.
    std::function<void(Sound&)> GetSoundAfterInitAction = {};
    std::function<void(Sound&)> ReturnInPoolAction = {};
};

// Plays sound effects. Any thread may ask; they start with the next frame.
class IAudioManager {
public:
    virtual ~IAudioManager() = default;
    virtual void PlaySound(SoundType type) = 0;
    virtual void PlaySound(const PlaySoundSettings& settings) { PlaySound(settings.SoundType); }
};

}  // namespace core

#pragma once

#include "core/audio/SoundType.h"

namespace core {

// Plays sound effects. Any thread may ask; they start with the next frame.
class IAudioManager {
public:
    virtual ~IAudioManager() = default;
    virtual void PlaySound(SoundType type) = 0;
};

}  // namespace core

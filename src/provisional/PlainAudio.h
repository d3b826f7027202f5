#pragma once

#include "core/audio/IAudioManager.h"

namespace provisional {

// Plays the first clip of each effect, until there is an audio manager that chooses among them.
class PlainAudio final : public core::IAudioManager {
public:
    void PlaySound(const core::PlaySoundSettings& settings) override;
};

}  // namespace provisional

#pragma once

#include <vector>

#include "core/audio/IAudioManager.h"

namespace core {

// Notes the sounds that are asked for.
struct QuietAudio final : IAudioManager {
    using IAudioManager::PlaySound;
    void PlaySound(SoundType type) override {
        if (type != SoundType::Ignore) sounds.push_back(type);
    }
    std::vector<SoundType> sounds;
};

}  // namespace core

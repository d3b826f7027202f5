#pragma once

#include <vector>

#include "engine/base/Owner.h"

namespace core {

class IAudioManager;
class Sound;

// The ticking of a number that counts up, however fast it counts.
class SoundsCounter final : public engine::Owner {
public:
    explicit SoundsCounter(IAudioManager& audioManager) : _audioManager(audioManager) {}

    void Play();

private:
    void Add(Sound& sound);

    IAudioManager& _audioManager;
    std::vector<Sound*> _sounds;  // the sounds that still play, oldest first
    double _lastSound = 0;
};

}  // namespace core

#pragma once

#include <cstdint>

namespace engine {

class AudioMixer;

// Lets the machine's loudspeaker play what a mixer gives. Without one the game is silent and runs on.
class AudioDevice {
public:
    explicit AudioDevice(AudioMixer& mixer);
    ~AudioDevice();
    AudioDevice(const AudioDevice&) = delete;
    AudioDevice& operator=(const AudioDevice&) = delete;

private:
    std::uint32_t _device = 0;
};

}  // namespace engine

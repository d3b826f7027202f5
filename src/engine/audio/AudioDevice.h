#pragma once

#include <cstdint>

#include "engine/async/SerialWork.h"

namespace engine {

class AudioMixer;

// Lets the machine's loudspeaker play what a mixer gives. Without one the game is silent and runs on.
//
// An open device wakes the machine a hundred times a second, even in silence, so it is closed after a while.
class AudioDevice {
public:
    explicit AudioDevice(AudioMixer& mixer);
    ~AudioDevice();
    AudioDevice(const AudioDevice&) = delete;
    AudioDevice& operator=(const AudioDevice&) = delete;

    // Opens or closes the device in the background. Call this in each frame, by the real clock, and say
    // whether the player has done something: then a sound may follow, which should not wait for the device.
    void Update(double now, bool isTouched);

private:
    void Open();
    void Close();

    AudioMixer& _mixer;
    double _lastNeed = 0;
    bool _isOpen = false;
    std::uint32_t _device = 0;  // only `_work` uses it
    SerialWork _work;
};

}  // namespace engine

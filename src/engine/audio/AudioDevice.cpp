/*
 * `Update` remembers when sound was last needed and queues work only when the answer changes.
 * Opening and closing run one after the other in `_work`, away from the frame, while SDL calls the
 * mixer from a thread of its own.
 */
#include "engine/audio/AudioDevice.h"

#include <SDL.h>
#include <span>
#include <utility>

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioMixer.h"
#include "engine/base/Log.h"

namespace engine {

namespace {

constexpr double LongestSilence = 20;

}  // namespace

AudioDevice::AudioDevice(AudioMixer& mixer) : _mixer(mixer) {
    SDL_InitSubSystem(SDL_INIT_AUDIO);
}

AudioDevice::~AudioDevice() {
    // `_work` is the last member and so is destroyed first: it waits for this function while
    // `_device` still exists.
    _work.Run([this] {
        Close();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    });
}

void AudioDevice::Update(double now, bool isTouched) {
    if (isTouched || _mixer.IsSounding()) _lastNeed = now;
    const bool isNeeded = now < _lastNeed + LongestSilence;
    // `_isOpen` is what was last asked for; the device itself may still be opening.
    if (std::exchange(_isOpen, isNeeded) != isNeeded)
        _work.Run([this, isNeeded] { isNeeded ? Open() : Close(); });
}

void AudioDevice::Open() {
    SDL_AudioSpec wanted{};
    wanted.freq = AudioClip::SampleRate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 512;  // 12 ms: a tap and its sound feel like one
    wanted.userdata = &_mixer;
    wanted.callback = [](void* target, Uint8* bytes, int size) {
        static_cast<AudioMixer*>(target)->Mix(
            {reinterpret_cast<float*>(bytes), static_cast<std::size_t>(size) / sizeof(float)});
    };
    _device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (_device == 0) LogInfo(std::string("There is no sound here: ") + SDL_GetError());
    // Without a device the sounds would wait in the mixer for ever.
    _mixer.SetHeard(_device != 0);
    if (_device != 0) SDL_PauseAudioDevice(_device, 0);
}

void AudioDevice::Close() {
    if (_device != 0) SDL_CloseAudioDevice(std::exchange(_device, 0));
}

}  // namespace engine

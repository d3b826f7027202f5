#include "engine/audio/AudioDevice.h"

#include <SDL.h>
#include <span>

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioMixer.h"
#include "engine/base/Log.h"

namespace engine {

AudioDevice::AudioDevice(AudioMixer& mixer) {
    SDL_AudioSpec wanted{};
    wanted.freq = AudioClip::SampleRate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 512;  // 12 ms: a tap and its sound feel like one
    wanted.userdata = &mixer;
    wanted.callback = [](void* target, Uint8* bytes, int size) {
        static_cast<AudioMixer*>(target)->Mix(
            {reinterpret_cast<float*>(bytes), static_cast<std::size_t>(size) / sizeof(float)});
    };
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0)
        _device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (_device == 0) {
        LogInfo(std::string("There is no sound here: ") + SDL_GetError());
        return;
    }
    SDL_PauseAudioDevice(_device, 0);
}

AudioDevice::~AudioDevice() {
    if (_device != 0) SDL_CloseAudioDevice(_device);
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

}  // namespace engine

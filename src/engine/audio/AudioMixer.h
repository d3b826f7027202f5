#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <mutex>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class AudioClip;

// Mixes all that sounds, on the thread of the sound device. Each sound goes through a named channel whose
// volume is the parameter NAME + "Volume". There is one mixer at a time.
class AudioMixer {
public:
    explicit AudioMixer(bool isHeard);
    ~AudioMixer();
    AudioMixer(const AudioMixer&) = delete;
    AudioMixer& operator=(const AudioMixer&) = delete;
    static AudioMixer& Current();

    // Sets the volume of a channel in decibels: 0 leaves it as it is, -80 is silence.
    void SetFloat(std::string_view parameter, float decibels);
    float GetFloat(std::string_view parameter) const;
    // Sets the volume of all channels together, from 0 to 1.
    void SetMasterVolume(float volume);
    float MasterVolume() const { return _masterVolume; }
    // Pauses or resumes all sounds.
    void SetPaused(bool isPaused);

    // The id of a sound that was started.
    using Voice = std::uint32_t;
    Voice Start(std::shared_ptr<const AudioClip> clip, std::string channel, float volume, bool isLooping);
    void SetVolume(Voice voice, float volume);
    void Stop(Voice voice);

    // A mixer that is not heard forgets all sounds, so that a game without a sound device costs nothing.
    void SetHeard(bool isHeard);
    bool IsSounding() const;
    // Writes the next samples, left and right in turn. Only the thread of the device calls this.
    void Mix(std::span<float> samples);

private:
    struct Playing {
        Voice voice = 0;
        std::shared_ptr<const AudioClip> clip;
        std::string channel;
        float volume = 1;
        bool isLooping = false;
        bool isStopped = false;
        std::size_t at = 0;
        float gain = -1;  // as heard last; below 0 before the first sample
    };
    float GainOf(const Playing& playing) const;
    static void Add(Playing& playing, float gain, std::span<float> samples);
    template <class Action>
    void Change(Voice voice, const Action& action);

    mutable std::mutex _guard;
    bool _isHeard;
    std::map<std::string, float, std::less<>> _decibels;  // by parameter
    float _masterVolume = 1;
    bool _isPaused = false;
    Voice _lastVoice = 0;
    std::vector<Playing> _playing;
};

}  // namespace engine

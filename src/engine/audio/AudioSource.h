#pragma once

#include <memory>
#include <string>

#include "engine/audio/AudioMixer.h"
#include "engine/scene/Component.h"

namespace engine {

class AudioClip;

// Plays one clip at a time. Whether it still plays follows from the clock of the frames, not from the sound
// device, so it ends where nobody can hear it, too.
class AudioSource final : public Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("clip", &AudioSource::_clip);
        f("channel", &AudioSource::_channel);
        f("volume", &AudioSource::_volume);
        f("isLooping", &AudioSource::_isLooping);
    }

    const std::shared_ptr<const AudioClip>& Clip() const { return _clip; }
    // These settings take effect with the next `Play`.
    void SetClip(std::shared_ptr<const AudioClip> clip) { _clip = std::move(clip); }
    void SetChannel(std::string channel) { _channel = std::move(channel); }
    void SetLooping(bool isLooping) { _isLooping = isLooping; }
    void SetVolume(float volume);

    // Plays the clip from its beginning.
    void Play();
    void Stop();
    bool IsPlaying() const;

private:
    void WhenDisabled() override { Stop(); }

    std::shared_ptr<const AudioClip> _clip;
    std::string _channel;
    float _volume = 1;
    bool _isLooping = false;

    AudioMixer::Voice _voice = 0;  // 0 when it does not play
    double _end = 0;
};

}  // namespace engine

#pragma once

#include "core/audio/IAudioManager.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/ViewPool.h"

namespace core {

class ILoggerManager;
class SoundsGroup;

// Plays one effect at a time and goes back to its pool when that has ended.
class Sound final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_audioSource", &Sound::_audioSource);
        f.Inject(&Sound::_loggerManager);
    }
    void OnSpawned(engine::ViewPool<Sound>& pool) { _pool = &pool; }

    const PlaySoundSettings& Settings() const { return _settings; }
    // Ends at once when there is nothing to hear.
    void Play(PlaySoundSettings settings, SoundsGroup* group);
    // Stops the sound early. Does nothing if it is not playing.
    void KillSound();

private:
    void Update() override {
        if (!_audioSource->IsPlaying()) KillSound();
    }
    void LogClip(const engine::AudioClip& clip) const;

    engine::Ref<engine::AudioSource> _audioSource;
    ILoggerManager* _loggerManager = nullptr;
    engine::ViewPool<Sound>* _pool = nullptr;
    PlaySoundSettings _settings;  // the settings of `Ignore` while the sound is idle
};

}  // namespace core

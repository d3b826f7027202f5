/*
 * Carries one sound from its start to its return to the pool. `Play` and `KillSound` share
 * `_settings`, whose type tells whether the sound is in use.
 */
#include "core/audio/Sound.h"

#include "core/audio/SoundsConfig.h"
#include "core/logging/ILoggerManager.h"

namespace core {

void Sound::Play(PlaySoundSettings settings, SoundsGroup* group) {
    _settings = std::move(settings);
    const auto clip = group ? group->GetSoundData() : nullptr;
    // The settings are already stored, so `KillSound` does its full work: the end callback runs
    // although the start callback did not.
    if (!clip) return KillSound();
    LogClip(*clip);
    GetNode().SetActive(true);
    _audioSource->SetClip(clip);
    _audioSource->SetChannel(group->AudioMixerGroup());
    _audioSource->SetLooping(_settings.Loop);
    _audioSource->Play();
    if (_settings.GetSoundAfterInitAction) _settings.GetSoundAfterInitAction(*this);
}

void Sound::KillSound() {
    if (_settings.SoundType == SoundType::Ignore) return;
    // The settings are cleared before the callback, so a `KillSound` from inside it returns at the
    // check above.
    const PlaySoundSettings ended = std::exchange(_settings, {});
    if (ended.ReturnInPoolAction) ended.ReturnInPoolAction(*this);
    _audioSource->Stop();
    _pool->Despawn(*this);
}

void Sound::LogClip(const engine::AudioClip& clip) const {
    if (const auto log = _loggerManager->CreateLog()) {
        log->WithTag("Sounds").Append("Sound name: ").Append(clip.Name()).Append("\nLength: ");
        log->Append(clip.Length()).Log();
    }
}

}  // namespace core

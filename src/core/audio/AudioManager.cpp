/*
 * Turns requests for effects into pooled `Sound` components. A request goes through the
 * dispatcher, then a spawned `Sound` plays it with the group that the config has for its type. The
 * player's setting switches the volume of the effects, so sounds are still spawned while it is
 * off.
 */
#include "core/audio/AudioManager.h"

#include "core/audio/SoundsConfig.h"
#include "core/lifecycle/MainThreadDispatcher.h"
#include "data/storage/SettingsStorage.h"
#include "engine/scene/Library.h"

namespace core {

using namespace engine;

namespace {

void SwitchEffects(bool isOn) {
    AudioMixer::Current().SetFloat("EffectsVolume", isOn ? 0 : -80);
}

Node& MakeParent() {
    Node& parent = Node::Create("sounds");
    parent.SurviveScenes();
    return parent;
}

}  // namespace

// `_pool` is built with `_sounds`, so `_sounds` has to stay declared before it.
AudioManager::AudioManager(Library& library, Container& container, SoundsConfig& soundsConfig,
                           IMainThreadDispatcher& mainThreadDispatcher, data::IDatabase& database)
    : _sounds(&MakeParent()),
      _pool(TemplateOf<Sound>{library.GetTemplate("audio/Sound")}, _sounds, container),
      _soundsConfig(soundsConfig),
      _mainThreadDispatcher(mainThreadDispatcher) {
    // The stored value is applied by hand first, since the subscription reports only later
    // changes.
    auto& isOn = database.Get<data::SettingsStorage>().Sound;
    SwitchEffects(isOn);
    isOn.Changed.Subscribe(this, [](bool, bool now) { SwitchEffects(now); });
}

void AudioManager::PlaySound(const PlaySoundSettings& settings) {
    if (settings.SoundType == SoundType::Ignore) return;
    // The settings are captured by value because the caller's object may be gone when this runs.
    _mainThreadDispatcher.Enqueue([this, settings] {
        if (_sounds) _pool.Spawn().Play(settings, _soundsConfig.GetSoundsGroup(settings.SoundType));
    });
}

void AudioManager::AudioListenerVolume(float volume) {
    AudioMixer::Current().SetMasterVolume(volume);
}

void AudioManager::OnAppPause(bool isPaused) {
    AudioMixer::Current().SetPaused(isPaused);
    if (!isPaused || !_sounds) return;
    for (Sound* sound : _sounds->FindAllDown<Sound>(Node::Among::Active)) {
        // Only sounds that asked for it end here; nothing is killed when the game resumes.
        if (sound->Settings().IsReturnInPause) sound->KillSound();
    }
}

}  // namespace core

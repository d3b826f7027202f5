#pragma once

#include "core/audio/Sound.h"
#include "core/lifecycle/AppListeners.h"

namespace engine {
class Library;
}
namespace data {
class IDatabase;
}

namespace core {

class IMainThreadDispatcher;
class SoundsConfig;

// Plays effects from a pool of `Sound` components that grows as needed, and follows the player's sound
// setting.
class AudioManager final : public IAudioManager, public IAppPauseListener, public engine::Owner {
public:
    AudioManager(engine::Library& library, engine::Container& container, SoundsConfig& soundsConfig,
                 IMainThreadDispatcher& mainThreadDispatcher, data::IDatabase& database);

    void PlaySound(SoundType type) override { PlaySound(PlaySoundSettings{.SoundType = type}); }
    void PlaySound(const PlaySoundSettings& settings) override;
    // Sets how loud everything is, from 0 to 1.
    void AudioListenerVolume(float volume);
    void OnAppPause(bool isPaused) override;

private:
    engine::Ref<engine::Node> _sounds;
    engine::ViewPool<Sound> _pool;
    SoundsConfig& _soundsConfig;
    IMainThreadDispatcher& _mainThreadDispatcher;
};

}  // namespace core

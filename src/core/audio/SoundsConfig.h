#pragma once

#include <deque>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/audio/SoundType.h"
#include "engine/audio/AudioClip.h"
#include "engine/base/Owner.h"

namespace core {

// One clip, which is read when it is first needed: the game's start waits for no clip.
class SoundData {
public:
    SoundData() = default;
    explicit SoundData(std::string name) : _name(std::move(name)) {}

    const std::string& Name() const { return _name; }
    std::shared_ptr<const engine::AudioClip> AudioClip() const { return engine::AudioClip::Find(_name); }

    friend bool FromText(std::string_view name, SoundData& sound) {
        sound._name = name;
        return engine::AudioClip::Exists(name);
    }

private:
    std::string _name;
};

// The interchangeable clips of one effect.
class SoundsGroup {
public:
    static void Fields(auto& f) {
        f("_audioMixerGroup", &SoundsGroup::_audioMixerGroup);
        f("_sounds", &SoundsGroup::_sounds);
        f("_doNotPutTheLast", &SoundsGroup::_doNotPutTheLast);
    }

    const std::string& AudioMixerGroup() const { return _audioMixerGroup; }
    // Returns a clip that was not among those played last, if there is one. A first play forgets that history
    // and takes the first clip. Returns null if there are no clips.
    std::shared_ptr<const engine::AudioClip> GetSoundData(bool isFirstPlay = false);
    // These clips are played instead of the configured ones, unless there are none.
    void SetSoundsLoad(std::vector<SoundData> sounds) { _soundsLoad = std::move(sounds); }
    // Looks among the configured clips and returns null if none has this name.
    const SoundData* FindSoundData(std::string_view name) const;

private:
    std::size_t GetIndex(std::size_t count);

    std::string _audioMixerGroup = "Effects";
    std::vector<SoundData> _sounds;
    int _doNotPutTheLast = 1;
    std::vector<SoundData> _soundsLoad;
    std::deque<std::size_t> _indexes;  // played last, oldest first
};

// What each effect sounds like: assets/settings/SoundsConfig.xml.
class SoundsConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("_soundsMap", &SoundsConfig::_soundsMap); }

    // Returns null if the effect has no group.
    SoundsGroup* GetSoundsGroup(SoundType type);

private:
    std::map<SoundType, SoundsGroup> _soundsMap;
};

}  // namespace core

/*
 * Chooses which clip of an effect plays next. `_indexes` remembers the latest choices so that
 * `GetIndex` can pass over them.
 */
#include "core/audio/SoundsConfig.h"

#include <algorithm>

#include "engine/base/Random.h"

namespace core {

std::shared_ptr<const engine::AudioClip> SoundsGroup::GetSoundData(bool isFirstPlay) {
    const std::vector<SoundData>& sounds = _soundsLoad.empty() ? _sounds : _soundsLoad;
    if (sounds.empty()) return nullptr;
    if (isFirstPlay) _indexes.clear();
    const std::size_t index = isFirstPlay ? 0 : GetIndex(sounds.size());
    // An index is kept once at most. With a single clip the same index returns each time and the
    // history does not grow.
    if (std::ranges::find(_indexes, index) == _indexes.end()) _indexes.push_back(index);
    return sounds[index].AudioClip();
}

const SoundData* SoundsGroup::FindSoundData(std::string_view name) const {
    const auto found = std::ranges::find(_sounds, name, &SoundData::Name);
    return found == _sounds.end() ? nullptr : &*found;
}

// With three clips and `_doNotPutTheLast` 1, a history of 2, 0 first drops the 2. If the random
// start is then 0, that is taken, so the search moves on and returns 1.
std::size_t SoundsGroup::GetIndex(std::size_t count) {
    // The limit is kept between 0 and the number of clips, so a negative setting means that no
    // clip is avoided.
    const std::size_t avoided = std::min(static_cast<std::size_t>(std::max(_doNotPutTheLast, 0)), count);
    if (_indexes.size() > avoided) _indexes.pop_front();
    const auto start = static_cast<std::size_t>(engine::Random::Shared().Range(0, static_cast<int>(count)));
    for (std::size_t step = 0; step < count; ++step) {
        const std::size_t index = (start + step) % count;
        if (std::ranges::find(_indexes, index) == _indexes.end()) return index;
    }
    return start;
}

SoundsGroup* SoundsConfig::GetSoundsGroup(SoundType type) {
    const auto found = _soundsMap.find(type);
    return found == _soundsMap.end() ? nullptr : &found->second;
}

}  // namespace core

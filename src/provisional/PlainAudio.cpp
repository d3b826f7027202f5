/*
 * Turns a sound type into a clip by its enum name and starts it on the mixer.
 */
#include "provisional/PlainAudio.h"

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioMixer.h"
#include "engine/base/EnumExtensions.h"

using namespace engine;

namespace provisional {

void PlainAudio::PlaySound(const core::PlaySoundSettings& settings) {
    if (settings.SoundType == core::SoundType::Ignore) return;
    const std::string name = EnumExtensions<core::SoundType>::ToString(settings.SoundType);
    std::shared_ptr<const AudioClip> clip = AudioClip::Find(name);
    // Some effects have numbered variants, so the first is tried next; if that is missing too,
    // nothing plays.
    if (!clip) clip = AudioClip::Find(name + "-1");
    if (clip) AudioMixer::Current().Start(clip, "Sound", 1, settings.Loop);
}

}  // namespace provisional

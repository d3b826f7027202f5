/*
 * Starts and stops one voice of the mixer and notes, at the start, the game time at which the clip
 * will be over.
 */
#include "engine/audio/AudioSource.h"

#include <limits>

#include "engine/async/FrameLoop.h"
#include "engine/audio/AudioClip.h"

namespace engine {

void AudioSource::SetVolume(float volume) {
    _volume = volume;
    if (_voice != 0) AudioMixer::Current().SetVolume(_voice, volume);
}

void AudioSource::Play() {
    Stop();
    if (!_clip) return;
    _voice = AudioMixer::Current().Start(_clip, _channel, _volume, _isLooping);
    // A loop gets an end that is never reached, so `IsPlaying` holds until `Stop`.
    _end = _isLooping ? std::numeric_limits<double>::infinity()
                      : FrameLoop::Current().Now(Clock::Game) + _clip->Length();
}

void AudioSource::Stop() {
    if (_voice != 0) AudioMixer::Current().Stop(_voice);
    _voice = 0;
}

bool AudioSource::IsPlaying() const {
    return _voice != 0 && FrameLoop::Current().Now(Clock::Game) < _end;
}

}  // namespace engine

/*
 * Adds up all playing sounds whenever the audio device asks for samples. The game starts, changes
 * and stops sounds by voice number, and `Mix` applies these changes at its next call; `_guard`
 * keeps the two sides apart. The loudness of a sound is its own volume times the master volume
 * times the decibels of its channel, which are stored under the channel's name plus "Volume".
 */
#include "engine/audio/AudioMixer.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/async/FrameLoop.h"
#include "engine/async/WorkerPool.h"
#include "engine/audio/AudioClip.h"

namespace engine {

namespace {

// At this many decibels or fewer a channel is fully silent, not just very quiet.
constexpr float Silence = -80;

AudioMixer* current = nullptr;

// Leaves quiet samples alone and bends loud ones, so that many sounds at once never crackle.
float Limit(float sample) {
    // Below the knee nothing changes; above it the curve goes on with the same slope and levels
    // off towards 1. A sample of 1.0 becomes 0.7 + 0.3 * tanh(1), about 0.93.
    constexpr float Knee = 0.7f;
    const float size = std::abs(sample);
    if (size <= Knee) return sample;
    return std::copysign(Knee + (1 - Knee) * std::tanh((size - Knee) / (1 - Knee)), sample);
}

}  // namespace

AudioMixer::AudioMixer(bool isHeard) : _isHeard(isHeard) {
    if (current) throw std::logic_error("there is a mixer already");
    current = this;
}

AudioMixer::~AudioMixer() {
    current = nullptr;
}

AudioMixer& AudioMixer::Current() {
    if (!current) throw std::logic_error("there is no mixer");
    return *current;
}

void AudioMixer::SetFloat(std::string_view parameter, float decibels) {
    if (!parameter.ends_with("Volume")) throw std::invalid_argument("a mixer has volumes only");
    const std::lock_guard lock(_guard);
    _decibels.insert_or_assign(std::string(parameter), decibels);
}

float AudioMixer::GetFloat(std::string_view parameter) const {
    const std::lock_guard lock(_guard);
    const auto found = _decibels.find(parameter);
    return found == _decibels.end() ? 0 : found->second;
}

void AudioMixer::SetMasterVolume(float volume) {
    const std::lock_guard lock(_guard);
    _masterVolume = volume;
}

void AudioMixer::SetPaused(bool isPaused) {
    const std::lock_guard lock(_guard);
    _isPaused = isPaused;
}

// Returns a number even when nothing will play. `SetVolume` and `Stop` do nothing for a voice that
// is not in the list, so callers need not check.
AudioMixer::Voice AudioMixer::Start(std::shared_ptr<const AudioClip> clip, std::string channel, float volume,
                                    bool isLooping) {
    const Voice voice = ++_lastVoice;
    const std::lock_guard lock(_guard);
    if (!_isHeard || !clip) return voice;
    // The sound joins the list at once, but `Add` leaves its position alone until it is decoded,
    // so it starts late rather than without its beginning.
    if (!clip->IsDecoded()) FrameLoop::Current().Workers().Run([clip] { clip->Decode(); });
    _playing.push_back({.voice = voice,
                        .clip = std::move(clip),
                        .channel = std::move(channel) + "Volume",
                        .volume = volume,
                        .isLooping = isLooping});
    return voice;
}

template <class Action>
void AudioMixer::Change(Voice voice, const Action& action) {
    const std::lock_guard lock(_guard);
    const auto found = std::ranges::find(_playing, voice, &Playing::voice);
    if (found != _playing.end()) action(*found);
}

void AudioMixer::SetVolume(Voice voice, float volume) {
    Change(voice, [&](Playing& playing) { playing.volume = volume; });
}

void AudioMixer::Stop(Voice voice) {
    // Only marks the sound: the next `Mix` fades it to 0 over one buffer and then removes it.
    // Removing it here would cut it off with a click.
    Change(voice, [](Playing& playing) { playing.isStopped = true; });
}

void AudioMixer::SetHeard(bool isHeard) {
    const std::lock_guard lock(_guard);
    _isHeard = isHeard;
    if (!isHeard) _playing.clear();
}

bool AudioMixer::IsSounding() const {
    const std::lock_guard lock(_guard);
    return !_isPaused && !_playing.empty();
}

float AudioMixer::GainOf(const Playing& playing) const {
    if (playing.isStopped) return 0;
    const auto found = _decibels.find(playing.channel);
    const float decibels = found == _decibels.end() ? 0 : found->second;
    if (decibels <= Silence) return 0;
    // Every 20 decibels are a factor of ten: -20 gives 0.1, and 0 leaves the volume as it is.
    return playing.volume * _masterVolume * std::pow(10.0f, decibels / 20);
}

void AudioMixer::Add(Playing& playing, float gain, std::span<float> samples) {
    if (!playing.clip->IsDecoded()) return;
    // A change of the volume is spread over all samples, or it would click.
    const float from = playing.gain < 0 ? gain : playing.gain;
    // The samples are left and right in turn, so 1024 values are 512 steps. A negative old gain
    // means there is nothing to fade from, and the sound starts at its full gain.
    const float step = (gain - from) / (static_cast<float>(samples.size()) / 2);
    float now = from;
    for (std::size_t i = 0; i + 1 < samples.size(); i += 2, now += step) {
        if (playing.isLooping && playing.at >= playing.clip->Count()) playing.at = 0;
        const AudioClip::Sample sample = playing.clip->At(playing.at++);
        samples[i] += sample.left * now;
        samples[i + 1] += sample.right * now;
    }
    playing.gain = gain;
}

void AudioMixer::Mix(std::span<float> samples) {
    std::ranges::fill(samples, 0.0f);
    const std::lock_guard lock(_guard);
    if (_isPaused || _playing.empty()) return;
    for (Playing& playing : _playing) Add(playing, GainOf(playing), samples);
    // Comes after the mixing, so that a stopped sound still gets its fade. A clip that is not
    // decoded counts 0 samples and would look ended, hence the check.
    std::erase_if(_playing, [](const Playing& playing) {
        const bool hasEnded = playing.clip->IsDecoded() && playing.at >= playing.clip->Count();
        return playing.isStopped || (hasEnded && !playing.isLooping);
    });
    for (float& sample : samples) sample = Limit(sample);
}

}  // namespace engine

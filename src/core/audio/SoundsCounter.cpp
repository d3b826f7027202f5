/*
 * Plays the ticks of a counter, limited both in how fast they follow each other and in how many
 * sound at once.
 */
#include "core/audio/SoundsCounter.h"

#include "core/audio/Sound.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Guarded.h"

namespace core {

using namespace engine;

namespace {

constexpr double DelayBetweenSounds = 0.075;
constexpr std::size_t MaxSound = 4;

}  // namespace

void SoundsCounter::Play() {
    const double now = FrameLoop::Current().Now(Clock::Game);
    // After a tick at 1.0 seconds, one at 1.05 is dropped and one at 1.08 plays.
    if (now < _lastSound + DelayBetweenSounds) return;
    _lastSound = now;
    // The view with the counter may be gone when its last sound ends.
    _audioManager.PlaySound(
        {.SoundType = SoundType::SfxClick,
         .GetSoundAfterInitAction = Guarded(this, [this](Sound& sound) { Add(sound); }),
         .ReturnInPoolAction = Guarded(this, [this](Sound& sound) { std::erase(_sounds, &sound); })});
}

void SoundsCounter::Add(Sound& sound) {
    _sounds.push_back(&sound);
    // `KillSound` calls the end callback, which erases the sound from `_sounds`, so a fifth sound
    // brings the list back to four.
    if (_sounds.size() > MaxSound) _sounds.front()->KillSound();
}

}  // namespace core

#include "core/audio/SoundsCounter.h"

#include "core/audio/Sound.h"
#include "engine/async/FrameLoop.h"

using namespace engine;

namespace core {

namespace {

constexpr double DelayBetweenSounds = 0.075;
constexpr std::size_t MaxSound = 4;

}  // namespace

void SoundsCounter::Play() {
    const double now = FrameLoop::Current().Now(Clock::Game);
    if (now < _lastSound + DelayBetweenSounds) return;
    _lastSound = now;
    // The view with the counter may be gone when its last sound ends.
    const Ref<SoundsCounter> self(this);
    _audioManager.PlaySound({.SoundType = SoundType::SfxClick,
                             .GetSoundAfterInitAction =
                                 [self](Sound& sound) {
                                     if (self) self->Add(sound);
                                 },
                             .ReturnInPoolAction =
                                 [self](Sound& sound) {
                                     if (self) std::erase(self->_sounds, &sound);
                                 }});
}

void SoundsCounter::Add(Sound& sound) {
    _sounds.push_back(&sound);
    if (_sounds.size() > MaxSound) _sounds.front()->KillSound();
}

}  // namespace core

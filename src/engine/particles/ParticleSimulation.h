#pragma once

#include <random>
#include <span>
#include <vector>

#include "engine/particles/Particle.h"

namespace engine {

// Emits, moves and removes particles. It draws nothing and needs no scene; the emitter's position, rotation
// and scale come with each call.
class ParticleSimulation {
public:
    explicit ParticleSimulation(const ParticleSettings& settings) : _settings(settings) {}

    // Starts the emission from the beginning, both the steady rate and the bursts.
    void Play(const Affine& emitter);
    // Stops emitting. Particles that exist fly on.
    void Stop() { _isPlaying = false; }
    void Clear() { _particles.clear(); }
    void Emit(int count, const Affine& emitter);
    void Step(float seconds, const Affine& emitter);

    bool IsPlaying() const { return _isPlaying; }
    // Returns true if no particle is alive and none will be emitted.
    bool IsStopped() const { return !_isPlaying && _particles.empty(); }

    std::span<const Particle> Particles() const { return _particles; }
    // Replaces all particles with these. Those without a lifetime are dropped.
    void Replace(std::span<const Particle> particles);

private:
    void GiveBirth(int count, const Affine& emitter, float seconds);
    Particle MakeParticle(const Affine& emitter);
    int BurstsUntil(float time) const;
    void Move(Particle& particle, float seconds) const;
    float Random(ParticleSettings::Range range);

    const ParticleSettings& _settings;  // may change while it runs
    std::vector<Particle> _particles;
    std::minstd_rand _random;
    float _time = 0;
    float _births = 0;  // the part of a particle that the rate has brought so far
    int _bursts = 0;
    bool _isPlaying = false;
};

}  // namespace engine

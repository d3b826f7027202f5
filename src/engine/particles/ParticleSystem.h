#pragma once

#include <memory>

#include "engine/particles/ParticleSimulation.h"
#include "engine/ui/Graphic.h"

namespace engine {

class Sprite;

// An effect of many small pictures, born at its node. Its settings may be changed at any time and count for
// the particles born from then on. Playing and stopping include the effects below its node.
class ParticleSystem final : public Graphic, public ParticleSettings {
public:
    static void Fields(auto& f) {
        Graphic::Fields(f);
        f("sprite", &ParticleSystem::_sprite);
        f("playsAtOnce", &ParticleSystem::_playsAtOnce);
        f("movesAlong", &ParticleSystem::_movesAlong);
        f("shape", &ParticleSystem::shape);
        f("radius", &ParticleSystem::radius);
        f("spread", &ParticleSystem::spread);
        f("lifetime", &ParticleSystem::lifetime);
        f("startSpeed", &ParticleSystem::startSpeed);
        f("startSize", &ParticleSystem::startSize);
        f("rotation", &ParticleSystem::rotation);
        f("spin", &ParticleSystem::spin);
        f("tumble", &ParticleSystem::tumble);
        f("emissionRate", &ParticleSystem::emissionRate);
        f("burst", &ParticleSystem::burst);
        f("maxParticles", &ParticleSystem::maxParticles);
        f("prewarm", &ParticleSystem::prewarm);
        f("gravity", &ParticleSystem::gravity);
        f("drag", &ParticleSystem::drag);
        f("endSize", &ParticleSystem::endSize);
        f("fadeIn", &ParticleSystem::fadeIn);
        f("fadeOut", &ParticleSystem::fadeOut);
        f("colors", &ParticleSystem::colors);
    }
    ParticleSystem() { SetTarget(false); }

    void Play();
    // Stops emitting. Particles that exist fly on.
    void Stop();
    void StopAndClear();
    // Returns true if no particle is alive and none will be emitted.
    bool IsStopped() const;

    // Emits this many particles at once, whether or not the effect plays. Effects below it emit nothing.
    void Emit(int count);
    // The particles are in world space, unless they move along with the node. Setting them replaces all.
    std::span<const Particle> Particles() const { return _simulation.Particles(); }
    void SetParticles(std::span<const Particle> particles);

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    void LateUpdate() override;
    void BuildMesh(Mesh& mesh) override;
    void AddParticle(Mesh& mesh, const Particle& particle, Vector2 halfSize) const;
    // Returns the emitter's transform in the space in which the particles fly.
    Affine Emitter() const;

    std::shared_ptr<const Sprite> _sprite;
    bool _playsAtOnce = false;
    bool _movesAlong = false;
    ParticleSimulation _simulation{*this};
};

}  // namespace engine

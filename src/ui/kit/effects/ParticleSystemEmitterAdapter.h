#pragma once

#include <array>

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

namespace engine {
class ParticleSystem;
}

namespace ui {

// Gives an effect as many particles as an area needs to look equally full on every screen.
class ParticleSystemEmitterAdapter final : public engine::Component {
public:
    static constexpr int LargestBurst = 32767;

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_emitBursts", &ParticleSystemEmitterAdapter::_emitBursts);
        f("_particleSystem", &ParticleSystemEmitterAdapter::_particleSystem);
        f("_particleDensity", &ParticleSystemEmitterAdapter::_particleDensity);
    }

    // Takes the `WorldCorners()` of the area.
    float CalculateParticleCount(const std::array<engine::Vector2, 4>& corners) const;
    // Emits this many particles in one burst or, without `_emitBursts`, in each second.
    void Adapt(float count);

private:
    bool _emitBursts = true;
    engine::Ref<engine::ParticleSystem> _particleSystem;
    float _particleDensity = 0;  // particles on a square of their mean size
};

}  // namespace ui

/*
 * Works out from an area and the mean particle size how many particles fill it, and sets the
 * effect's burst or its rate to a count.
 */
#include "ui/kit/effects/ParticleSystemEmitterAdapter.h"

#include "engine/base/Numbers.h"
#include "engine/particles/ParticleSystem.h"

namespace ui {

float ParticleSystemEmitterAdapter::CalculateParticleCount(
    const std::array<engine::Vector2, 4>& corners) const {
    const engine::Vector2 area = corners[2] - corners[0];
    const float size = (_particleSystem->startSize.min + _particleSystem->startSize.max) / 2;
    // Sizes 1 to 3 average 2, so a 10 by 8 area at density 0.5 gives 80 / 4 * 0.5 = 10.
    return size * size == 0 ? 0 : area.x * area.y / (size * size) * _particleDensity;
}

void ParticleSystemEmitterAdapter::Adapt(float count) {
    _particleSystem->emissionRate = _emitBursts ? 0 : count;
    if (!_emitBursts) return;
    const int particles = std::min(engine::ToInt(engine::Truncate(count)), LargestBurst);
    _particleSystem->burst = {.time = 0.02F, .count = particles, .cycles = -1, .interval = 0.01F};
}

}  // namespace ui

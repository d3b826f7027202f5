#include "ui/kit/effects/ConfettiParticle.h"

#include "engine/particles/ParticleSystem.h"
#include "engine/scene/Node.h"
#include "ui/kit/effects/ParticleSystemEmitterAdapter.h"

namespace ui {

void ConfettiParticle::Reset() {
    _particleSystem->Stop();
    // The radius and the size of the particles count in the units of their own node.
    auto corners = _content->WorldCorners();
    for (engine::Vector2& corner : corners) corner = _particleSystem->GetNode().ToLocal(corner);
    _particleSystem->radius = (corners[3] - corners[0]).Length() / 2;
    _emitterAdapter->Adapt(_emitterAdapter->CalculateParticleCount(corners));
    _particleSystem->Play();
}

}  // namespace ui

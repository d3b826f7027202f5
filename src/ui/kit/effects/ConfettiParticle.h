#pragma once

#include "engine/scene/Component.h"

namespace engine {
class ParticleSystem;
}

namespace ui {

class ParticleSystemEmitterAdapter;

// Throws confetti across the width of a rectangle, as much as its area needs. It begins when it is switched
// on, and again when its size changes.
class ConfettiParticle final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_content", &ConfettiParticle::_content);
        f("_particleSystem", &ConfettiParticle::_particleSystem);
        f("_emitterAdapter", &ConfettiParticle::_emitterAdapter);
    }

private:
    void WhenEnabled() override { Reset(); }
    void WhenResized() override { Reset(); }
    void Reset();

    engine::Ref<engine::Node> _content;
    engine::Ref<engine::ParticleSystem> _particleSystem;
    engine::Ref<ParticleSystemEmitterAdapter> _emitterAdapter;
};

}  // namespace ui

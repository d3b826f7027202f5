/*
 * Declares a component that answers clicks with a particle effect and redraws a line in each
 * update. Both targets are set through Fields and used without a check, so they must be assigned.
 */
#pragma once

#include <vector>

#include "engine/particles/LineRenderer.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"

namespace ui {

// Plays an effect wherever it is touched, and lets a line swing.
class GalleryEffects final : public engine::Component, public engine::IPointerClickHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_touched", &GalleryEffects::_touched);
        f("_line", &GalleryEffects::_line);
    }

    void OnPointerClick(const engine::PointerData& pointer) override;

private:
    void Update() override;

    engine::Ref<engine::ParticleSystem> _touched;
    engine::Ref<engine::LineRenderer> _line;
    // Refilled in each update; being a member, it keeps its memory between frames.
    std::vector<engine::Vector3> _points;
};

}  // namespace ui

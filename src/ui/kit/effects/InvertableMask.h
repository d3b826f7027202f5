#pragma once

#include "engine/ui/Mask.h"

namespace ui {

// A mask that can be turned inside out: then its first image below is drawn only where the mask is not, as a
// background with a hole, and touches go through the hole.
class InvertableMask final : public engine::Mask {
public:
    static void Fields(auto& f) {
        Mask::Fields(f);
        f("_inverted", &InvertableMask::_inverted);
    }

    void SetInverted(bool inverted);

    std::shared_ptr<const engine::Material> ModifyMaterial(
        std::shared_ptr<const engine::Material> material) override;
    bool IsHitValid(engine::Vector2 worldPoint) const override;

private:
    void WhenChildrenChanged() override { MarkMaterial(); }
    void MarkMaterial();
    void FixChildImage() const;

    bool _inverted = false;
};

// Draws an image where the innermost mask above has not set its stencil bit, but all others have. Inverted
// masks add this component.
class InvertedMaskFixer final : public engine::Component, public engine::IMaterialModifier {
public:
    std::shared_ptr<const engine::Material> ModifyMaterial(
        std::shared_ptr<const engine::Material> material) override;

private:
    void WhenEnabled() override;
    void WhenDisabled() override { WhenEnabled(); }
};

}  // namespace ui

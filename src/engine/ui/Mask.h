#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/PointerHandlers.h"

namespace engine {

struct Stencil;

// Draws all below its node only where the graphic of the node is, whatever its shape. Masks work inside each
// other, eight deep. For plain or rounded rectangles `RectMask` is cheaper and has smooth edges.
class Mask : public Component, public IMaterialModifier, public IHitFilter {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("showsGraphic", &Mask::_showsGraphic);
    }

    static constexpr int MostMasks = 8;

    void SetShowsGraphic(bool showsGraphic);

    std::shared_ptr<const Material> ModifyMaterial(std::shared_ptr<const Material> material) override;
    bool IsHitValid(Vector2 worldPoint) const override;

protected:
    // Returns the graphic that gives the mask its shape, or null if the node has none.
    Graphic* GetGraphic() const;
    // Returns a copy of the material with these stencil settings.
    static std::shared_ptr<const Material> WithStencil(const std::shared_ptr<const Material>& material,
                                                       const Stencil& stencil, bool writesColor);

    void WhenEnabled() override;
    void WhenDisabled() override;

private:
    void JoinDrawing(DrawScope& scope) override;

    bool _showsGraphic = true;
};

}  // namespace engine

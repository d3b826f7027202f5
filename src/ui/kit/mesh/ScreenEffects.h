#pragma once

#include "ui/kit/mesh/MeshEffect.h"
#include "ui/themes/UIGradient.h"

// Effects that bring facts about the place of a graphic into its vertices.
namespace ui {

// Writes the size of the rectangle into the unused half of the texture coordinates.
class RectSizeAsUV final : public MeshEffect {
public:
    void ModifyMesh(engine::Mesh& mesh) override;
};

// Lays the texture over the whole screen, of which the graphic shows its part.
class ScreenCoordsAsUV final : public MeshEffect {
public:
    void ModifyMesh(engine::Mesh& mesh) override;
};

// A gradient over the whole screen.
class ScreenSpaceGradient final : public UIGradient {
public:
    void ModifyMesh(engine::Mesh& mesh) override;
};

// A gradient over another rectangle, by default the parent's, so that neighbours show parts of the same one.
class PercentageGradient final : public UIGradient {
public:
    static void Fields(auto& f) {
        UIGradient::Fields(f);
        f("_parent", &PercentageGradient::_parent);
    }

private:
    engine::Rect GradientRect() const override;
    engine::Ref<engine::Node> _parent;
};

}  // namespace ui

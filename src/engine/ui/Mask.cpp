/*
 * Limits drawing below a node to the shape of its graphic through the stencil buffer.
 * ModifyMaterial makes two copies of the graphic's material: the returned one sets the bit of this
 * mask, and the pop material removes it again. The mask depth of the graphic picks the bit, so
 * inner masks build on the outer ones. Turning the mask on or off, or showing its graphic, marks
 * the material as changed.
 */
#include "engine/ui/Mask.h"

#include "engine/base/Log.h"
#include "engine/render/Material.h"
#include "engine/scene/Node.h"
#include "engine/ui/DrawOrder.h"

namespace engine {

void Mask::SetShowsGraphic(bool showsGraphic) {
    _showsGraphic = showsGraphic;
    if (Graphic* graphic = GetGraphic()) graphic->MarkMaterial();
}

Graphic* Mask::GetGraphic() const {
    return GetNode().Find<Graphic>();
}

std::shared_ptr<const Material> Mask::WithStencil(const std::shared_ptr<const Material>& material,
                                                  const Stencil& stencil, bool writesColor) {
    // The given material is shared and constant, so the stencil goes into a copy; null starts from
    // a default material.
    Material copy = material ? *material : Material();
    copy.stencil = stencil;
    copy.writesColor = writesColor;
    return std::make_shared<const Material>(std::move(copy));
}

// Each level of masks has a bit of its own. Children of a mask are drawn where all bits up to its own are
// set.
std::shared_ptr<const Material> Mask::ModifyMaterial(std::shared_ptr<const Material> material) {
    Graphic* graphic = GetGraphic();
    if (!graphic) return material;
    const int depth = graphic->MaskDepth();
    if (depth >= MostMasks) {
        LogWarning("Attempting to use a stencil mask with depth > 8: " + GetNode().Name());
        // A pop material from a time at a lower depth must not remain when this mask sets no bit.
        graphic->SetPopMaterial(nullptr);
        return material;
    }
    // At depth 2 the bit is 4, below is 3 and all is 7.
    const auto bit = static_cast<std::uint8_t>(1 << depth);
    const auto below = static_cast<std::uint8_t>(bit - 1);
    const auto all = static_cast<std::uint8_t>(bit | below);
    // The outermost mask has no outer bits to check or to preserve, so its pop can simply write
    // zero.
    if (depth == 0) {
        const Stencil pop{.reference = 1, .operation = StencilOperation::Zero};
        graphic->SetPopMaterial(WithStencil(material, pop, false));
        return WithStencil(material, {.reference = 1, .operation = StencilOperation::Replace}, _showsGraphic);
    }
    Stencil stencil{.reference = below,
                    .operation = StencilOperation::Replace,
                    .compare = StencilCompare::Equal,
                    .readMask = below,
                    .writeMask = all};
    // The reference is both compared and written. At depth 2 the pop material writes 3, which
    // clears bit 4 and keeps the outer bits; the mask itself writes 7. The comparison reads only
    // the outer bits, so it works the same for both.
    graphic->SetPopMaterial(WithStencil(material, stencil, false));
    stencil.reference = all;
    return WithStencil(material, stencil, _showsGraphic);
}

bool Mask::IsHitValid(Vector2 worldPoint) const {
    // The rectangle of the node decides here, not the shape of the graphic.
    return GetNode().LocalRect().Contains(GetNode().ToLocal(worldPoint));
}

void Mask::WhenEnabled() {
    if (Graphic* graphic = GetGraphic()) graphic->MarkMaterial();
}

void Mask::WhenDisabled() {
    Graphic* graphic = GetGraphic();
    if (!graphic) return;
    graphic->SetPopMaterial(nullptr);
    graphic->MarkMaterial();
}

void Mask::JoinDrawing(DrawScope& scope) {
    // This is the same limit as in ModifyMaterial, so a mask that sets no bit does not count as
    // one for its children.
    scope.masks = scope.maskDepth < MostMasks;
}

}  // namespace engine

#include "ui/kit/effects/InvertableMask.h"

#include "engine/render/Material.h"
#include "engine/scene/Node.h"
#include "engine/ui/Image.h"

namespace ui {
namespace {

using namespace engine;

// Returns the first image among the children that are not masks themselves.
Image* FindChildImage(const Node& mask) {
    for (int i = 0; i < mask.ChildCount(); ++i) {
        if (mask.Child(i).Find<Mask>()) continue;
        if (auto* image = mask.Child(i).FindDown<Image>(Node::Among::Active)) return image;
    }
    return nullptr;
}

}  // namespace

void InvertableMask::SetInverted(bool inverted) {
    _inverted = inverted;
    MarkMaterial();
}

void InvertableMask::MarkMaterial() {
    if (Graphic* graphic = GetGraphic()) graphic->MarkMaterial();
}

// An inverted mask writes its shape into the stencil like any other. The image below it tests for the area
// outside.
std::shared_ptr<const Material> InvertableMask::ModifyMaterial(std::shared_ptr<const Material> material) {
    FixChildImage();
    return Mask::ModifyMaterial(std::move(material));
}

void InvertableMask::FixChildImage() const {
    const Image* image = FindChildImage(GetNode());
    if (!image) return;
    auto* fixer = image->GetNode().Find<InvertedMaskFixer>();
    if (_inverted && !fixer) image->GetNode().Add<InvertedMaskFixer>();
    if (!_inverted && fixer) fixer->Destroy();
}

bool InvertableMask::IsHitValid(Vector2 worldPoint) const {
    return !IsActive() || Mask::IsHitValid(worldPoint) != _inverted;
}

std::shared_ptr<const Material> InvertedMaskFixer::ModifyMaterial(std::shared_ptr<const Material> material) {
    if (!material) return material;
    Material outside = *material;
    outside.stencil.reference = outside.stencil.readMask >> 1;
    return std::make_shared<const Material>(std::move(outside));
}

void InvertedMaskFixer::WhenEnabled() {
    if (auto* graphic = GetNode().Find<Graphic>()) graphic->MarkMaterial();
}

}  // namespace ui

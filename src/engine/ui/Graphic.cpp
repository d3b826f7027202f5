/*
 * Keeps a graphic's mesh and material ready for drawing. Setters raise a mark and count up
 * changes.looks, which makes the last picture stale; GetMesh and UpdateMaterial act on the marks
 * later, so several changes in a row cost one rebuild. The tint goes straight into the renderer
 * instead, so a fade leaves the mesh alone.
 */
#include "engine/ui/Graphic.h"

#include "engine/async/Waits.h"
#include "engine/render/Material.h"
#include "engine/scene/Changes.h"
#include "engine/scene/Node.h"
#include "engine/ui/DrawOrder.h"

namespace engine {

void Graphic::SetColor(const Color& color) {
    if (color == _color) return;
    _color = color;
    MarkMesh();
}

void Graphic::FadeTint(const Color& tint, double seconds) {
    // Counting up first ends a running fade, even when the new tint is set at once or already
    // matches.
    ++_fades;
    if (seconds > 0) {
        Start(Fade(tint, seconds));
        return;
    }
    if (tint == _renderer.color) return;
    _renderer.color = tint;
    ++changes.looks;
}

Task<void> Graphic::Fade(Color to, double seconds) {
    const int number = _fades;
    const Color from = _renderer.color;
    const FrameLoop& loop = FrameLoop::Current();
    const double start = loop.Now(Clock::Game);
    for (float share = 0; share < 1;) {
        co_await NextFrame();
        // Another FadeTint may have come during the wait; writing now would overwrite its tint.
        if (number != _fades) co_return;
        share = static_cast<float>(std::min((loop.Now(Clock::Game) - start) / seconds, 1.0));
        _renderer.color = Lerp(from, to, share);
        ++changes.looks;
    }
}

void Graphic::SetTarget(bool isTarget) {
    _isTarget = isTarget;
}

void Graphic::SetMaterial(std::shared_ptr<const Material> material) {
    _material = std::move(material);
    MarkMaterial();
}

void Graphic::SetPopMaterial(std::shared_ptr<const Material> material) {
    _renderer.popMaterial = std::move(material);
    ++changes.looks;
}

void Graphic::MarkMesh() {
    _isMeshMarked = true;
    ++changes.looks;
}

void Graphic::MarkMaterial() {
    _isMaterialMarked = true;
    ++changes.looks;
}

const Mesh& Graphic::GetMesh() {
    const Rect rect = GetNode().LocalRect();
    if (_isMeshMarked || rect != _builtFor) {
        // Cleared before building, so that a mark set by BuildMesh or an effect lasts until the
        // next call.
        _isMeshMarked = false;
        _builtFor = rect;
        _renderer.mesh.Clear();
        BuildMesh(_renderer.mesh);
        for (Component* component : GetNode().Components()) {
            auto* effect = dynamic_cast<IMeshEffect*>(component);
            if (effect && !component->HasEnded()) effect->ModifyMesh(_renderer.mesh);
        }
    }
    return _renderer.mesh;
}

void Graphic::JoinDrawing(DrawScope& scope) {
    scope.graphic = this;
}

// Marks the material on a real change of depth, so calling it again with the same depth costs
// nothing.
void Graphic::FollowMasks(int depth) {
    if (!_isMaskable) depth = 0;
    if (depth == _maskDepth) return;
    _maskDepth = depth;
    MarkMaterial();
}

void Graphic::UpdateMaterial() {
    if (!_isMaterialMarked) return;
    _isMaterialMarked = false;
    std::shared_ptr<const Material> material = _material ? _material : DefaultMaterial();
    if (_maskDepth > 0) {
        // The graphic is drawn only where all masks above have set their stencil bits.
        Material masked = material ? *material : Material();
        // One bit for each mask above: depth 3 gives 8 - 1 = 7, binary 111. The write mask of 0
        // leaves the stencil as the masks set it.
        const auto bits = static_cast<std::uint8_t>((1 << _maskDepth) - 1);
        masked.stencil = {
            .reference = bits, .compare = StencilCompare::Equal, .readMask = bits, .writeMask = 0};
        material = std::make_shared<const Material>(std::move(masked));
    }
    // Modifiers run after the stencil is set, so they receive the masked material, each the result
    // of the one before.
    for (Component* component : GetNode().Components()) {
        auto* modifier = dynamic_cast<IMaterialModifier*>(component);
        if (modifier && component->IsActive()) material = modifier->ModifyMaterial(std::move(material));
    }
    _renderer.material = std::move(material);
    _renderer.isClipped = _isMaskable;
}

}  // namespace engine

#pragma once

#include <memory>

#include "engine/render/CanvasRenderer.h"
#include "engine/scene/Component.h"

namespace engine {

// Edits the mesh of the graphic on its own node whenever that is made anew, in the order of the components.
// Disabled ones are asked too and decide by themselves.
class IMeshEffect {
public:
    virtual ~IMeshEffect() = default;
    virtual void ModifyMesh(Mesh& mesh) = 0;
};

// Changes the material of the graphic on its own node, in the order of the components, while it is active.
class IMaterialModifier {
public:
    virtual ~IMaterialModifier() = default;
    virtual std::shared_ptr<const Material> ModifyMaterial(std::shared_ptr<const Material> material) = 0;
};

// What is drawn on a node: triangles in the space of its rectangle. Nothing is drawn outside a canvas.
class Graphic : public Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("color", &Graphic::_color);
        f("isTarget", &Graphic::_isTarget);
        f("isMaskable", &Graphic::_isMaskable);
    }

    // The graphic's own colour, which is stored in the vertices.
    const Color& GetColor() const { return _color; }
    void SetColor(const Color& color);
    void SetAlpha(float alpha) { SetColor(_color.WithAlpha(alpha)); }

    // The tint is multiplied on top of the graphic's own colour; white leaves it as it is. The fade runs in
    // unscaled time, a new one replaces it, and it is no tween.
    const Color& Tint() const { return _renderer.color; }
    void FadeTint(const Color& tint, double seconds);

    // Returns whether pointers hit it, also when it is transparent.
    bool IsTarget() const { return _isTarget; }
    void SetTarget(bool isTarget);

    // Without a material the graphic is drawn plainly.
    const std::shared_ptr<const Material>& GetMaterial() const { return _material; }
    void SetMaterial(std::shared_ptr<const Material> material);
    void SetPopMaterial(std::shared_ptr<const Material> material);
    // Returns how many masks lie above the graphic, or 0 if it opts out of them.
    int MaskDepth() const { return _maskDepth; }
    bool IsMaskable() const { return _isMaskable; }

    // Has the mesh or the material made anew before the next picture.
    void MarkMesh();
    void MarkMaterial();
    // Makes the mesh now, if it is not up to date.
    const Mesh& GetMesh();

    const CanvasRenderer& Renderer() const { return _renderer; }

protected:
    virtual void BuildMesh(Mesh& mesh) = 0;
    // Returns the material to use when none was set. Null means plain drawing.
    virtual std::shared_ptr<const Material> DefaultMaterial() { return nullptr; }
    // Device pixels for one unit, for meshes that depend on it, such as text.
    float PixelsPerUnit() const { return _renderer.PixelsPerUnit(); }

    void WhenEnabled() override { MarkMaterial(); }

private:
    friend class DrawOrder;

    void JoinDrawing(DrawScope& scope) override;
    void FollowMasks(int depth);
    void UpdateMaterial();
    Task<void> Fade(Color to, double seconds);

    Color _color;
    bool _isTarget = true;
    bool _isMaskable = true;
    bool _isMeshMarked = true;
    bool _isMaterialMarked = true;
    Rect _builtFor;  // the node's rectangle for which the mesh was made
    int _maskDepth = 0;
    int _fades = 0;
    std::shared_ptr<const Material> _material;
    CanvasRenderer _renderer;
};

}  // namespace engine

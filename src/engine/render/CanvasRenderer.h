#pragma once

#include <memory>

#include "engine/base/Color.h"
#include "engine/render/Mesh.h"

namespace engine {

struct Material;

// What a graphic shows, kept from frame to frame. The graphic fills it; the draw list reads it.
class CanvasRenderer {
public:
    Mesh mesh;
    std::shared_ptr<const Material> material;
    // Masks draw their mesh once more with this material after their children, to undo what they wrote into
    // the stencil.
    std::shared_ptr<const Material> popMaterial;
    // The render tint: multiplied on top of the colours of the mesh.
    Color color;
    // This is false when rectangle clipping does not apply to this graphic.
    bool isClipped = true;

    // Says where the mesh is in this frame; call it each frame before drawing, `canvasScale` being the pixels
    // for one unit of the canvas. Returns true when the mesh must be made anew because text and pictures need
    // other pixels than `PixelsPerUnit` said before.
    bool Place(const Affine& toPixels, float canvasScale);
    // Returns how many pixels one unit of the graphic covers, which texts and drawings are rasterised for.
    float PixelsPerUnit() const { return _pixelsPerUnit; }

private:
    friend class DrawList;

    Affine _toPixels;
    float _pixelsPerUnit = 0;
    std::uint32_t _atlasEdition = 0;
    bool _isMoving = false;
};

}  // namespace engine

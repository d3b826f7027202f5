#include "engine/render/CanvasRenderer.h"

#include "engine/render/Atlas.h"

namespace engine {

bool CanvasRenderer::Place(const Affine& toPixels, float canvasScale) {
    const bool isNew = _pixelsPerUnit == 0;
    const bool rests = toPixels == _toPixels;
    _toPixels = toPixels;
    _isMoving = !rests && !isNew;

    // While the graphic moves, its pixels are only scaled. Otherwise every step of a growing dialog would
    // rasterise its texts anew.
    const float shown = toPixels.up.Length();
    const float wanted = rests && shown > 0 ? shown : std::max(_pixelsPerUnit, canvasScale);
    const std::uint32_t edition = Atlas::Shared().Edition();
    const bool isSame = std::abs(wanted - _pixelsPerUnit) < 1e-4f * wanted;
    if (isSame && edition == _atlasEdition) return false;
    _pixelsPerUnit = wanted;
    _atlasEdition = edition;
    return true;
}

}  // namespace engine

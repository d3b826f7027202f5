#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/render/Material.h"

namespace engine {

class CanvasRenderer;
struct Mesh;

// Cuts what is drawn to a rectangle of pixels, which may have round corners.
struct Clip {
    Rect pixels;
    float radius = 0;

    bool operator==(const Clip&) const = default;
    // Returns this clip combined with one that lies around it.
    Clip Within(const Clip& outer) const;
};

// All that one frame shows, back to front, in as few draw calls as the order allows. It is built anew in
// every frame, which takes a few microseconds; whoever draws it compares it with the last one.
class DrawList {
public:
    // Empties the list and keeps its memory. Pixels are counted from the lower left corner.
    void Begin(Vector2 pixelSize, const Color& background);

    // The clip applies to everything added until the next call.
    void SetClip(const Clip& clip) { _clip = clip; }
    const Clip& CurrentClip() const { return _clip; }
    Clip WholeFrame() const { return {{0, 0, _pixelSize.x, _pixelSize.y}}; }

    // What is added between the two becomes one picture first, which is then drawn with this alpha. So
    // nothing shines through its parts.
    void BeginLayer() { _place = Place::Layer; }
    void EndLayer(float alpha);

    // Adds a graphic at the place it was given in this frame. `alpha` is that of its groups.
    void Add(const CanvasRenderer& renderer, float alpha);
    // Adds a mask's graphic once more after its children, if it has a pop material.
    void AddPop(const CanvasRenderer& renderer);

    // A vertex as the shader reads it.
    struct Point {
        Vector2 pixel;
        Vector2 texel;     // 0 to 1 over the texture
        Vector2 offset;    // from the centre of the shape, in pixels
        Vector2 halfSize;  // of the shape; 0 when there is none
        float radius;
        float line;
        float hasTexture;
        Color32 color;
    };
    enum class Place : std::uint8_t { Frame, Layer };
    // Triangles that are drawn in one call.
    struct Batch {
        std::shared_ptr<Texture> texture;
        Material material;
        Clip clip;
        Place place = Place::Frame;
        bool showsLayer = false;  // the picture of the layer before it takes the place of a texture
        int textureEdition = 0;
        std::uint32_t end = 0;  // in `Indices`
    };

    const std::vector<Point>& Points() const { return _points; }
    const std::vector<std::uint32_t>& Indices() const { return _indices; }
    const std::vector<Batch>& Batches() const { return _batches; }
    Vector2 PixelSize() const { return _pixelSize; }
    const Color& Background() const { return _background; }

private:
    void Add(const CanvasRenderer& renderer, const Material& material, float alpha);
    Batch& BatchFor(const std::shared_ptr<Texture>& texture, const Material& material, const Clip& clip);

    std::vector<Point> _points;
    std::vector<std::uint32_t> _indices;
    std::vector<Batch> _batches;
    Clip _clip;
    Place _place = Place::Frame;
    Vector2 _pixelSize;
    Color _background;
};

}  // namespace engine

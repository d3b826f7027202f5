#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/base/Geometry.h"
#include "engine/render/Mesh.h"

namespace engine {

class Texture;

// A picture for images. One sprite pixel is one unit of the canvas, however finely it is drawn.
class Sprite {
public:
    // Makes a sprite of a whole texture.
    static std::shared_ptr<const Sprite> Of(std::shared_ptr<Texture> texture);
    virtual ~Sprite() = default;

    // The margins that keep their size when an image stretches the rest of the sprite.
    struct Borders {
        float left = 0;
        float bottom = 0;
        float right = 0;
        float top = 0;

        bool operator==(const Borders&) const = default;
    };

    std::string name;
    Vector2 size;
    Borders borders;
    // A rounded rectangle, drawn by formula: the radius of its corners and, for a ring, the width of its
    // line.
    bool isShape = false;
    float radius = 0;
    float line = 0;

    // Returns what to fill a mesh with so that the whole sprite covers this many pixels.
    virtual Fill FillFor(int width, int height) const = 0;
    // Returns the texture given to `Of`, or null for the game's own sprites.
    virtual std::shared_ptr<Texture> SourceTexture() const { return {}; }
};

// Reads the name of one of the game's own sprites; an empty one means none.
bool FromText(std::string_view name, std::shared_ptr<const Sprite>& sprite);

// The game's own sprites by name. "icon-clock" is the drawing `assets/sprites/icon-clock.svg`; "round-24" is
// a rectangle with corners of radius 24, "ring-24-3" a line of width 3 around it, "pill" one with round ends.
class Sprites {
public:
    static Sprites& Shared();

    // Returns null if there is no such sprite.
    std::shared_ptr<const Sprite> Find(std::string_view name);

private:
    Sprites();

    std::map<std::string, Sprite::Borders, std::less<>> _borders;
    std::map<std::string, std::shared_ptr<const Sprite>, std::less<>> _sprites;
};

}  // namespace engine

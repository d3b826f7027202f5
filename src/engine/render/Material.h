#pragma once

#include <cstdint>
#include <memory>
#include <optional>

#include "engine/base/Color.h"

namespace engine {

class Texture;

enum class StencilCompare : std::uint8_t {
    Never,
    Less,
    Equal,
    LessEqual,
    Greater,
    NotEqual,
    GreaterEqual,
    Always
};
enum class StencilOperation : std::uint8_t { Keep, Zero, Replace };

// Where a mask allows drawing, and what it leaves for its children.
struct Stencil {
    std::uint8_t reference = 0;
    StencilOperation operation = StencilOperation::Keep;
    StencilCompare compare = StencilCompare::Always;
    std::uint8_t readMask = 255;
    std::uint8_t writeMask = 255;

    bool operator==(const Stencil&) const = default;
};

// How a graphic is drawn beyond its picture and colours. Copy one to change it for a single graphic.
struct Material {
    static void Fields(auto& f) { f("themeColor", &Material::themeColor); }

    Stencil stencil;
    bool writesColor = true;
    // Draws the picture in shades of this colour.
    std::optional<Color> themeColor;
    // Gives dark parts of the picture the left colours of this one and light parts the right ones.
    std::shared_ptr<Texture> gradientMap;

    bool operator==(const Material&) const = default;
};

}  // namespace engine

/*
 * Finds sprites by name and wraps textures as sprites. A name is first tried as a shape with its
 * measures in the name, then as an SVG file, whose borders come from an XML table read once.
 * Sprites keeps each result, so equal names share one sprite. What a mesh is filled with is
 * decided later, in FillFor, when the size in pixels is known.
 */
#include "engine/render/Sprite.h"

#include <charconv>
#include <optional>
#include <pugixml.hpp>
#include <stdexcept>
#include <vector>

#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/render/Atlas.h"
#include "engine/render/SvgSprite.h"
#include "engine/render/Texture.h"

namespace engine {
namespace {

const std::string Folder = "assets/sprites/";
constexpr const char* BordersFile = "assets/sprite-borders.xml";
// Stands for fully round ends. A shape with this radius or more gets no borders, and its size
// stays 0 x 0.
constexpr float PillRadius = 10000;

class TextureSprite final : public Sprite {
public:
    explicit TextureSprite(std::shared_ptr<Texture> texture) : _texture(std::move(texture)) {
        name = _texture->name;
        size = {static_cast<float>(_texture->Width()), static_cast<float>(_texture->Height())};
    }

    Fill FillFor(int width, int height) const override {
        // The texture may hold only a preview, so it is told the size before each use; the sharper
        // pixels can arrive after this call returns.
        _texture->SharpenFor(width, height);
        return {.texture = _texture};
    }
    std::shared_ptr<Texture> SourceTexture() const override { return _texture; }

private:
    std::shared_ptr<Texture> _texture;
};

class ShapeSprite final : public Sprite {
public:
    ShapeSprite(std::string_view ofName, float itsRadius, float itsLine) {
        name = ofName;
        isShape = true;
        radius = itsRadius;
        line = itsLine;
        // The corners must not stretch, so they are the borders, and the size is the least that
        // holds them: "round-24" and "ring-24-3" both get borders of 24 and a size of 48 x 48.
        if (radius < PillRadius) borders = {radius, radius, radius, radius};
        size = {borders.left * 2, borders.left * 2};
    }

    Fill FillFor(int, int) const override { return {.size = size, .radius = radius, .line = line}; }
};

// Returns the numbers in a sprite's name, such as 24 and 3 for "ring-24-3".
std::optional<std::vector<float>> NumbersAfter(std::string_view prefix, std::string_view name) {
    // Each number needs a dash before it. In "ring-24-3" the first round reads 24 and stops at the
    // next dash, the second reads 3 and reaches the end. "round24" and "round-x" give nothing, but
    // a bare "round" gives an empty list, so callers must check the count.
    if (!name.starts_with(prefix)) return {};
    std::vector<float> numbers;
    const char* const end = name.data() + name.size();
    for (const char* at = name.data() + prefix.size(); at < end;) {
        if (*at != '-') return {};
        const auto [next, error] = std::from_chars(at + 1, end, numbers.emplace_back());
        if (error != std::errc()) return {};
        at = next;
    }
    return numbers;
}

std::shared_ptr<const Sprite> FindShape(std::string_view name) {
    if (name == "pill") return std::make_shared<ShapeSprite>(name, PillRadius, 0.0f);
    if (const auto numbers = NumbersAfter("round", name); numbers && numbers->size() == 1) {
        return std::make_shared<ShapeSprite>(name, numbers->at(0), 0.0f);
    }
    if (const auto numbers = NumbersAfter("ring", name); numbers && numbers->size() == 2) {
        return std::make_shared<ShapeSprite>(name, numbers->at(0), numbers->at(1));
    }
    return {};
}

}  // namespace

std::shared_ptr<const Sprite> Sprite::Of(std::shared_ptr<Texture> texture) {
    if (!texture || texture->IsDestroyed()) return {};
    return std::make_shared<TextureSprite>(std::move(texture));
}

bool FromText(std::string_view name, std::shared_ptr<const Sprite>& sprite) {
    // The old sprite is replaced even on failure: an unknown name leaves null and returns false,
    // while an empty one leaves null and returns true.
    sprite = name.empty() ? nullptr : Sprites::Shared().Find(name);
    return sprite || name.empty();
}

Sprites& Sprites::Shared() {
    static Sprites sprites;
    return sprites;
}

Sprites::Sprites() {
    Atlas::Shared();  // must outlive the sprites
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_file(BordersFile);
    // A throw here leaves Shared() without its object, so the next call tries again. An edge that
    // the file leaves out counts as 0.
    if (!result) throw std::runtime_error(std::string(BordersFile) + ": " + result.description());
    for (const pugi::xml_node sprite : document.document_element()) {
        const auto border = [&](const char* edge) { return sprite.attribute(edge).as_float(); };
        _borders[sprite.attribute("name").value()] = {border("left"), border("bottom"), border("right"),
                                                      border("top")};
    }
}

std::shared_ptr<const Sprite> Sprites::Find(std::string_view name) {
    if (const auto found = _sprites.find(name); found != _sprites.end()) return found->second;
    // Shapes come first, so a drawing with the name of a shape is not reached.
    std::shared_ptr<const Sprite> sprite = FindShape(name);
    if (!sprite) {
        try {
            std::optional<std::string> drawing = ReadFile(Folder + std::string(name) + ".svg");
            const auto border = _borders.find(name);
            if (drawing) {
                sprite = std::make_shared<SvgSprite>(
                    name, std::move(*drawing), border == _borders.end() ? Sprite::Borders() : border->second);
            }
        } catch (const std::exception& error) {
            LogException(error);
        }
    }
    // Misses are stored as null, too. A missing or broken drawing is thus read, and its error
    // logged, only once.
    return _sprites[std::string(name)] = sprite;
}

}  // namespace engine

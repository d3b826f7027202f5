#include "engine/render/Sprite.h"

#include <charconv>
#include <librsvg/rsvg.h>
#include <optional>
#include <pugixml.hpp>
#include <stdexcept>
#include <vector>

#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/render/Atlas.h"
#include "engine/render/Texture.h"

namespace engine {
namespace {

const std::string Folder = "assets/sprites/";
constexpr const char* BordersFile = "assets/sprite-borders.xml";
constexpr float PillRadius = 10000;

class TextureSprite final : public Sprite {
public:
    explicit TextureSprite(std::shared_ptr<Texture> texture) : _texture(std::move(texture)) {
        name = _texture->name;
        size = {static_cast<float>(_texture->Width()), static_cast<float>(_texture->Height())};
    }

    Fill FillFor(int, int) const override { return {.texture = _texture}; }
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
        if (radius < PillRadius) borders = {radius, radius, radius, radius};
        size = {borders.left * 2, borders.left * 2};
    }

    Fill FillFor(int, int) const override { return {.size = size, .radius = radius, .line = line}; }
};

// A drawing that is made anew for each size in pixels, so it is always sharp.
//
// The settings name hundreds of them at the start, of which few are shown. So only the size is read at once;
// parsing the shapes takes far more time and memory, and waits until they are drawn.
class SvgSprite final : public Sprite {
public:
    SvgSprite(std::string_view ofName, std::string drawing, const Borders& itsBorders)
        : _drawing(std::move(drawing)) {
        name = ofName;
        borders = itsBorders;
        pugi::xml_document document;
        const pugi::xml_parse_result result = document.load_buffer(_drawing.data(), _drawing.size());
        const pugi::xml_node root = document.child("svg");
        size = {root.attribute("width").as_float(), root.attribute("height").as_float()};
        if (!result) throw std::runtime_error(Complaint(result.description()));
        if (!(size.x > 0 && size.y > 0)) throw std::runtime_error(Complaint("it has no size in pixels"));
    }

    Fill FillFor(int width, int height) const override {
        if (_atlasEdition != Atlas::Shared().Edition()) {
            _fills.clear();
            _lastLarge = _otherLarge = nullptr;  // their pixels may have gone with a window
            _atlasEdition = Atlas::Shared().Edition();
        }
        if (std::max(width, height) > Atlas::LargestSide) return {.texture = LargeTexture(width, height)};
        const auto found = _fills.find({width, height});
        if (found != _fills.end()) return found->second;

        Atlas::Spot spot = Atlas::Shared().Add(Draw(width, height));
        return _fills[{width, height}] = {.texture = std::move(spot.texture), .area = spot.area};
    }

private:
    // Each takes megabytes and a frame's time. The last two stay, for a player who goes back and forth
    // between two screens with the same landscape.
    std::shared_ptr<Texture> LargeTexture(int width, int height) const {
        const auto fits = [&](const auto& one) {
            return one && one->Width() == width && one->Height() == height;
        };
        if (!fits(_lastLarge)) std::swap(_lastLarge, _otherLarge);
        if (!fits(_lastLarge)) _lastLarge = std::make_shared<Texture>(name, Draw(width, height));
        return _lastLarge;
    }

    Picture Draw(int width, int height) const {
        Picture picture(width, height);
        GError* error = nullptr;
        RsvgHandle* shapes = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(_drawing.data()),
                                                       _drawing.size(), &error);
        if (!shapes) {
            LogError(Complaint(error->message));
            g_error_free(error);
            return picture;
        }
        cairo_surface_t* surface = cairo_image_surface_create_for_data(
            picture.pixels.data(), CAIRO_FORMAT_ARGB32, width, height, width * 4);
        cairo_t* canvas = cairo_create(surface);
        cairo_scale(canvas, width / size.x, height / size.y);
        const RsvgRectangle whole{0, 0, size.x, size.y};
        rsvg_handle_render_document(shapes, canvas, &whole, nullptr);
        g_object_unref(shapes);
        cairo_destroy(canvas);
        cairo_surface_destroy(surface);
        // Cairo has blue first.
        for (std::size_t i = 0; i < picture.pixels.size(); i += 4) {
            std::swap(picture.pixels[i], picture.pixels[i + 2]);
        }
        return picture;
    }

    std::string Complaint(const char* reason) const {
        return "The drawing " + name + " cannot be read: " + reason;
    }

    std::string _drawing;
    mutable std::map<std::pair<int, int>, Fill> _fills;
    mutable std::uint32_t _atlasEdition = 0;
    mutable std::shared_ptr<Texture> _lastLarge;
    mutable std::shared_ptr<Texture> _otherLarge;
};

// "24" and "3" of "ring-24-3".
std::optional<std::vector<float>> NumbersAfter(std::string_view prefix, std::string_view name) {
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
    if (!result) throw std::runtime_error(std::string(BordersFile) + ": " + result.description());
    for (const pugi::xml_node sprite : document.document_element()) {
        const auto border = [&](const char* edge) { return sprite.attribute(edge).as_float(); };
        _borders[sprite.attribute("name").value()] = {border("left"), border("bottom"), border("right"),
                                                      border("top")};
    }
}

std::shared_ptr<const Sprite> Sprites::Find(std::string_view name) {
    if (const auto found = _sprites.find(name); found != _sprites.end()) return found->second;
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
    return _sprites[std::string(name)] = sprite;
}

}  // namespace engine

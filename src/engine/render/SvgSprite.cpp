#include "engine/render/SvgSprite.h"

#include <algorithm>
#include <deque>
#include <librsvg/rsvg.h>
#include <pugixml.hpp>
#include <stdexcept>

#include "engine/base/Log.h"
#include "engine/render/Atlas.h"
#include "engine/render/Texture.h"

namespace engine {
namespace {

// Larger drawings would soon fill the atlas, which gives no room back. Each has a texture of its own.
constexpr int MostPixelsInAtlas = 64 * 64;
constexpr int MostPixelsWithoutSketch = 400 * 400;
constexpr int CoarsenessOfSketch = 4;

int PixelsOf(const std::shared_ptr<Texture>& texture) {
    return texture->Width() * texture->Height();
}

// Keeps the most recent textures of large drawings, for a player who goes back and forth between two screens.
// Older ones last only as long as they are shown. In a large window there is room for two of the largest.
void KeepForAWhile(const std::shared_ptr<Texture>& texture) {
    constexpr int LeastRoom = 500'000;  // pixels
    static std::deque<std::shared_ptr<Texture>> kept;
    std::erase(kept, texture);
    kept.push_front(texture);
    int room = std::max(LeastRoom, 2 * PixelsOf(std::ranges::max(kept, {}, PixelsOf)));
    const auto isTooMany = [&](const auto& one) { return (room -= PixelsOf(one)) < 0; };
    kept.erase(std::ranges::find_if(kept, isTooMany), kept.end());
}

}  // namespace

SvgSprite::SvgSprite(std::string_view ofName, std::string drawing, const Borders& itsBorders)
    : _drawing(std::move(drawing)) {
    name = ofName;
    borders = itsBorders;
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_buffer(_drawing.data(), _drawing.size());
    if (!result) throw std::runtime_error(Complaint(result.description()));
    const pugi::xml_node root = document.child("svg");
    size = {root.attribute("width").as_float(), root.attribute("height").as_float()};
    if (!(size.x > 0 && size.y > 0)) throw std::runtime_error(Complaint("it has no size in pixels"));
}

Fill SvgSprite::FillFor(int width, int height) const {
    if (_atlasEdition != Atlas::Shared().Edition()) {
        _inAtlas.clear();
        _ownTextures.clear();  // their pixels may have gone with a window
        _atlasEdition = Atlas::Shared().Edition();
    }
    if (width * height > MostPixelsInAtlas || std::max(width, height) > Atlas::LargestSide)
        return {.texture = OwnTexture(width, height)};
    const auto found = _inAtlas.find({width, height});
    if (found != _inAtlas.end()) return found->second;
    Atlas::Spot spot = Atlas::Shared().Add(Draw(width, height));
    return _inAtlas[{width, height}] = {.texture = std::move(spot.texture), .area = spot.area};
}

std::shared_ptr<Texture> SvgSprite::OwnTexture(int width, int height) const {
    std::erase_if(_ownTextures, [](const auto& entry) { return entry.second.expired(); });
    std::weak_ptr<Texture>& known = _ownTextures[{width, height}];
    std::shared_ptr<Texture> texture = known.lock();
    if (!texture) known = texture = MakeTexture(width, height);
    KeepForAWhile(texture);
    return texture;
}

std::shared_ptr<Texture> SvgSprite::MakeTexture(int width, int height) const {
    if (!Texture::SharpensLater || width * height <= MostPixelsWithoutSketch)
        return std::make_shared<Texture>(name, Draw(width, height));
    Picture sketch = Draw(width / CoarsenessOfSketch + 1, height / CoarsenessOfSketch + 1);
    // Sprites last until the program ends.
    return Texture::Sketched(name, width, height, std::move(sketch),
                             [this, width, height] { return Draw(width, height); });
}

Picture SvgSprite::Draw(int width, int height) const {
    Picture picture(width, height);
    GError* error = nullptr;
    RsvgHandle* shapes =
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(_drawing.data()), _drawing.size(), &error);
    if (!shapes) {
        LogError(Complaint(error->message));
        g_error_free(error);
        return picture;
    }
    cairo_surface_t* surface = cairo_image_surface_create_for_data(picture.pixels.data(), CAIRO_FORMAT_ARGB32,
                                                                   width, height, width * 4);
    cairo_t* canvas = cairo_create(surface);
    cairo_scale(canvas, width / size.x, height / size.y);
    const RsvgRectangle whole{0, 0, size.x, size.y};
    rsvg_handle_render_document(shapes, canvas, &whole, nullptr);
    g_object_unref(shapes);
    cairo_destroy(canvas);
    cairo_surface_destroy(surface);
    // Cairo stores pixels as BGRA, so red and blue are swapped.
    for (std::size_t i = 0; i < picture.pixels.size(); i += 4)
        std::swap(picture.pixels[i], picture.pixels[i + 2]);
    return picture;
}

std::string SvgSprite::Complaint(const char* reason) const {
    return "The drawing " + name + " cannot be read: " + reason;
}

}  // namespace engine

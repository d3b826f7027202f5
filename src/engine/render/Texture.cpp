#include "engine/render/Texture.h"

namespace engine {
namespace {

// What stands where a picture could not be read.
Picture Placeholder() {
    Picture grey(8, 8);
    std::fill(grey.pixels.begin(), grey.pixels.end(), std::uint8_t{0x80});
    return grey;
}

}  // namespace

Texture::Texture(std::string name, const std::string& encoded)
    : Texture(std::move(name), DecodePicture(encoded).value_or(Placeholder()), encoded) {}

Texture::Texture(std::string name, Picture picture, std::string encoded)
    : name(std::move(name)),
      _pixels(std::move(picture)),
      _encoded(std::move(encoded)),
      _width(_pixels->width),
      _height(_pixels->height) {
    _changedTo = _height;
}

Texture::~Texture() = default;

void Texture::MarkChanged(int fromRow, int toRow) {
    const bool isFirst = _changedTo <= _changedFrom;
    _changedFrom = isFirst ? fromRow : std::min(_changedFrom, fromRow);
    _changedTo = isFirst ? toRow : std::max(_changedTo, toRow);
}

void Texture::Destroy() {
    _isDestroyed = true;
    _pixels.reset();
    _inGraphicsMemory.reset();
    _encoded.clear();
}

}  // namespace engine

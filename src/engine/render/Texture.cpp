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
    : name(std::move(name)), _encoded(std::move(encoded)), _width(picture.width), _height(picture.height) {
    _patches.push_back({0, 0, std::move(picture)});
}

Texture::~Texture() = default;

void Texture::Destroy() {
    _isDestroyed = true;
    _patches.clear();
    _inGraphicsMemory.reset();
    _encoded.clear();
}

}  // namespace engine

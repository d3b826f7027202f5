#include "engine/render/Texture.h"

#include "engine/render/ReducedPicture.h"

namespace engine {
namespace {

// This is enough for a picture in a list.
constexpr int PreviewSide = 200;

// What stands where a picture could not be read.
Picture Placeholder() {
    Picture grey(8, 8);
    std::fill(grey.pixels.begin(), grey.pixels.end(), std::uint8_t{0x80});
    return grey;
}

}  // namespace

Texture::Texture(std::string name, const std::string& encoded)
    : Texture(std::move(name), DecodePicture(encoded).value_or(Placeholder())) {
    _encoded = encoded;
}

Texture::Texture(std::string name, Picture picture) : name(std::move(name)) {
    Replace(std::move(picture));
}

Texture::~Texture() = default;

std::shared_ptr<Texture> Texture::Preview(std::string name, std::string encoded) {
    std::optional<ReducedPicture> reduced = DecodeReduced(encoded, PreviewSide, PreviewSide);
    if (!reduced) return nullptr;
    auto texture = std::make_shared<Texture>(std::move(name), std::move(reduced->picture));
    texture->_encoded = std::move(encoded);
    texture->_width = reduced->fullWidth;
    texture->_height = reduced->fullHeight;
    return texture;
}

void Texture::SharpenFor(int width, int height) {
    if (_heldWidth >= std::min(width, _width) && _heldHeight >= std::min(height, _height)) return;
    if (auto reduced = DecodeReduced(_encoded, width, height)) Hold(std::move(reduced->picture));
}

void Texture::Replace(Picture picture) {
    _width = picture.width;
    _height = picture.height;
    Hold(std::move(picture));
}

void Texture::Hold(Picture picture) {
    ++_edition;
    _heldWidth = picture.width;
    _heldHeight = picture.height;
    _inGraphicsMemory.reset();
    _patches.clear();
    _patches.push_back({0, 0, std::move(picture)});
}

void Texture::Destroy() {
    _isDestroyed = true;
    _patches.clear();
    _inGraphicsMemory.reset();
    _encoded.clear();
}

}  // namespace engine

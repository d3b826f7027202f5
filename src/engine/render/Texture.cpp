/*
 * Holds the pixels of a picture until graphics memory takes them, and swaps in finer ones on
 * demand. The size a texture reports can exceed the size it holds, as with previews and sketches.
 * SharpenFor compares the two and decodes the file again, at once or through HoldLater on a
 * worker. Either way the new pixels enter through Hold.
 */
#include "engine/render/Texture.h"

#include "engine/async/FrameLoop.h"
#include "engine/async/WorkerPool.h"
#include "engine/render/ReducedPicture.h"
#include "engine/scene/Changes.h"

namespace engine {
namespace {

constexpr int PreviewSide = 100;

// Returns the picture that stands in for one that could not be read.
Picture Placeholder() {
    Picture grey(8, 8);
    std::fill(grey.pixels.begin(), grey.pixels.end(), std::uint8_t{0x80});
    return grey;
}

}  // namespace

Texture::Texture(std::string name, const std::string& encoded)
    : Texture(std::move(name), DecodePicture(encoded).value_or(Placeholder())) {
    // Unreadable bytes are kept as well, but SharpenFor does not decode them: the grey picture
    // already holds its full 8 x 8.
    _encoded = encoded;
}

Texture::Texture(std::string name, Picture picture)
    : name(std::move(name)), _width(picture.width), _height(picture.height) {
    Hold(std::move(picture));
}

Texture::~Texture() = default;

std::shared_ptr<Texture> Texture::Preview(std::string name, std::string encoded) {
    std::optional<ReducedPicture> reduced = DecodeReduced(encoded, PreviewSide, PreviewSide);
    if (!reduced) return nullptr;
    auto texture = std::make_shared<Texture>(std::move(name), std::move(reduced->picture));
    texture->_encoded = std::move(encoded);
    // The constructor took the preview's size for the whole; the held size stays small, which is
    // how SharpenFor sees that pixels are missing.
    texture->_width = reduced->fullWidth;
    texture->_height = reduced->fullHeight;
    return texture;
}

void Texture::SharpenFor(int width, int height) {
    const Vector2 wanted{static_cast<float>(width), static_cast<float>(height)};
    // More pixels than the file has are not asked for. A file 4000 wide that is held at 100 is too
    // coarse for 400, but once held in full it is sharp for 8000.
    const bool isSharp = _heldWidth >= std::min(width, _width) && _heldHeight >= std::min(height, _height);
    if (isSharp || (wanted.x <= _sharpenedFor.x && wanted.y <= _sharpenedFor.y) || _encoded.empty()) return;
    // Noted before the decoding ends, so that the same request in later frames starts no second
    // job.
    _sharpenedFor = wanted;
    // The bytes are copied, as Destroy may clear the member while a worker decodes.
    const auto decode = [encoded = _encoded, width, height] {
        return DecodeReduced(encoded, width, height).value().picture;
    };
    SharpensLater ? HoldLater(decode) : Hold(decode());
}

std::shared_ptr<Texture> Texture::Sketched(std::string name, int width, int height, Picture sketch,
                                           std::function<Picture()> make) {
    auto texture = std::make_shared<Texture>(std::move(name), std::move(sketch));
    texture->_width = width;
    texture->_height = height;
    // Needs a texture that a shared_ptr already owns, for weak_from_this. A made picture no wider
    // than the sketch would be dropped.
    texture->HoldLater(std::move(make));
    return texture;
}

// The frame loop outlasts its workers. Of two pictures that are under way, the finer one stays.
void Texture::HoldLater(std::function<Picture()> make) {
    FrameLoop& frames = FrameLoop::Current();
    frames.Workers().Run([&frames, make = std::move(make), weak = weak_from_this()] {
        if (weak.expired()) return;
        // The capture runs make on the worker; only the swap waits for the frame loop.
        frames.Post([weak, picture = make()]() mutable {
            const std::shared_ptr<Texture> texture = weak.lock();
            if (!texture || texture->_isDestroyed || picture.width <= texture->_heldWidth) return;
            texture->Hold(std::move(picture));
            ++changes.looks;
        });
    });
}

void Texture::Hold(Picture picture) {
    ++_edition;
    _heldWidth = picture.width;
    _heldHeight = picture.height;
    _inGraphicsMemory.reset();
    _patches.clear();
    _patches.push_back({0, 0, std::move(picture)});
}

// The flag turns away pictures still under way, and without the encoded bytes SharpenFor does
// nothing. The width and height remain.
void Texture::Destroy() {
    _isDestroyed = true;
    _patches.clear();
    _inGraphicsMemory.reset();
    _encoded.clear();
}

}  // namespace engine

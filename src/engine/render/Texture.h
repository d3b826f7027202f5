#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/render/Picture.h"

namespace engine {

// A picture that can be drawn. It is shared by count and made on the main thread; the graphics memory gets it
// when it is first drawn, so it also works where nothing is drawn at all.
class Texture : public std::enable_shared_from_this<Texture> {
public:
    // Making a large picture can take longer than a frame. With this switch a coarse one is shown first, and
    // a worker makes the sharp one. Whoever takes single pictures of the screen leaves it off.
    static inline bool SharpensLater = false;

    // From the bytes of a PNG or JPEG file. Bytes that are no picture still give a texture, a small grey one.
    Texture(std::string name, const std::string& encoded);
    Texture(std::string name, Picture picture);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    // Makes a texture for a file that may be large and one of many. It has the file's size, but holds only
    // the pixels of a small preview until it is sharpened. Returns null for bytes that are no picture. Any
    // thread may call.
    static std::shared_ptr<Texture> Preview(std::string name, std::string encoded);
    // Decodes the file again if the texture holds too few pixels to cover so many.
    void SharpenFor(int width, int height);
    // A texture of this size that shows the sketch until a worker has made its picture.
    static std::shared_ptr<Texture> Sketched(std::string name, int width, int height, Picture sketch,
                                             std::function<Picture()> make);
    // Changes whenever the texture gets other pixels as a whole.
    int Edition() const { return _edition; }

    // Frees the memory while others still hold the texture; it then draws nothing.
    void Destroy();
    bool IsDestroyed() const { return _isDestroyed; }

    int Width() const { return _width; }
    int Height() const { return _height; }
    // Returns the file that the texture was made from, to save or share it. It is empty for textures made
    // from pixels.
    const std::string& Encoded() const { return _encoded; }

    std::string name;

private:
    friend class Atlas;
    friend class Painter;
    // Makes a page of the atlas, which is filled bit by bit.
    explicit Texture(int side)
        : name("atlas"),
          _isAtlasPage(true),
          _width(side),
          _height(side),
          _heldWidth(side),
          _heldHeight(side) {}

    void Hold(Picture picture);
    void HoldLater(std::function<Picture()> make);

    struct Patch {
        int x;
        int y;  // from the upper row
        Picture picture;
    };

    std::vector<Patch> _patches;  // which the graphics memory does not have yet
    bool _isAtlasPage = false;
    std::shared_ptr<void> _inGraphicsMemory;

    std::string _encoded;
    int _width = 0;
    int _height = 0;
    int _heldWidth = 0;
    int _heldHeight = 0;
    Vector2 _sharpenedFor;
    int _edition = 0;
    bool _isDestroyed = false;
};

}  // namespace engine

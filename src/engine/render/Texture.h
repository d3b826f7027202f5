#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/render/Picture.h"

namespace engine {

// A picture that can be drawn. It is shared by count and made on the main thread; the graphics memory gets it
// when it is first drawn, so it also works where nothing is drawn at all.
class Texture {
public:
    // From the bytes of a PNG or JPEG file. Bytes that are no picture still give a texture, a small grey one.
    Texture(std::string name, const std::string& encoded);
    // From pixels; with the bytes from which they were decoded, perhaps on another thread.
    Texture(std::string name, Picture picture, std::string encoded = {});
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    // Frees the memory while others still hold the texture; it then draws nothing.
    void Destroy();
    bool IsDestroyed() const { return _isDestroyed; }

    int Width() const { return _width; }
    int Height() const { return _height; }
    // The file it was made from, to save or share it; empty for textures made from pixels.
    const std::string& Encoded() const { return _encoded; }

    std::string name;

private:
    friend class Atlas;
    friend class Painter;
    // A page of the atlas, which is filled bit by bit.
    explicit Texture(int side) : name("atlas"), _isAtlasPage(true), _width(side), _height(side) {}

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
    bool _isDestroyed = false;
};

}  // namespace engine

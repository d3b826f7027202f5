#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/base/Geometry.h"

namespace engine {

class Texture;
struct Picture;

// Puts many small pictures, above all glyphs, on a few large textures, so that they are drawn together.
class Atlas {
public:
    // Larger pictures are better off with a texture of their own.
    static constexpr int LargestSide = 512;

    static Atlas& Shared();
    ~Atlas();

    struct Spot {
        std::shared_ptr<Texture> texture;
        Rect area;  // of the texture, from 0 to 1
    };
    // Copies the picture, with a transparent pixel around it.
    Spot Add(const Picture& picture);

    // Begins anew, since a new window knows nothing of the pictures of the last one.
    void Renew();
    // This number changes when the atlas is reset, also because it was full. Callers must then drop the spots
    // they cached; meshes that show old ones stay right, but should be made anew so that the old textures can
    // go.
    std::uint32_t Edition() const { return _edition; }

private:
    // A row of pictures of about the same height.
    struct Shelf {
        int page;
        int y;
        int height;
        int used;  // from the left
    };
    Shelf& ShelfFor(int width, int height);

    std::vector<std::shared_ptr<Texture>> _pages;
    std::vector<Shelf> _shelves;
    int _freeFrom = 0;  // on the last page
    std::uint32_t _edition = 1;
};

}  // namespace engine

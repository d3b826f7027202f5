/*
 * Packs pictures into rows, the shelves, on square textures and returns where each one lies. Add
 * asks ShelfFor for room, which tries the existing shelves on all pages, then opens a new shelf on
 * the last page or on a fresh one. When the pages are used up, Renew drops them all and raises the
 * edition.
 */
#include "engine/render/Atlas.h"

#include <stdexcept>

#include "engine/render/Texture.h"

namespace engine {
namespace {

constexpr int PageSide = 2048;
constexpr std::size_t MostPages = 3;

}  // namespace

Atlas& Atlas::Shared() {
    static Atlas atlas;
    return atlas;
}

Atlas::~Atlas() = default;

void Atlas::Renew() {
    _pages.clear();
    _shelves.clear();
    ++_edition;
}

Atlas::Shelf& Atlas::ShelfFor(int width, int height) {
    for (Shelf& shelf : _shelves) {
        const bool fits = shelf.height >= height && shelf.used + width <= PageSide;
        // A shelf may be somewhat too high, but not wastefully so: a height of 20 accepts shelves
        // from 20 to 27 (20 + 5 + 2).
        if (fits && shelf.height <= height + height / 4 + 2) return shelf;
    }
    if (_pages.empty() || _freeFrom + height > PageSide) {
        if (_pages.size() == MostPages) Renew();
        _pages.emplace_back(new Texture(PageSide));
        _freeFrom = 0;
    }
    _shelves.push_back({static_cast<int>(_pages.size()) - 1, _freeFrom, height, 0});
    _freeFrom += height;
    return _shelves.back();
}

Atlas::Spot Atlas::Add(const Picture& picture) {
    if (picture.width > LargestSide || picture.height > LargestSide) {
        throw std::invalid_argument("the picture is too large for the atlas");
    }
    Shelf& shelf = ShelfFor(picture.width + 2, picture.height + 2);
    const int x = shelf.used + 1, y = shelf.y + 1;
    shelf.used += picture.width + 2;

    const std::shared_ptr<Texture>& page = _pages[shelf.page];
    Picture framed(picture.width + 2, picture.height + 2);
    for (int row = 0; row < picture.height; ++row) {
        std::copy_n(picture.At(0, row), picture.width * 4, framed.At(1, row + 1));
    }
    page->_patches.push_back({x - 1, y - 1, std::move(framed)});
    constexpr float side = PageSide;
    // Rows are counted from the top but the area from the bottom, hence 1 minus the lower edge of
    // the picture.
    return {page, {x / side, 1 - (y + picture.height) / side, picture.width / side, picture.height / side}};
}

}  // namespace engine

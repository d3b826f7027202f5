#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

// Pixels in memory: RGBA, the colours multiplied by alpha, the upper row first.
struct Picture {
    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> pixels;

    Picture() = default;
    Picture(int width, int height)
        : width(width), height(height), pixels(static_cast<std::size_t>(width) * height * 4) {}

    const std::uint8_t* At(int x, int y) const {
        return pixels.data() + (static_cast<std::size_t>(y) * width + x) * 4;
    }
    std::uint8_t* At(int x, int y) { return const_cast<std::uint8_t*>(std::as_const(*this).At(x, y)); }
};

// Reads a PNG or JPEG. Returns nothing if the bytes are neither.
std::optional<Picture> DecodePicture(std::string_view bytes);
std::string EncodePng(const Picture& picture);

}  // namespace engine

#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// Channels from 0 to 1; the alpha is not multiplied in.
struct Color {
    float r = 1;
    float g = 1;
    float b = 1;
    float a = 1;

    constexpr Color operator*(const Color& o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
    constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    constexpr bool operator==(const Color&) const = default;

    // Reads "#RRGGBB" and "#RRGGBBAA", with or without the '#'.
    static std::optional<Color> FromHex(std::string_view text);
    // Returns eight digits in upper case: RRGGBBAA.
    std::string ToHex() const;
};

constexpr Color Lerp(const Color& from, const Color& to, float share) {
    return {from.r + (to.r - from.r) * share, from.g + (to.g - from.g) * share,
            from.b + (to.b - from.b) * share, from.a + (to.a - from.a) * share};
}

// A colour in eight bits a channel, as vertices carry it.
struct Color32 {
    std::uint8_t r = 255;
    std::uint8_t g = 255;
    std::uint8_t b = 255;
    std::uint8_t a = 255;

    constexpr Color32() = default;
    constexpr Color32(std::uint8_t r, std::uint8_t g, std::uint8_t b, std::uint8_t a = 255)
        : r(r), g(g), b(b), a(a) {}
    // The channels are clamped and rounded.
    constexpr Color32(const Color& color)
        : r(Channel(color.r)), g(Channel(color.g)), b(Channel(color.b)), a(Channel(color.a)) {}
    constexpr operator Color() const { return {r / 255.0f, g / 255.0f, b / 255.0f, a / 255.0f}; }
    constexpr bool operator==(const Color32&) const = default;

private:
    static constexpr std::uint8_t Channel(float value) {
        return value >= 1 ? 255 : value > 0 ? static_cast<std::uint8_t>(value * 255 + 0.5f) : 0;
    }
};

}  // namespace engine

/*
 * Turns colours into hexadecimal text and back, through eight bits a channel with red in the
 * highest byte.
 */
#include "engine/base/Color.h"

#include <charconv>
#include <fmt/format.h>

namespace engine {

std::optional<Color> Color::FromHex(std::string_view text) {
    if (text.starts_with('#')) text.remove_prefix(1);
    if (text.size() != 6 && text.size() != 8) return {};
    std::uint32_t value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, 16);
    // Parsing stops at the first character that is no digit, so "12345G" is caught by its end.
    if (error != std::errc() || end != text.data() + text.size()) return {};
    // Six digits get a full alpha: 336699 becomes 336699FF.
    if (text.size() == 6) value = value << 8 | 0xFF;
    const auto channel = [&](int shift) { return static_cast<std::uint8_t>(value >> shift); };
    return Color32(channel(24), channel(16), channel(8), channel(0));
}

std::string Color::ToHex() const {
    const Color32 color = *this;
    return fmt::format("{:02X}{:02X}{:02X}{:02X}", color.r, color.g, color.b, color.a);
}

}  // namespace engine

#pragma once

#include <cstdint>
#include <string_view>
#include <unicode/utf8.h>

namespace engine {

// One character of a text in UTF-8. Bytes that make none are read as U+FFFD.
struct Character {
    char32_t code;
    std::size_t end;
};

inline Character CharacterAt(std::string_view text, std::size_t start) {
    auto at = static_cast<std::int32_t>(start);
    UChar32 code = 0;
    U8_NEXT_OR_FFFD(reinterpret_cast<const std::uint8_t*>(text.data()), at,
                    static_cast<std::int32_t>(text.size()), code);
    return {static_cast<char32_t>(code), static_cast<std::size_t>(at)};
}

inline char32_t CharacterBefore(std::string_view text, std::size_t end) {
    auto at = static_cast<std::int32_t>(end);
    UChar32 code = 0;
    U8_PREV_OR_FFFD(reinterpret_cast<const std::uint8_t*>(text.data()), 0, at, code);
    return static_cast<char32_t>(code);
}

}  // namespace engine

#pragma once

#include <string_view>

namespace social {

// Returns the bytes of the first character of a UTF-8 text.
inline std::string_view FirstLetter(std::string_view text) {
    std::size_t length = 1;
    while (length < text.size() && (text[length] & 0xC0) == 0x80) ++length;
    return text.substr(0, length);
}

}  // namespace social

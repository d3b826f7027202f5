#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace social {

// Makes a friend code such as 27AAAABB from a number that no other player has: its last two digits, then the
// whole number in letters.
class SocialIDGenerator {
public:
    static constexpr int MinPlayerIDLength = 6;

    // These throw for a value below 0.
    static std::string GeneratePlayerID(std::int64_t value);
    static std::string Encode(std::int64_t value);
    static std::string Encode(int minLength, std::int64_t value);

    // Wraps around at 32 bits. A character that is no capital letter counts as -1.
    static std::int32_t Decode(std::string_view letters);

    // Returns whether a text from a link or from the cloud has the form of a code.
    static bool IsCode(std::string_view text);
};

}  // namespace social

/*
 * Turns a player's number into a friend code and checks whether a text has that form. The letters
 * are the number in base 26 with A as zero, padded with A to a least length, so they alone hold
 * the whole number.
 */
#include "social/friends/SocialIDGenerator.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Numbers.h"

namespace social {

namespace {

constexpr std::string_view CodeAlphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";
constexpr std::int64_t CodeBase = CodeAlphabet.size();
constexpr int CodeDigits = 2;
constexpr int MostCodeLetters = 14;  // enough for 63 bits

}  // namespace

std::string SocialIDGenerator::GeneratePlayerID(std::int64_t value) {
    return engine::PaddedText(value % 100, CodeDigits) + Encode(MinPlayerIDLength, value);
}

std::string SocialIDGenerator::Encode(std::int64_t value) {
    return Encode(1, value);
}

std::string SocialIDGenerator::Encode(int minLength, std::int64_t value) {
    if (value < 0) throw std::out_of_range("a friend code needs a number of at least 0");
    std::string letters;
    // The lowest digit comes first, hence the reversal below: 702 gives A, B, B and ends as BBA.
    // The loop runs at least once, so 0 becomes A.
    do {
        letters += CodeAlphabet[static_cast<std::size_t>(value % CodeBase)];
        value /= CodeBase;
    } while (value > 0 || std::ssize(letters) < minLength);
    std::ranges::reverse(letters);
    return letters;
}

std::int32_t SocialIDGenerator::Decode(std::string_view letters) {
    std::uint32_t value = 0;
    for (const char letter : letters) {
        value = static_cast<std::uint32_t>(value * CodeBase) +
                static_cast<std::uint32_t>(CodeAlphabet.find(letter));
    }
    return static_cast<std::int32_t>(value);
}

bool SocialIDGenerator::IsCode(std::string_view text) {
    // The count is signed, so a text shorter than two characters gives a negative number and fails
    // the range check.
    const auto letters = std::ssize(text) - CodeDigits;
    return letters >= MinPlayerIDLength && letters <= MostCodeLetters &&
           text.find_first_not_of("0123456789") == CodeDigits &&
           text.find_first_not_of(CodeAlphabet, CodeDigits) == std::string_view::npos;
}

}  // namespace social

/*
 * Helpers for UTF-8 texts. Lengths and full case changes take a detour through ICU's UTF-16
 * strings, while trimming, splitting and joining work on the bytes directly.
 */
#include "engine/base/Text.h"

#include <algorithm>
#include <fmt/ranges.h>
#include <unicode/locid.h>
#include <unicode/unistr.h>

namespace engine {

namespace {

icu::UnicodeString Utf16Of(std::string_view text) {
    return icu::UnicodeString::fromUTF8({text.data(), static_cast<int32_t>(text.size())});
}

std::string Utf8Of(const icu::UnicodeString& text) {
    std::string result;
    text.toUTF8String(result);
    return result;
}

}  // namespace

int Utf16Length(std::string_view text) {
    // Counts UTF-16 units, not bytes or characters: an emoji beyond the basic plane counts as 2.
    return Utf16Of(text).length();
}

std::string ToLower(std::string_view text) {
    // The root locale keeps the result independent of the user's language, such as Turkish with
    // its dotless i.
    return Utf8Of(Utf16Of(text).toLower(icu::Locale::getRoot()));
}
std::string ToUpper(std::string_view text) {
    return Utf8Of(Utf16Of(text).toUpper(icu::Locale::getRoot()));
}

std::string ToLowerAscii(std::string_view text) {
    std::string lower(text);
    std::ranges::transform(lower, lower.begin(),
                           [](char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c + 32) : c; });
    return lower;
}

// The result points into the caller's text and must not outlive it.
std::string_view Trim(std::string_view text) {
    constexpr std::string_view Spaces = " \t\n\v\f\r";
    text.remove_prefix(std::min(text.find_first_not_of(Spaces), text.size()));
    return text.substr(0, text.find_last_not_of(Spaces) + 1);
}

std::vector<std::string> Split(std::string_view text, std::string_view separator) {
    std::vector<std::string> parts;
    // The separator must not be empty, since each round has to shorten the text. Empty parts are
    // kept: "a,,b" gives three, and an empty text gives one.
    for (;;) {
        const std::size_t end = text.find(separator);
        parts.emplace_back(text.substr(0, end));
        if (end == std::string_view::npos) return parts;
        text.remove_prefix(end + separator.size());
    }
}

std::string Join(const std::vector<std::string>& parts, std::string_view separator) {
    return fmt::format("{}", fmt::join(parts, separator));
}

std::string Replace(std::string_view text, std::string_view part, std::string_view by) {
    // Inserted text is not searched again, so `by` may contain `part`.
    return Join(Split(text, part), by);
}

}  // namespace engine

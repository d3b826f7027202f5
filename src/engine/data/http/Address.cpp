/*
 * Takes absolute addresses apart and converts percent-escapes in both directions. `Parse` checks
 * the characters of the whole text first, then cuts it from the left into scheme, host, path and
 * query, and drops the fragment. Query names and values are decoded there, while the path stays
 * encoded until `FileName` needs it. `EscapedAt` judges escapes for both sides: the check refuses
 * a broken one, whereas `UrlDecode` copies it as it stands.
 */
#include "engine/data/http/Address.h"

#include <algorithm>
#include <charconv>
#include <ranges>

#include "engine/base/Text.h"

namespace engine {

namespace {

bool IsLetter(char c) {
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}
bool IsDigit(char c) {
    return c >= '0' && c <= '9';
}
// Returns the character that an escape such as "%41" at this place stands for, or -1.
int EscapedAt(std::string_view text, std::size_t place) {
    int code = -1;
    const std::string_view digits = text.substr(std::min(place + 1, text.size()), 2);
    const auto [end, error] = std::from_chars(digits.begin(), digits.end(), code, 16);
    // Both digits must be there and be used up, so "%4" and "%4x" give -1. The minus sign is
    // excluded because `from_chars` would read "-5" as a number.
    return error == std::errc() && digits.size() == 2 && end == digits.end() && digits[0] != '-' ? code : -1;
}

bool HasOnlyAllowedCharacters(std::string_view text) {
    for (std::size_t i = 0; i < text.size(); ++i) {
        const char c = text[i];
        if (c == '%' && EscapedAt(text, i) < 0) return false;
        // Letters of other scripts may stand as they are.
        const bool isForeign = static_cast<unsigned char>(c) >= 0x80;
        const bool isAllowed =
            isForeign || IsLetter(c) || IsDigit(c) || std::string_view("-._~:/?#[]@!$&'()*+,;=%").contains(c);
        if (!isAllowed) return false;
    }
    return true;
}

// Extracts the host and checks the port: "user@Host:80" gives "host".
bool TakeHost(std::string_view authority, std::string& host) {
    if (const std::size_t user = authority.rfind('@'); user != std::string_view::npos) {
        authority.remove_prefix(user + 1);
    }
    const std::size_t bracket = authority.rfind(']');
    // An IPv6 host has colons of its own, so the search starts at its closing bracket: "[::1]:80"
    // gives "[::1]" and the port "80".
    const std::size_t colon = authority.find(':', bracket == std::string_view::npos ? 0 : bracket);
    host = ToLowerAscii(authority.substr(0, colon));
    if (colon == std::string_view::npos) return true;
    const std::string_view port = authority.substr(colon + 1);
    return port.size() <= 5 && std::ranges::all_of(port, IsDigit);
}

}  // namespace

std::optional<Address> Address::Parse(std::string_view text) {
    const std::size_t colon = text.find(':');
    if (colon == std::string_view::npos || colon == 0 || colon + 1 == text.size() || !IsLetter(text[0]) ||
        !HasOnlyAllowedCharacters(text)) {
        return std::nullopt;
    }
    Address address;
    address.scheme = ToLowerAscii(text.substr(0, colon));
    const auto mayBeInScheme = [](char c) {
        return IsLetter(c) || IsDigit(c) || std::string_view("+-.").contains(c);
    };
    if (!std::ranges::all_of(address.scheme, mayBeInScheme)) return std::nullopt;

    std::string_view rest = text.substr(colon + 1);
    // The fragment goes first, since a "?" behind the "#" does not begin a query.
    rest = rest.substr(0, rest.find('#'));
    const std::size_t question = rest.find('?');
    std::string_view place = rest.substr(0, question);
    if (place.starts_with("//")) {
        // For "//levels.example/sets/7" the slash is at 16, so the host is the 14 characters from
        // 2 on and the path is "/sets/7". Without a slash all the rest is the host and the path
        // stays empty.
        const std::size_t slash = std::min(place.find('/', 2), place.size());
        if (!TakeHost(place.substr(2, slash - 2), address.host)) return std::nullopt;
        place.remove_prefix(slash);
    }
    // Refuses "http:/sets", but an address of another scheme, such as "mailto:", may do without a
    // host.
    if (address.IsWeb() && address.host.empty()) return std::nullopt;
    address.path = place;

    if (question == std::string_view::npos) return address;
    for (const auto part : rest.substr(question + 1) | std::views::split('&')) {
        const std::string_view pair(part);
        if (pair.empty()) continue;
        // Only the first "=" separates: "a=b=c" has the value "b=c", and a bare "a" has an empty
        // one. The limits keep `substr` from starting beyond the end, where it would throw.
        const std::size_t equals = std::min(pair.find('='), pair.size());
        const auto decode = [](std::string_view encoded) {
            std::string spaced(encoded);
            // Must come before the decoding, or a real plus sign, sent as "%2B", would become a
            // space as well.
            std::ranges::replace(spaced, '+', ' ');
            return UrlDecode(spaced);
        };
        address.query.emplace_back(decode(pair.substr(0, equals)),
                                   decode(pair.substr(std::min(equals + 1, pair.size()))));
    }
    return address;
}

std::string Address::FileName() const {
    const std::string decoded = UrlDecode(path);  // first, since "%2F" is a slash too
    // Without a slash `rfind` gives `npos`, and adding 1 wraps it to 0, so the whole text is the
    // name.
    return decoded.substr(decoded.rfind('/') + 1);
}

std::string Address::FileNameWithoutExtension() const {
    const std::string name = FileName();
    // Cuts at the last dot: "easy.v2.json" gives "easy.v2". A name without a dot stays whole.
    return name.substr(0, name.rfind('.'));
}

const std::string* Address::Find(std::string_view name) const {
    // The pointer leads into `query` and holds only until that changes. Upper and lower case
    // differ.
    const auto found = std::ranges::find(query, name, &std::pair<std::string, std::string>::first);
    return found == query.end() ? nullptr : &found->second;
}

std::string UrlEncode(std::string_view text) {
    static constexpr std::string_view Digits = "0123456789ABCDEF";
    std::string encoded;
    for (const char c : text) {
        if (IsLetter(c) || IsDigit(c) || std::string_view("-_.~").contains(c)) {
            encoded += c;
        } else {
            // A plain `char` may be negative, which would give a wrong index. The byte 0xC3 is
            // 195, so its digits are 12 and 3: "%C3".
            const auto code = static_cast<unsigned char>(c);
            encoded.append({'%', Digits[code / 16], Digits[code % 16]});
        }
    }
    return encoded;
}

std::string UrlDecode(std::string_view text) {
    std::string decoded;
    for (std::size_t i = 0; i < text.size(); ++i) {
        const int code = text[i] == '%' ? EscapedAt(text, i) : -1;
        decoded += code < 0 ? text[i] : static_cast<char>(code);
        // Steps over the two digits, so that decoded text is not decoded again: "%2541" gives
        // "%41", not "A".
        if (code >= 0) i += 2;
    }
    return decoded;
}

}  // namespace engine

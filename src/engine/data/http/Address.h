#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

// A complete address such as "https://levels.example/sets/7?version=3", taken apart.
struct Address {
    std::string scheme;  // in lower case, like the host
    std::string host;
    std::string path;
    // Decoded, in order; a name may come more than once.
    std::vector<std::pair<std::string, std::string>> query;

    // Returns nothing unless the text is a well-formed absolute address.
    static std::optional<Address> Parse(std::string_view text);
    static bool IsWellFormed(std::string_view text) { return Parse(text).has_value(); }

    bool IsWeb() const { return scheme == "http" || scheme == "https"; }
    // Returns what follows the last "/" of the path, decoded.
    std::string FileName() const;
    std::string FileNameWithoutExtension() const;
    // Returns the first value of a query parameter, or null.
    const std::string* Find(std::string_view name) const;
};

// Letters, digits and "-_.~" stay; all other bytes are percent-encoded, as in "%20".
std::string UrlEncode(std::string_view text);
std::string UrlDecode(std::string_view text);

}  // namespace engine

#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Texts are UTF-8.

// Returns how many 16-bit units the text has in UTF-16: the length by which limits and delays are measured.
int Utf16Length(std::string_view text);

// These convert the letters of all scripts, whatever the user's language.
std::string ToLower(std::string_view text);
std::string ToUpper(std::string_view text);
// Touches A to Z only.
std::string ToLowerAscii(std::string_view text);

std::string_view Trim(std::string_view text);
// Empty parts are kept: "a;;b" gives three.
std::vector<std::string> Split(std::string_view text, std::string_view separator);
std::string Join(const std::vector<std::string>& parts, std::string_view separator);
std::string Replace(std::string_view text, std::string_view part, std::string_view by);

}  // namespace engine

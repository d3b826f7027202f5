#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Returns the byte offsets of a text before which a new line may begin, by the rules of a language such as
// "ja" or "pt-br".
std::vector<std::size_t> FindLineBreaks(std::string_view text, const std::string& language);

// Returns whether this rest of a word that has to be broken may begin a line: a single letter may not, nor a
// sign or a small kana that belongs to the letter before it.
bool CanBeginLine(std::string_view rest);

}  // namespace engine

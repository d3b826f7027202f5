#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace robot {

// Splits a script into commands at semicolons and line ends. '#' begins a comment.
std::vector<std::string> ReadCommands(std::string_view script);
// Splits a command into words. Quotes keep several words together: tap 'New game'.
std::vector<std::string> ReadWords(std::string_view command);
// Throws a readable error if the word is not a number.
double ReadNumber(const std::string& word);

}  // namespace robot

#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace robot {

// The commands of a script, which stand between semicolons or line ends. '#' begins a remark.
std::vector<std::string> ReadCommands(std::string_view script);
// The words of a command; quotes hold several together: tap 'New game'.
std::vector<std::string> ReadWords(std::string_view command);
// Throws a sentence when it is none.
double ReadNumber(const std::string& word);

}  // namespace robot

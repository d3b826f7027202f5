/*
 * Turns the text of a robot's script into commands, words and numbers. ReadCommands leaves the
 * quotes in and ReadWords takes them out, so both must agree on what a quote is.
 */
#include "robot/Words.h"

#include <charconv>
#include <stdexcept>
#include <utility>

namespace robot {

std::vector<std::string> ReadCommands(std::string_view script) {
    std::vector<std::string> commands(1);
    char quote = 0;
    bool isRemark = false;
    for (const char c : script) {
        if (c == '\n') isRemark = false;
        if (isRemark) continue;
        // Keeps the '#' in cell#14 from beginning a remark.
        const bool beginsWord = commands.back().empty() || commands.back().back() == ' ';
        if (!quote && c == '#' && beginsWord) {
            isRemark = true;
        } else if (!quote && (c == ';' || c == '\n')) {
            commands.emplace_back();
        } else {
            // The other kind of quote is plain text inside a quote, so '{"account": 1}' stays
            // whole.
            if (c == '\'' || c == '"') quote = !quote ? c : quote == c ? 0 : quote;
            commands.back() += c;
        }
    }
    std::erase_if(commands, [](const std::string& command) { return ReadWords(command).empty(); });
    return commands;
}

std::vector<std::string> ReadWords(std::string_view command) {
    std::vector<std::string> words;
    std::string word;
    bool hasWord = false;
    char quote = 0;
    for (const char c : command) {
        if (quote ? c == quote : c == '\'' || c == '"') {
            quote = quote ? 0 : c;
            // A pair of quotes with nothing between them is still a word, an empty one.
            hasWord = true;
        } else if (!quote && (c == ' ' || c == '\t' || c == '\r')) {
            if (hasWord) words.push_back(std::exchange(word, {}));
            hasWord = false;
        } else {
            word += c;
            hasWord = true;
        }
    }
    if (hasWord) words.push_back(word);
    return words;
}

double ReadNumber(const std::string& word) {
    double number = 0;
    const char* end = word.data() + word.size();
    const auto read = std::from_chars(word.data(), end, number);
    // The whole word must be used up: "2x" reads as 2 but stops before the x, so it throws, as
    // does an empty word.
    if (read.ec != std::errc() || read.ptr != end) throw std::invalid_argument("'" + word + "' is no number");
    return number;
}

}  // namespace robot

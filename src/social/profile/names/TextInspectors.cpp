/*
 * Turns a list of bad words into one regular expression and reports where a text matches it.
 * RebuildRegex widens each word with look-alikes and compiles the choice of all words; Inspect
 * then searches the text as typed and, if that finds nothing, once more with the joiners taken
 * out. RebuildRegex must run before Inspect, because Find throws while no pattern has been
 * compiled.
 */
#include "social/profile/names/TextInspectors.h"

#include <fmt/format.h>

#include "engine/base/Text.h"
#include "social/profile/names/Letters.h"

namespace social {

namespace {

// Turns each letter that has look-alikes into a class of them; inside a class they join that one.
std::string WithLookAlikes(std::string_view word, const LookAlikes& lookAlikes) {
    // With "@4" as look-alikes of "a", the word "bad" becomes "b[a@4]d", and "[ab]" becomes
    // "[a@4b]", since brackets within a class would change its meaning.
    std::string pattern;
    bool isInClass = false;
    while (!word.empty()) {
        const std::string_view letter = FirstLetter(word);
        word.remove_prefix(letter.size());
        if (letter == "[" || letter == "]") isInClass = letter == "[";
        const auto found = lookAlikes.find(letter);
        if (found == lookAlikes.end() || found->second.empty()) {
            pattern += letter;
        } else {
            const std::string letters = found->first + found->second;
            pattern += isInClass ? letters : "[" + letters + "]";
        }
    }
    return pattern;
}

}  // namespace

std::optional<TextErrorInfo> IsRegexMatchInspectorBase::Find(std::string_view text, std::size_t group) const {
    std::vector<CharRange> ranges;
    for (const engine::Regex::Match& match : _regex.value().Matches(text)) {
        const engine::Regex::Group& found = match.groups.at(group);
        // The group's start indexes the bytes of the text, so the part before it is measured again
        // in UTF-16 units.
        ranges.push_back({engine::Utf16Length(text.substr(0, found.start)), engine::Utf16Length(found.text)});
    }
    if (ranges.empty()) return std::nullopt;
    return ErrorAt(std::move(ranges));
}

void BadWordInspector::RebuildRegex(const std::vector<std::string>& badWords, const LookAlikes& lookAlikes) {
    std::vector<std::string> words;
    for (const std::string& word : badWords) words.push_back(WithLookAlikes(word, lookAlikes));
    // An empty choice would match every text.
    const std::string anyWord = words.empty() ? "(?!)" : engine::Join(words, "|");
    // The doubled braces are fmt's escape for single ones. The joiners end both classes, so that a
    // hyphen at their end is no range. Group 1 also holds the letters before the word, group 2 the
    // word alone.
    Compile(fmt::format(R"(([\p{{L}}0-9{0}]*?({1})[\p{{L}}0-9{0}]*?)[,:;]?\s?)", _joiners, anyWord),
            engine::Regex::Case::Ignore);
}

std::optional<TextErrorInfo> BadWordInspector::Inspect(std::string_view text) const {
    constexpr std::size_t WordGroup = 2;
    if (std::optional<TextErrorInfo> error = Find(text, WordGroup)) return error;
    std::string joined(text);
    std::erase_if(joined, [this](char letter) { return _joiners.contains(letter); });
    // Positions in the joined text do not fit the typed one, so "b_a-d" is reported as a whole,
    // from 0 with length 5.
    if (Find(joined, WordGroup)) return ErrorAt({{0, engine::Utf16Length(text)}});
    return std::nullopt;
}

}  // namespace social

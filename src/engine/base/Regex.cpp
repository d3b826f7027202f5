/*
 * Wraps PCRE2 for UTF-8 texts. The constructor compiles the pattern once, and each search then
 * makes its own match data, so searches share only the compiled code. `Matches` repeats `Find`
 * from the end of the previous match and copies each result out before the match data is reused.
 * Failures of compiling or matching come out as `RegexError`.
 */
#include "engine/base/Regex.h"

// Must stand before the include of pcre2.h, which uses it to choose the functions for 8-bit units.
#define PCRE2_CODE_UNIT_WIDTH 8
#include <fmt/format.h>
#include <pcre2.h>

namespace engine {

namespace {

using MatchData = std::unique_ptr<pcre2_match_data, decltype(&pcre2_match_data_free)>;

std::string MessageOf(int error) {
    std::string message(200, '\0');
    const int length = pcre2_get_error_message(error, reinterpret_cast<PCRE2_UCHAR*>(message.data()), 200);
    message.resize(length > 0 ? length : 0);
    return message;
}

// Returns whether there is a match at or after `start`. Giving up on a pattern that backtracks for too long
// is an error.
bool Find(const void* code, std::string_view text, std::size_t start, MatchData& data) {
    // The whole text is passed along with `start`, so that anchors and look-behinds still see what
    // comes before it.
    const int count =
        pcre2_match(static_cast<const pcre2_code*>(code), reinterpret_cast<PCRE2_SPTR>(text.data()),
                    text.size(), start, 0, data.get(), nullptr);
    if (count == PCRE2_ERROR_NOMATCH) return false;
    if (count < 0) throw RegexError(MessageOf(count));
    return true;
}

MatchData DataFor(const void* code) {
    return {pcre2_match_data_create_from_pattern(static_cast<const pcre2_code*>(code), nullptr),
            &pcre2_match_data_free};
}

Regex::Match MatchIn(std::string_view text, pcre2_match_data* data) {
    Regex::Match match;
    const std::size_t* ends = pcre2_get_ovector_pointer(data);
    for (std::size_t i = 0; i < pcre2_get_ovector_count(data); ++i) {
        const std::size_t start = ends[2 * i];
        // A group that took no part in the match is unset, which differs from one that matched an
        // empty text.
        const bool matched = start != PCRE2_UNSET;
        match.groups.push_back(
            {matched, matched ? start : 0,
             matched ? std::string(text.substr(start, ends[2 * i + 1] - start)) : std::string()});
    }
    match.start = match.groups[0].start;
    match.text = match.groups[0].text;
    return match;
}

// Skips continuation bytes, which have the form 10xxxxxx, so a search never starts inside a
// character. At the end of the text it returns a place beyond it, which ends the loop in
// `Matches`.
std::size_t NextCharacter(std::string_view text, std::size_t at) {
    do ++at;
    while (at < text.size() && (text[at] & 0xC0) == 0x80);
    return at;
}

}  // namespace

Regex::Regex(std::string_view pattern, Case letters) {
    const std::uint32_t options =
        PCRE2_UTF | PCRE2_UCP | PCRE2_MATCH_INVALID_UTF | (letters == Case::Ignore ? PCRE2_CASELESS : 0);
    int error = 0;
    std::size_t place = 0;
    pcre2_code* code = pcre2_compile(reinterpret_cast<PCRE2_SPTR>(pattern.data()), pattern.size(), options,
                                     &error, &place, nullptr);
    if (!code) throw RegexError(fmt::format("'{}': {} at {}", pattern, MessageOf(error), place));
    // The deleter holds the typed pointer, so the header needs no PCRE2 types. Copies of a Regex
    // share the code, and the last one frees it.
    _code = std::shared_ptr<const void>(code, [code](const void*) { pcre2_code_free(code); });
}

bool Regex::IsMatch(std::string_view text) const {
    MatchData data = DataFor(_code.get());
    return Find(_code.get(), text, 0, data);
}

std::vector<Regex::Match> Regex::Matches(std::string_view text) const {
    std::vector<Match> matches;
    MatchData data = DataFor(_code.get());
    for (std::size_t at = 0; at <= text.size() && Find(_code.get(), text, at, data);) {
        matches.push_back(MatchIn(text, data.get()));
        const Match& match = matches.back();
        const std::size_t end = match.start + match.text.size();
        // An empty match must move on by a character, or it would be found forever. "a*" in "ba"
        // matches empty at 0, "a" at 1 and empty at 2.
        at = match.text.empty() ? NextCharacter(text, end) : end;
    }
    return matches;
}

}  // namespace engine

#include "engine/render/text/LineBreaks.h"

#include <map>
#include <memory>
#include <stdexcept>
#include <unicode/brkiter.h>
#include <unicode/uchar.h>
#include <unicode/uscript.h>

#include "engine/render/text/Characters.h"

namespace engine {
namespace {

// Making a break iterator takes milliseconds, so they are cached.
icu::BreakIterator& LineBreaker(const std::string& language) {
    static std::map<std::string, std::unique_ptr<icu::BreakIterator>> breakers;
    auto& breaker = breakers[language];
    if (!breaker) {
        UErrorCode status = U_ZERO_ERROR;
        // Japanese breaks between phrases, not between any two characters.
        const std::string locale = language.starts_with("ja") ? "ja@lw=phrase" : language;
        breaker.reset(icu::BreakIterator::createLineInstance(icu::Locale(locale.c_str()), status));
        if (U_FAILURE(status))
            throw std::runtime_error(std::string("no line breaks: ") + u_errorName(status));
    }
    return *breaker;
}

bool IsHiragana(char32_t code) {
    return uscript_hasScript(static_cast<UChar32>(code), USCRIPT_HIRAGANA) != 0 && code != U'ー';
}

// The dictionary also cuts inside compounds and before the endings of verbs. A phrase really ends with a
// sign, with a particle, or where its ending meets the next word; the polite お and ご belong to that word.
bool EndsJapanesePhrase(char32_t last, char32_t next) {
    if (std::u32string_view(U" 、。・？！）」はがをにのもへ").contains(last)) return true;
    return IsHiragana(last) && last != U'お' && last != U'ご' && !IsHiragana(next);
}

bool ClingsToThePrevious(char32_t code) {
    const int kind = u_getIntPropertyValue(static_cast<UChar32>(code), UCHAR_LINE_BREAK);
    return kind == U_LB_CLOSE_PUNCTUATION || kind == U_LB_EXCLAMATION || kind == U_LB_NONSTARTER ||
           kind == U_LB_CONDITIONAL_JAPANESE_STARTER;
}

// Russian leaves no word of one letter at the end of a line, and begins none with a dash.
bool MayEndRussianLine(std::string_view before, std::string_view rest) {
    const std::string_view line = before.substr(0, before.find_last_not_of(' ') + 1);
    const std::string_view word = line.substr(line.find_last_of(" \n") + 1);
    if (word.empty()) return true;
    const auto [code, end] = CharacterAt(word, 0);
    return !(end == word.size() && u_isalpha(static_cast<UChar32>(code))) && !rest.starts_with("—");
}

bool MayBreak(std::string_view text, std::size_t at, std::string_view language) {
    const char32_t last = CharacterBefore(text, at);
    if (language.starts_with("ko")) return last == ' ';
    if (language.starts_with("ru")) return MayEndRussianLine(text.substr(0, at), text.substr(at));
    if (!language.starts_with("ja")) return true;
    return EndsJapanesePhrase(last, CharacterAt(text, at).code) && CanBeginLine(text.substr(at));
}

}  // namespace

std::vector<std::size_t> FindLineBreaks(std::string_view text, const std::string& language) {
    icu::BreakIterator& breaker = LineBreaker(language);
    UErrorCode status = U_ZERO_ERROR;
    const icu::LocalUTextPointer characters(
        utext_openUTF8(nullptr, text.data(), static_cast<std::int64_t>(text.size()), &status));
    breaker.setText(characters.getAlias(), status);
    std::vector<std::size_t> breaks;
    for (std::int32_t found = breaker.next(); found != icu::BreakIterator::DONE; found = breaker.next()) {
        const auto at = static_cast<std::size_t>(found);
        if (at < text.size() && MayBreak(text, at, language)) breaks.push_back(at);
    }
    return breaks;
}

bool CanBeginLine(std::string_view rest) {
    int letters = 0;
    for (std::size_t at = 0; at < rest.size() && rest[at] != '\n' && letters < 2;) {
        const auto [code, next] = CharacterAt(rest, at);
        if (at == 0 && ClingsToThePrevious(code)) return false;
        letters += u_isalnum(static_cast<UChar32>(code)) ? 1 : 0;
        at = next;
    }
    return letters == 2;
}

}  // namespace engine

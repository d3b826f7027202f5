#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Regex.h"

namespace social {

// A span of a text, in UTF-16 units.
struct CharRange {
    int Start = 0;
    int Length = 0;

    bool operator==(const CharRange&) const = default;
};

// What is wrong with a text, and where.
struct TextErrorInfo {
    std::string Message;
    std::vector<std::string> Args;
    std::vector<CharRange> RangeArray;
};

// Looks for one kind of fault in texts that players type.
class TextInspectorBase {
public:
    explicit TextInspectorBase(std::string errorMessage) : _errorMessage(std::move(errorMessage)) {}
    virtual ~TextInspectorBase() = default;

    // Returns nothing if the text passes.
    virtual std::optional<TextErrorInfo> Inspect(std::string_view text) const = 0;

protected:
    TextErrorInfo ErrorAt(std::vector<CharRange> ranges) const {
        return {_errorMessage, {}, std::move(ranges)};
    }

private:
    std::string _errorMessage;
};

// Reports as a fault all that the first group of a pattern matches.
class IsRegexMatchInspectorBase : public TextInspectorBase {
public:
    using TextInspectorBase::TextInspectorBase;

    virtual void Compile(std::string_view pattern, engine::Regex::Case letters) {
        _regex.emplace(pattern, letters);
    }
    std::optional<TextErrorInfo> Inspect(std::string_view text) const override { return Find(text, 1); }

protected:
    std::optional<TextErrorInfo> Find(std::string_view text, std::size_t group) const;

private:
    std::optional<engine::Regex> _regex;
};

// For each letter the characters that people type in its place.
using LookAlikes = std::map<std::string, std::string, std::less<>>;

// Finds bad words anywhere in a text: in any case, with look-alikes, and with joiners between their letters.
class BadWordInspector final : public IsRegexMatchInspectorBase {
public:
    // The joiners are ASCII characters; a hyphen must be the last of them.
    BadWordInspector(std::string joiners, std::string errorMessage)
        : IsRegexMatchInspectorBase(std::move(errorMessage)), _joiners(std::move(joiners)) {}

    // Each word is a piece of a regular expression.
    void RebuildRegex(const std::vector<std::string>& badWords, const LookAlikes& lookAlikes);
    std::optional<TextErrorInfo> Inspect(std::string_view text) const override;

private:
    std::string _joiners;
};

}  // namespace social

/*
 * Turns a stored text and the caller's arguments into the text to show. A simple text only goes
 * through FormatText. A text with case tags is rewritten once, in the constructor: a numbered
 * placeholder replaces the tag, and its word forms move to _cases. GetView then chooses a form for
 * each case and appends it to the arguments before formatting.
 */
#include "ui/localization/StringData.h"

#include <algorithm>

#include "engine/base/Text.h"

namespace ui {
namespace {

using namespace engine;

const Regex& ParamPattern() {
    static const Regex pattern(R"({(\d+)(:.+)?})");
    return pattern;
}

const Regex& CasePattern() {
    // Group 2 is the single digit of the deciding argument. Group 3 holds the forms, which cannot
    // contain a '#'.
    static const Regex pattern(R"((<#(\d):([^#]+?)#>)+?)");
    return pattern;
}

}  // namespace

std::string SimpleStringData::GetView(const std::vector<FormatValue>& args) const {
    return args.empty() ? value : FormatText(value, args);
}

bool CaseStringData::HasCases(std::string_view text) {
    return CasePattern().IsMatch(text);
}

CaseStringData::CaseStringData(std::string text, std::string_view selectionPattern)
    : BaseStringData(std::move(text)) {
    for (const std::string& pattern : Split(selectionPattern, ";")) _selectionPatterns.emplace_back(pattern);
    int highest = -1;
    for (const Regex::Match& match : ParamPattern().Matches(value)) {
        highest = std::max(highest, std::stoi(match.groups[1].text));
    }
    // A number may choose a word without standing in the text itself.
    for (const Regex::Match& match : CasePattern().Matches(value)) {
        highest = std::max(highest, std::stoi(match.groups[2].text));
    }
    // Each tag becomes one more argument after those of the caller.
    for (const Regex::Match& match : CasePattern().Matches(value)) {
        // In "{0} <#0:points;point#>" the highest number is 0, so the tag becomes "{1}" and the
        // text "{0} {1}". A second tag would get 2, as _cases has grown by one.
        const auto index = static_cast<std::size_t>(highest) + 1 + _cases.size();
        _cases.push_back({std::stoul(match.groups[2].text), Split(match.groups[3].text, ";")});
        value = Replace(value, match.text, "{" + std::to_string(index) + "}");
    }
}

std::string CaseStringData::GetView(const std::vector<FormatValue>& args) const {
    // Without arguments the text is returned unformatted, just as a simple text would be.
    if (args.empty()) return value;
    std::vector<FormatValue> all = args;
    // The forms follow directly after the caller's arguments, so the caller must pass exactly as
    // many as the text numbers: one for a highest number of 0.
    for (const Case& words : _cases) all.emplace_back(SelectForm(words, args.at(words.argIndex)));
    return FormatText(value, all);
}

const std::string& CaseStringData::SelectForm(const Case& words, const FormatValue& arg) const {
    const std::string input = arg.ToText();
    // With ".*;^1$" the input "1" fits both patterns, and the search from the back picks index 1,
    // "point". The input "5" fits only index 0, "points". A tag with too few forms makes at()
    // throw.
    for (std::size_t i = _selectionPatterns.size(); i-- > 0;) {
        if (_selectionPatterns[i].IsMatch(input)) return words.cases.at(i);
    }
    throw std::invalid_argument("Can't identify case.");
}

}  // namespace ui

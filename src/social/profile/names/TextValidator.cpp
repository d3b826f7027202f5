/*
 * Reads the bad words and the Russian look-alikes from the resources and compiles them into the
 * inspector while the validator is being built. Without the word list the constructor throws;
 * without the look-alikes the words are matched as they are written.
 */
#include "social/profile/names/TextValidator.h"

#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/Resources.h"
#include "social/profile/names/Letters.h"

namespace social {

namespace {

std::vector<std::string> FilledLines(std::string_view text) {
    std::vector<std::string> lines;
    for (const std::string& line : engine::Split(text, "\n")) {
        if (const std::string_view trimmed = engine::Trim(line); !trimmed.empty())
            lines.emplace_back(trimmed);
    }
    return lines;
}

// The line "a,@,4" maps "a" to "@4". A line "a,@4" throws, as "@4" is more than one letter, and so
// does a second line for "a".
LookAlikes ParseLookAlikes(std::string_view text) {
    LookAlikes table;
    for (const std::string& line : FilledLines(text)) {
        const std::vector<std::string> items = engine::Split(line, ",");
        const std::string& letter = items.front();
        // This has to be asked before the next line, which creates the entry.
        bool isSound = !letter.empty() && !table.contains(letter);
        std::string& others = table[letter];
        for (const std::string& item : items) {
            isSound = isSound && item == FirstLetter(item);
            if (item != letter) others += item;
        }
        if (!isSound) throw std::invalid_argument("a faulty line among the look-alikes: " + line);
    }
    return table;
}

}  // namespace

TextValidator::TextValidator(const engine::Resources& resources) {
    const std::optional<std::string> table = resources.Text(engine::FormatText(TranslitTemplate, {"ru"}));
    _inspector.RebuildRegex(FilledLines(resources.Text(BadWordsFile).value()),
                            ParseLookAlikes(table.value_or("")));
}

}  // namespace social

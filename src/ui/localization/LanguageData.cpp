/*
 * Reads a folder of text files into a table of keys and looks texts up in it. ReadLanguage first
 * gathers the lines of all files, then finds the pattern for word forms, and only then builds the
 * entries.
 */
#include "ui/localization/LanguageData.h"

#include <stdexcept>
#include <vector>

#include "engine/base/Text.h"
#include "engine/data/Files.h"

namespace ui {
namespace {

using namespace engine;

struct Line {
    std::string place;  // file and line number
    std::string key;
    std::string text;
};

// A file that cannot be read adds no lines. Blank lines and comments are counted too, so that a
// place in an error message matches the file.
void ReadLines(const std::string& path, std::vector<Line>& lines) {
    int number = 0;
    for (const std::string& line : Split(ReadText(path).value_or(""), "\n")) {
        ++number;
        const std::string_view content = Trim(line);
        if (content.empty() || content.starts_with('#')) continue;
        // Only the first '=' divides: "a = b = c" gives the key "a" and the text "b = c". Without
        // one, the whole line becomes the key and the text stays empty, which ReadLanguage
        // reports. Both limits keep substr from starting past the end, where it would throw.
        const std::size_t sign = std::min(content.find('='), content.size());
        lines.push_back({path + ":" + std::to_string(number), std::string(Trim(content.substr(0, sign))),
                         Replace(Trim(content.substr(std::min(sign + 1, content.size()))), "\\n", "\n")});
    }
}

}  // namespace

// Replaces the entry if the key exists already. A text with cases becomes a plain one when the
// language has no pattern.
void LanguageData::Add(std::string key, std::string text, std::string_view selectionPattern) {
    std::shared_ptr<const BaseStringData>& entry = Values[std::move(key)];
    if (!selectionPattern.empty() && CaseStringData::HasCases(text)) {
        entry = std::make_shared<CaseStringData>(std::move(text), selectionPattern);
    } else {
        entry = std::make_shared<SimpleStringData>(std::move(text));
    }
}

void LanguageData::FillFrom(const LanguageData& other) {
    // Insert skips keys that are here already. The new entries share their data with the other
    // language.
    Values.insert(other.Values.begin(), other.Values.end());
}

const BaseStringData* LanguageData::Find(std::string_view key) const {
    const auto found = Values.find(key);
    return found == Values.end() ? nullptr : found->second.get();
}

std::shared_ptr<const BaseStringData> LanguageData::Get(std::string_view key) const {
    const auto found = Values.find(key);
    return found == Values.end() ? std::make_shared<SimpleStringData>(GetRaw(key)) : found->second;
}

std::string LanguageData::GetRaw(std::string_view key) const {
    const BaseStringData* text = Find(key);
    return text ? text->GetValue() : "[" + std::string(key) + "]";
}

LanguageData ReadLanguage(const std::string& folder, std::string_view casesSelectionPattern) {
    std::vector<Line> lines;
    for (const std::string& file : ListFiles(folder)) ReadLines(folder + "/" + file, lines);
    // Needs a pass of its own, since the pattern may stand in a later file than the texts that
    // depend on it.
    std::string selectionPattern;
    for (const Line& line : lines) {
        if (line.key == casesSelectionPattern) selectionPattern = line.text;
    }
    LanguageData data;
    // Errors are gathered over all lines, so one run names every bad line.
    std::string errors;
    for (Line& line : lines) {
        if (line.key.empty() || line.text.empty()) {
            errors += line.place + ": this should read 'key = text'\n";
        } else if (data.Has(line.key)) {
            errors += line.place + ": '" + line.key + "' has a text already\n";
        } else {
            data.Add(std::move(line.key), std::move(line.text), selectionPattern);
        }
    }
    if (!errors.empty()) throw std::invalid_argument(errors);
    return data;
}

}  // namespace ui

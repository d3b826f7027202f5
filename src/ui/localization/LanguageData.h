#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/base/StringMap.h"
#include "ui/localization/StringData.h"

namespace ui {

// All texts of one language by their keys.
class LanguageData {
public:
    // The selection pattern of the language decides between the forms of its words.
    void Add(std::string key, std::string text, std::string_view selectionPattern);
    // Copies the texts that are missing here from the other language.
    void FillFrom(const LanguageData& other);

    bool Has(std::string_view key) const { return Values.contains(key); }
    // Returns null if there is no such text.
    const BaseStringData* Find(std::string_view key) const;
    // A missing text reads as its key in brackets.
    std::shared_ptr<const BaseStringData> Get(std::string_view key) const;
    std::string GetRaw(std::string_view key) const;

    engine::StringMap<std::shared_ptr<const BaseStringData>> Values;
};

// Reads the lines "key = text" of all files in a folder; "#" begins a comment. Throws an error that names
// each line that makes no sense or gives a second text to a key.
LanguageData ReadLanguage(const std::string& folder, std::string_view casesSelectionPattern);

}  // namespace ui

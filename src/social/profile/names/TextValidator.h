#pragma once

#include "social/profile/names/TextInspectors.h"

namespace engine {
class Resources;
}

namespace social {

// Keeps bad words out of what other players get to read. Words are found inside other words, so the list in
// `assets/BadWords.txt` must hold nothing that is part of an honest name.
class TextValidator {
public:
    static constexpr const char* BadWordsFile = "BadWords";
    // Each line has a letter and its look-alikes, with commas between.
    static constexpr const char* TranslitTemplate = "translit_{0}";

    // Throws if the table of look-alikes is faulty.
    explicit TextValidator(const engine::Resources& resources);

    // Returns true if the text holds no bad word.
    bool ValidateText(std::string_view text) const { return !_inspector.Inspect(text); }

private:
    BadWordInspector _inspector{"_-", ""};
};

}  // namespace social

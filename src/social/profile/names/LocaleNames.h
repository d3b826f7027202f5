#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "ui/localization/Language.h"

namespace engine {
class Resources;
}

namespace social {

// Returns the name pattern for a player who has chosen no name, with {0} for a number.
const char* DefaultNameFormat(ui::Language language);

// First names and surnames of one gender. Each list begins again when an index is past its end.
struct NamePartsCollection {
    std::vector<std::string> Names;
    std::vector<std::string> Surnames;

    std::size_t Count() const { return std::min(Names.size(), Surnames.size()); }
    std::pair<std::string, std::string> operator[](std::size_t index) const {
        return {Names[index % Names.size()], Surnames[index % Surnames.size()]};
    }
};

struct NicknamesCollection {
    std::vector<std::string> Nicknames;

    std::size_t Count() const { return Nicknames.size(); }
    const std::string& operator[](std::size_t index) const { return Nicknames[index % Nicknames.size()]; }
};

// What the names of bots are made of in one language: `assets/Names/English_bot_names.json`.
struct LocaleNames {
    // The names in one script. A list that is there is not empty.
    struct Writing {
        std::optional<NamePartsCollection> Male;
        std::optional<NamePartsCollection> Female;
        std::optional<NicknamesCollection> Nicknames;
    };

    // A language without names of its own gets the English ones.
    static LocaleNames Load(const engine::Resources& resources, ui::Language language);
    static LocaleNames Parse(std::string_view json, ui::Language language);

    // Returns whether some list has no entry of its own for this index.
    bool IsExhausted(std::size_t index) const;
    // The same seed always gives the same order.
    void Shuffle(int seed);

    ui::Language Language = ui::Language::English;
    std::vector<Writing> Writings;
};

}  // namespace social

/*
 * Reads the bots' names of a language from JSON and puts them in a repeatable order. Load finds
 * the text and Parse turns it into writings, in which a list without content is absent. Shuffle
 * then orders the lists by a seed, and IsExhausted tells whether an index has run past one of
 * them.
 */
#include "social/profile/names/LocaleNames.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/data/Resources.h"
#include "engine/data/json/JsonNode.h"

namespace social {

namespace {

std::optional<NamePartsCollection> ReadNameParts(const engine::JsonNode& gender) {
    const std::string names = gender["names"].Value();
    const std::string surnames = gender["surnames"].Value();
    // One list without the other makes no pair, so both are dropped. This also keeps empty lists
    // away from the modulo in operator[].
    if (names.empty() || surnames.empty()) return std::nullopt;
    return NamePartsCollection{engine::Split(names, ","), engine::Split(surnames, ",")};
}

std::optional<NicknamesCollection> ReadNicknames(const std::string& nicknames) {
    if (nicknames.empty()) return std::nullopt;
    return NicknamesCollection{engine::Split(nicknames, ",")};
}

}  // namespace

const char* DefaultNameFormat(ui::Language language) {
    return language == ui::Language::Russian ? "Игрок_{0}" : "Player_{0}";
}

LocaleNames LocaleNames::Load(const engine::Resources& resources, ui::Language language) {
    const std::string& name = engine::EnumExtensions<ui::Language>::ToString(language);
    std::optional<std::string> json = resources.Text("Names/" + name + "_bot_names");
    if (!json) json = resources.Text("Names/English_bot_names");
    // The requested language is kept even with the English names, so DefaultName still uses its
    // own format and NamesGenerator does not load again for each name. Without the English text
    // too, value() throws.
    return Parse(json.value(), language);
}

LocaleNames LocaleNames::Parse(std::string_view json, ui::Language language) {
    LocaleNames names{.Language = language};
    for (const engine::JsonNode& writing : engine::JsonNode::Parse(json).Children()) {
        names.Writings.push_back({ReadNameParts(writing["male"]), ReadNameParts(writing["female"]),
                                  ReadNicknames(writing["nicknames"].Value())});
    }
    return names;
}

bool LocaleNames::IsExhausted(std::size_t index) const {
    // An absent list never counts as ended. With 3 names and 5 surnames Count is 3, so index 2 is
    // still fine and index 3 is not.
    const auto endsBefore = [index](const auto& list) { return list && list->Count() <= index; };
    return std::ranges::any_of(Writings, [&](const Writing& writing) {
        return endsBefore(writing.Male) || endsBefore(writing.Female) || endsBefore(writing.Nicknames);
    });
}

void LocaleNames::Shuffle(int seed) {
    // One generator serves all lists in turn, so another order of these calls would change the
    // result for a given seed.
    engine::Random random(static_cast<std::uint64_t>(seed));
    const auto shuffle = [&](std::optional<NamePartsCollection>& parts) {
        if (!parts) return;
        random.Shuffle(parts->Names);
        random.Shuffle(parts->Surnames);
    };
    for (Writing& writing : Writings) {
        shuffle(writing.Male);
        shuffle(writing.Female);
        if (writing.Nicknames) random.Shuffle(writing.Nicknames->Nicknames);
    }
}

}  // namespace social

#pragma once

#include <optional>
#include <string>

#include "data/storage/ValueContainers.h"
#include "social/profile/names/LocaleNames.h"
#include "social/profile/names/NameTemplates.h"

namespace ui {
class IActualLanguageProvider;
}

namespace social {

// Gives bots names that look like those of real players. It walks through shuffled lists, also over restarts,
// so names do not come back soon; and it never writes two names in a row in the same way.
class NamesGenerator {
public:
    static constexpr double DefaultNameChance = 0.1;
    static constexpr double NicknameChance = 0.4;

    NamesGenerator(data::INullableValueContainer<int>& seed, data::IValueContainer<int>& index,
                   const ui::IActualLanguageProvider& language, const engine::Resources& resources)
        : _seed(seed), _index(index), _language(language), _resources(resources) {}

    std::string GenerateNext(Gender gender);

private:
    void Load(ui::Language language);
    std::optional<std::string> TryAny(Gender gender);
    std::optional<std::string> Try(NameTemplate* nameTemplate, Gender gender);

    data::INullableValueContainer<int>& _seed;
    data::IValueContainer<int>& _index;
    const ui::IActualLanguageProvider& _language;
    const engine::Resources& _resources;
    std::optional<LocaleNames> _names;
    NameTemplate* _lastTemplate = nullptr;
};

}  // namespace social

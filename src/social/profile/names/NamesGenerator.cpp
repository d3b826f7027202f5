/*
 * Gives bots one name after another, changing the style each time. GenerateNext loads the names
 * when the language changes, then lets TryAny choose a template until one yields a name. Try
 * advances the index and remembers the template that worked. Seed and index belong together: the
 * seed fixes the order of the lists, and the index tells how far they are used up.
 */
#include "social/profile/names/NamesGenerator.h"

#include "engine/base/DateTime.h"
#include "engine/base/Random.h"
#include "ui/localization/ILocalization.h"

namespace social {

namespace {

int SeedFromClock() {
    // The milliseconds do not fit into a 32-bit int; the cast keeps the low bits, which change
    // from call to call.
    return static_cast<int>(engine::DateTime::UtcNow().ToUnixMilliseconds());
}

}  // namespace

std::string NamesGenerator::GenerateNext(Gender gender) {
    const ui::Language language = _language.GetActualLanguage();
    if (!_names || _names->Language != language) Load(language);
    // A template may give none, such as nicknames in a language without them, and then the draw is
    // repeated.
    for (;;) {
        if (std::optional<std::string> name = TryAny(gender)) return std::move(*name);
    }
}

void NamesGenerator::Load(ui::Language language) {
    _names = LocaleNames::Load(_resources, language);
    // A damaged index below 0 counts as past the end.
    if (_names->IsExhausted(static_cast<std::size_t>(_index.Value()))) {
        // A new seed gives a new order, so starting again at 0 does not repeat the old sequence.
        _seed.SetValue(SeedFromClock());
        _index.SetValue(0);
    } else if (!_seed.HasValue()) {
        _seed.SetValue(SeedFromClock());
    }
    // The lists come fresh from the resources, so the same seed restores the order that the index
    // refers to.
    _names->Shuffle(_seed);
}

std::optional<std::string> NamesGenerator::TryAny(Gender gender) {
    engine::Random& random = engine::Random::Shared();
    if (_lastTemplate != DefaultName && random.Value() < DefaultNameChance) return Try(DefaultName, gender);
    // Reached only if no default name was drawn, so NicknameChance applies to what is left.
    if (_lastTemplate != NicknameTemplate && random.Value() < NicknameChance) {
        return Try(NicknameTemplate, gender);
    }
    constexpr int Count = OrdinaryNameTemplates.size();
    const int start = random.Range(0, Count);
    for (int i = 0; i < Count; ++i) {
        // With 7 templates and start 5 the order is 5, 6, 0 and so on up to 4.
        NameTemplate* ordinary = OrdinaryNameTemplates[(start + i) % Count];
        if (ordinary == _lastTemplate) continue;
        if (std::optional<std::string> name = Try(ordinary, gender)) return name;
    }
    return std::nullopt;
}

// Every attempt uses up an index.
std::optional<std::string> NamesGenerator::Try(NameTemplate* nameTemplate, Gender gender) {
    const int index = _index;
    _index.SetValue(index + 1);
    // The end of the lists is checked only in Load; until then a larger index wraps round inside
    // them.
    std::optional<std::string> name = nameTemplate(*_names, gender, static_cast<std::size_t>(index));
    if (name) _lastTemplate = nameTemplate;
    return name;
}

}  // namespace social

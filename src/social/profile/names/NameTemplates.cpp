/*
 * Makes bot names in several styles from the entries of a LocaleNames. The templates with a first
 * name go through NameAndSurname, which picks a random writing and takes the pair at the index,
 * and then change its case or add to it. NicknameTemplate searches the writings for a list of
 * nicknames, and DefaultName needs only the language. The writing and the numbers are drawn from
 * the shared generator, so the same index can give different names.
 */
#include "social/profile/names/NameTemplates.h"

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "social/profile/names/Letters.h"
#include "social/profile/names/LocaleNames.h"

namespace social {

namespace {

std::size_t RandomWriting(const LocaleNames& names) {
    const int count = static_cast<int>(names.Writings.size());
    // The upper bound is excluded, so 2 writings give 0 or 1. Without writings the result is 0,
    // and at() in NameAndSurname throws.
    return count > 1 ? engine::Random::Shared().Range(0, count) : 0;
}

std::pair<std::string, std::string> NameAndSurname(const LocaleNames& names, Gender gender,
                                                   std::size_t index) {
    const LocaleNames::Writing& writing = names.Writings.at(RandomWriting(names));
    // Every gender but Male reads the female list. If the writing lacks the list, value() throws.
    return (gender == Gender::Male ? writing.Male : writing.Female).value()[index];
}

}  // namespace

std::optional<std::string> NameWithNumbers(const LocaleNames& names, Gender gender, std::size_t index) {
    if (gender == Gender::None) return std::nullopt;
    const std::string name = NameAndSurname(names, gender, index).first;
    // Adds 1 to 99, as the upper bound is excluded.
    return name + std::to_string(engine::Random::Shared().Range(1, 100));
}

std::optional<std::string> NameSurnameTemplate(const LocaleNames& names, Gender gender, std::size_t index) {
    const auto [name, surname] = NameAndSurname(names, gender, index);
    return name + " " + surname;
}

std::optional<std::string> NameLowercaseSurname(const LocaleNames& names, Gender gender, std::size_t index) {
    const auto [name, surname] = NameAndSurname(names, gender, index);
    return name + " " + engine::ToLower(surname);
}

std::optional<std::string> LowercaseNameSurname(const LocaleNames& names, Gender gender, std::size_t index) {
    const auto [name, surname] = NameAndSurname(names, gender, index);
    return engine::ToLower(name) + " " + surname;
}

std::optional<std::string> NameFirstLetterOfSurname(const LocaleNames& names, Gender gender,
                                                    std::size_t index) {
    const auto [name, surname] = NameAndSurname(names, gender, index);
    // FirstLetter takes a whole UTF-8 character, so a Cyrillic initial keeps both of its bytes.
    return name + " " + std::string(FirstLetter(surname)) + " ";
}

std::optional<std::string> LowercaseName(const LocaleNames& names, Gender gender, std::size_t index) {
    return engine::ToLower(NameAndSurname(names, gender, index).first);
}

std::optional<std::string> UppercaseName(const LocaleNames& names, Gender gender, std::size_t index) {
    return engine::ToUpper(NameAndSurname(names, gender, index).first);
}

std::optional<std::string> NicknameTemplate(const LocaleNames& names, Gender, std::size_t index) {
    // Starts at a random writing and goes round once: with 2 writings and start 1 it looks at 1,
    // then 0.
    const std::size_t start = RandomWriting(names);
    for (std::size_t i = 0; i < names.Writings.size(); ++i) {
        const auto& nicknames = names.Writings[(start + i) % names.Writings.size()].Nicknames;
        if (nicknames) return (*nicknames)[index];
    }
    return std::nullopt;
}

std::optional<std::string> DefaultName(const LocaleNames& names, Gender, std::size_t) {
    // Gives 1000 to 9999, so the number has four digits.
    const int number = engine::Random::Shared().Range(1000, 10000);
    return engine::FormatText(DefaultNameFormat(names.Language), {std::to_string(number)});
}

}  // namespace social

#pragma once

#include <array>
#include <optional>
#include <string>

#include "social/profile/Gender.h"

namespace social {

struct LocaleNames;

// One of the ways in which people write their names. It makes a name of the entries at an index, or none.
using NameTemplate = std::optional<std::string>(const LocaleNames& names, Gender gender, std::size_t index);

NameTemplate NameWithNumbers;           // Anna42; none without a gender
NameTemplate NameSurnameTemplate;       // Anna Smith
NameTemplate NameLowercaseSurname;      // Anna smith
NameTemplate LowercaseNameSurname;      // anna Smith
NameTemplate NameFirstLetterOfSurname;  // Anna S, with a space behind it
NameTemplate LowercaseName;             // anna
NameTemplate UppercaseName;             // ANNA
NameTemplate NicknameTemplate;          // none if the language has no nicknames
NameTemplate DefaultName;               // Player_4711

inline constexpr std::array OrdinaryNameTemplates = {
    NameWithNumbers,          NameSurnameTemplate, NameLowercaseSurname, LowercaseNameSurname,
    NameFirstLetterOfSurname, LowercaseName,       UppercaseName};

}  // namespace social

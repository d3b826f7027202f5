#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace social {

enum class NameValidationResult { Valid, Invalid, TooShort, TooLong, ForbiddenSymbols, ForbiddenWords };

// Decides what a profile may hold.
class IProfileValidator {
public:
    virtual ~IProfileValidator() = default;
    // A missing name is `Invalid`. Spaces at the ends count as letters.
    virtual NameValidationResult ValidateName(std::optional<std::string_view> name) const = 0;
    // These return the id if it is known, else a random skin or the default avatar.
    virtual std::string ValidateSkin(std::string_view id) const = 0;
    virtual std::string ValidateAvatar(std::string_view id) const = 0;
    // Names consist of letters, digits, underscores, hyphens and spaces.
    virtual bool ContainsSpecialCharacters(std::string_view text) const = 0;
};

}  // namespace social

#include "social/profile/ProfileValidator.h"

#include "engine/base/Text.h"
#include "services/analytics/IAppsflyerManager.h"
#include "social/profile/IProfileFactory.h"
#include "social/profile/ProfileConfig.h"
#include "social/profile/names/PlayerNameGenerator.h"
#include "social/profile/names/TextValidator.h"

namespace social {

// The vowel signs of Hindi and its neighbours are spacing marks, \p{Mc}.
ProfileValidator::ProfileValidator(const ProfileConfig& config, IProfileFactory& factory,
                                   const TextValidator& textValidator)
    : _config(config),
      _factory(factory),
      _textValidator(textValidator),
      _plainText(R"([\p{L}\p{Nd}\p{Mn}\p{Mc}\p{Pc} -]*)") {}

NameValidationResult ProfileValidator::ValidateName(std::optional<std::string_view> name) const {
    if (!name) return NameValidationResult::Invalid;
    const int length = engine::Utf16Length(*name);
    if (length < IProfile::MinNameLength) return NameValidationResult::TooShort;
    if (length > IProfile::MaxNameLength) return NameValidationResult::TooLong;
    if (ContainsSpecialCharacters(*name)) return NameValidationResult::ForbiddenSymbols;
    if (!_textValidator.ValidateText(*name)) return NameValidationResult::ForbiddenWords;
    return NameValidationResult::Valid;
}

std::string ProfileValidator::ValidateSkin(std::string_view id) const {
    return _config.HasSkin(id) ? std::string(id) : _factory.GetRandomSkin();
}

std::string ProfileValidator::ValidateAvatar(std::string_view id) const {
    return _config.GetAvatarById(id).ID;
}

// A search for other characters would pass over bytes that are no UTF-8.
bool ProfileValidator::ContainsSpecialCharacters(std::string_view text) const {
    const auto plainRuns = _plainText.Matches(text);
    return plainRuns.empty() || plainRuns.front().text != text;
}

ValidateProfileCommand::ValidateProfileCommand(IProfile& profile, IProfileValidator& validator,
                                               IDefaultNameGenerator& names,
                                               analytics::IAppsflyerManager& attribution)
    : _profile(profile), _validator(validator), _names(names), _attribution(attribution) {
    profile.Changed.Subscribe(this, &ValidateProfileCommand::RepairIfLoaded);
}

void ValidateProfileCommand::Execute() {
    std::string name = _profile.Name();
    // Many players have the name without an id, and the id may have come since.
    if (_validator.ValidateName(name) != NameValidationResult::Valid || name == _names.GetNameWithoutId())
        name = _names.GetDefaultName();
    const std::string skin = _validator.ValidateSkin(_profile.SkinID());
    const std::string avatar = _validator.ValidateAvatar(_profile.AvatarID());
    _profile.Update(name, avatar, skin);
}

void ValidateProfileCommand::OnAppLoaded() {
    _isAppLoaded = true;
    Execute();
    _attribution.WhenIdKnown(this, [this](const std::string&) { Execute(); });
}

// While the game loads, the device's id may not be known yet, and the default name needs it.
void ValidateProfileCommand::RepairIfLoaded() {
    if (_isAppLoaded) Execute();
}

}  // namespace social

#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "engine/base/Owner.h"
#include "engine/base/Regex.h"
#include "social/profile/IProfileValidator.h"

namespace analytics {
class IAppsflyerManager;
}

namespace social {

class IDefaultNameGenerator;
class IProfile;
class IProfileFactory;
class ProfileConfig;
class TextValidator;

// Checks names by length, characters and words, and avatars and skins by the `ProfileConfig`.
class ProfileValidator final : public IProfileValidator {
public:
    ProfileValidator(const ProfileConfig& config, IProfileFactory& factory,
                     const TextValidator& textValidator);

    NameValidationResult ValidateName(std::optional<std::string_view> name) const override;
    std::string ValidateSkin(std::string_view id) const override;
    std::string ValidateAvatar(std::string_view id) const override;
    bool ContainsSpecialCharacters(std::string_view text) const override;

private:
    const ProfileConfig& _config;
    IProfileFactory& _factory;
    const TextValidator& _textValidator;
    engine::Regex _plainText;
};

// Repairs the player's profile at each start and whenever the cloud may have brought another one. This is
// also how a new player gets a name and a look.
class ValidateProfileCommand final : public core::IAppLoadedListener,
                                     public data::IRemoteStorageSyncListener,
                                     public engine::Owner {
public:
    ValidateProfileCommand(IProfile& profile, IProfileValidator& validator, IDefaultNameGenerator& names,
                           analytics::IAppsflyerManager& attribution);

    void Execute();

    void OnAppLoaded() override;
    void OnRemoteStorageSynced() override { RepairIfLoaded(); }
    // The profile may have been read before another part failed.
    void OnSyncFailed() override { RepairIfLoaded(); }

private:
    void RepairIfLoaded();

    IProfile& _profile;
    IProfileValidator& _validator;
    IDefaultNameGenerator& _names;
    analytics::IAppsflyerManager& _attribution;
    bool _isAppLoaded = false;
};

}  // namespace social

/*
 * Builds bot profiles from the injected config, language and random source, together with a names
 * generator of its own.
 */
#pragma once

#include "social/profile/IProfileFactory.h"
#include "social/profile/names/NamesGenerator.h"

namespace core {
class IRandomManager;
}
namespace data {
class IDatabase;
}

namespace social {

class ProfileConfig;

// Gives a bot a gender, then a name and a face of that gender, and a skin.
class ProfileFactory final : public IProfileFactory {
public:
    ProfileFactory(data::IDatabase& database, const ProfileConfig& config,
                   ui::IActualLanguageProvider& language, core::IRandomManager& random,
                   const engine::Resources& resources);

    // The tuple is unpacked by position into the constructor of `ProfileData`. All three parts are
    // strings, so a changed order would still compile but mix them up.
    ProfileData GetRandomProfile() override { return std::make_from_tuple<ProfileData>(GetRandom()); }
    std::tuple<std::string, std::string, std::string> GetRandom() override;
    std::string GetRandomAvatar() override;
    std::string GetRandomAvatar(Gender gender) override;
    std::string GetRandomSkin() override;

private:
    // These references are not owned and must outlive the factory.
    const ProfileConfig& _config;
    ui::IActualLanguageProvider& _language;
    core::IRandomManager& _random;
    NamesGenerator _names;
};

}  // namespace social

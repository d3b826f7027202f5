#pragma once

#include <string>
#include <tuple>

#include "social/profile/Gender.h"
#include "social/profile/IProfile.h"

namespace social {

// Invents the profiles of simulated rivals. All ids are those of `ProfileConfig`.
class IProfileFactory {
public:
    virtual ~IProfileFactory() = default;
    virtual ProfileData GetRandomProfile() = 0;
    // Returns a random profile as name, avatar id and skin id.
    virtual std::tuple<std::string, std::string, std::string> GetRandom() = 0;
    virtual std::string GetRandomAvatar() = 0;
    virtual std::string GetRandomAvatar(Gender gender) = 0;
    // Returns an empty text if there are no skins.
    virtual std::string GetRandomSkin() = 0;
};

}  // namespace social

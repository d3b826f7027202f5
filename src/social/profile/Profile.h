#pragma once

#include "social/profile/IProfile.h"

namespace analytics {
class AnalyticEvents;
class IAppsflyerManager;
}  // namespace analytics
namespace data {
class IDatabase;
}

namespace social {

class ProfileStorage;

// Keeps the player's profile in its storage and reports each change of it, also one made by the cloud.
class Profile final : public IProfile, public engine::Owner {
public:
    Profile(data::IDatabase& database, analytics::IAppsflyerManager& attribution,
            analytics::AnalyticEvents& analytics);

    std::string ID() const override;
    std::string Name() const override;
    std::string AvatarID() const override;
    std::string SkinID() const override;

    void SetName(std::string_view name) override { Update(name, {}, {}); }
    void SetAvatarID(std::string_view id) override { Update({}, id, {}); }
    void SetSkinID(std::string_view id) override { Update({}, {}, id); }
    bool Update(std::string_view name, std::string_view avatarId, std::string_view skinId) override;
    bool Choose(std::string_view name, std::string_view avatarId, std::string_view skinId) override;

private:
    ProfileStorage& _storage;
    analytics::IAppsflyerManager& _attribution;
};

}  // namespace social

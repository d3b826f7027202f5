#pragma once

#include <string>
#include <string_view>

#include "engine/base/Event.h"

namespace social {

// The name and the look of a player or a bot. The ids are those of `ProfileConfig`.
class IProfileData {
public:
    virtual ~IProfileData() = default;
    virtual std::string Name() const = 0;
    virtual std::string AvatarID() const = 0;
    virtual std::string SkinID() const = 0;
    virtual void SetName(std::string_view name) = 0;
    virtual void SetAvatarID(std::string_view id) = 0;
    virtual void SetSkinID(std::string_view id) = 0;
};

// The profile of a bot or of another player, as a plain value.
class ProfileData final : public IProfileData {
public:
    ProfileData() = default;
    ProfileData(std::string name, std::string avatarId, std::string skinId)
        : _name(std::move(name)), _avatarId(std::move(avatarId)), _skinId(std::move(skinId)) {}

    std::string Name() const override { return _name; }
    std::string AvatarID() const override { return _avatarId; }
    std::string SkinID() const override { return _skinId; }
    void SetName(std::string_view name) override { _name = name; }
    void SetAvatarID(std::string_view id) override { _avatarId = id; }
    void SetSkinID(std::string_view id) override { _skinId = id; }

private:
    std::string _name;
    std::string _avatarId;
    std::string _skinId;
};

// The player's own profile. A blank text never replaces one of its values.
class IProfile : public IProfileData {
public:
    // The lengths are in UTF-16 units.
    static constexpr int MinNameLength = 3;
    static constexpr int MaxNameLength = 16;

    // A restore from the cloud does not raise this; the sync listeners hear of that.
    engine::Event<> Changed;

    // Returns the id of the device, by which events tell the player from the bots.
    virtual std::string ID() const = 0;
    // Returns whether anything changed, and then raises `Changed` once.
    virtual bool Update(std::string_view name, std::string_view avatarId, std::string_view skinId) = 0;
    // Does the same for what the player himself has chosen. His other devices take that over.
    virtual bool Choose(std::string_view name, std::string_view avatarId, std::string_view skinId) = 0;
};

}  // namespace social

#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Owner.h"
#include "engine/render/Sprite.h"
#include "social/profile/Gender.h"

namespace social {

// A face in five layers, which a skin colours.
struct Avatar {
    std::string ID;
    std::shared_ptr<const engine::Sprite> Face, FaceSecondary, Hair, Clothes, Background;
    social::Gender Gender = Gender::None;

    static void Fields(auto& f) {
        f("ID", &Avatar::ID);
        f("Face", &Avatar::Face);
        f("FaceSecondary", &Avatar::FaceSecondary);
        f("Hair", &Avatar::Hair);
        f("Clothes", &Avatar::Clothes);
        f("Background", &Avatar::Background);
        f("Gender", &Avatar::Gender);
    }
};

struct Skin {
    std::string ID;
    engine::Color Color, SecondaryColor, HairColor, ClothesColor, BackgroundColor;

    static void Fields(auto& f) {
        f("ID", &Skin::ID);
        f("Color", &Skin::Color);
        f("SecondaryColor", &Skin::SecondaryColor);
        f("HairColor", &Skin::HairColor);
        f("ClothesColor", &Skin::ClothesColor);
        f("BackgroundColor", &Skin::BackgroundColor);
    }
};

// The frame around an avatar.
struct AvatarBorder {
    std::string ID;
    std::shared_ptr<const engine::Sprite> Border;
    engine::Color InnerShadowColor, BorderShadowColor;

    static void Fields(auto& f) {
        f("ID", &AvatarBorder::ID);
        f("Border", &AvatarBorder::Border);
        f("InnerShadowColor", &AvatarBorder::InnerShadowColor);
        f("BorderShadowColor", &AvatarBorder::BorderShadowColor);
    }
};

// How players and bots can look: `assets/settings/ProfileConfig.xml`. It must hold an avatar and a skin.
class ProfileConfig final : public engine::Owner {
public:
    static void Fields(auto& f) {
        f("Avatars", &ProfileConfig::Avatars);
        f("Skins", &ProfileConfig::Skins);
        f("DefaultAvatarIndex", &ProfileConfig::_defaultAvatarIndex);
        f("DefaultSkinIndex", &ProfileConfig::_defaultSkinIndex);
        f("DefaultBorder", &ProfileConfig::DefaultBorder);
        f("BadgeBorder", &ProfileConfig::BadgeBorder);
        f("PlayerBorder", &ProfileConfig::PlayerBorder);
        f("EnemyBorder", &ProfileConfig::EnemyBorder);
    }

    std::vector<Avatar> Avatars;
    std::vector<Skin> Skins;
    AvatarBorder DefaultBorder;
    AvatarBorder BadgeBorder;  // goes with the badge; the player's own avatar has both
    // These are the borders of the two sides of a battle, when they have no badge.
    AvatarBorder PlayerBorder;
    AvatarBorder EnemyBorder;

    const Avatar& DefaultAvatar() const;
    const Skin& DefaultSkin() const;

    // An unknown id gives the default.
    const Avatar& GetAvatarById(std::string_view id) const;
    const Skin& GetSkinById(std::string_view id) const;

    // Returns null for an unknown id.
    const Avatar* FindAvatar(std::string_view id) const;
    const Skin* FindSkin(std::string_view id) const;
    bool HasAvatar(std::string_view id) const { return FindAvatar(id) != nullptr; }
    bool HasSkin(std::string_view id) const { return FindSkin(id) != nullptr; }

private:
    int _defaultAvatarIndex = 0;
    int _defaultSkinIndex = 0;
};

}  // namespace social

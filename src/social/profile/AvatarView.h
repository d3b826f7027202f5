#pragma once

#include "engine/scene/Component.h"

namespace engine {
class Image;
}

namespace social {

struct Avatar;
struct AvatarBorder;
class IProfile;
class IProfileData;
class ProfileConfig;
struct Skin;

// Draws the face of a player or a bot. Its template is `social/profile/Avatar`, in any size.
class AvatarView : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_face", &AvatarView::_face);
        f("_faceSecondary", &AvatarView::_faceSecondary);
        f("_hair", &AvatarView::_hair);
        f("_clothes", &AvatarView::_clothes);
        f("_background", &AvatarView::_background);
        f.Inject(&AvatarView::_config);
    }

    void SetAvatar(const Avatar& avatar);
    void SetSkin(const Skin& skin);
    // Sets the face and its colours by the ids in the profile.
    void Show(const IProfileData& profile);

private:
    engine::Ref<engine::Image> _face;
    engine::Ref<engine::Image> _faceSecondary;
    engine::Ref<engine::Image> _hair;
    engine::Ref<engine::Image> _clothes;
    engine::Ref<engine::Image> _background;
    const ProfileConfig* _config = nullptr;
};

// An avatar in a frame: `social/profile/AvatarWithBorder`. The player's own has the `BadgeBorder` and the
// badge.
class AvatarViewWithBorder final : public AvatarView {
public:
    static void Fields(auto& f) {
        AvatarView::Fields(f);
        f("_border", &AvatarViewWithBorder::_border);
        f("_innerShadow", &AvatarViewWithBorder::_innerShadow);
        f("_borderShadow", &AvatarViewWithBorder::_borderShadow);
        f("_badge", &AvatarViewWithBorder::_badge);
    }

    void SetBorder(const AvatarBorder& border);
    void SetBadge(bool isShown);

private:
    engine::Ref<engine::Image> _border;
    engine::Ref<engine::Image> _innerShadow;
    engine::Ref<engine::Image> _borderShadow;
    engine::Ref<engine::Node> _badge;
};

// Gives the avatar view on its node the player's own look.
class AvatarViewController final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f.Inject(&AvatarViewController::_profile);
    }

private:
    void WhenCreated() override;
    void WhenEnabled() override { Show(); }
    void Show();

    IProfile* _profile = nullptr;
};

}  // namespace social

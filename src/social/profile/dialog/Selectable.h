/*
 * Provides the buttons of the profile dialog's lists, one kind for avatars and one for skin
 * colours. Init puts an entry on the button. A tap only calls ClickHandler, and whoever owns the
 * list must then call SetSelected on all its items, so that a single outline remains.
 */
#pragma once

#include <functional>

#include "engine/scene/Node.h"
#include "social/profile/AvatarView.h"
#include "social/profile/ProfileConfig.h"
#include "ui/kit/buttons/BaseButton.h"

namespace social {

// One of several things to pick from; the picked one has an outline.
template <class Entry>
class Selectable : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_outline", &Selectable::_outline);
    }

    // May be empty, and a tap then has no effect.
    std::function<void()> ClickHandler;

    virtual void Init(const Entry& entry) = 0;
    void SetSelected(bool isSelected) { _outline->SetActive(isSelected); }
    void OnClick() override {
        if (ClickHandler) ClickHandler();
    }

private:
    engine::Ref<engine::Node> _outline;
};

class AvatarSelection final : public Selectable<Avatar> {
public:
    static void Fields(auto& f) {
        Selectable::Fields(f);
        f("_avatarView", &AvatarSelection::_avatarView);
    }

    void Init(const Avatar& avatar) override { _avatarView->SetAvatar(avatar); }
    // Separate from Init, because the skin can change while the avatar stays the same.
    void SetSkin(const Skin& skin) { _avatarView->SetSkin(skin); }

private:
    engine::Ref<AvatarView> _avatarView;
};

class SkinSelection final : public Selectable<Skin> {
public:
    static void Fields(auto& f) {
        Selectable::Fields(f);
        f("_image", &SkinSelection::_image);
    }

    void Init(const Skin& skin) override { _image->SetColor(skin.Color); }

private:
    engine::Ref<engine::Graphic> _image;
};

}  // namespace social

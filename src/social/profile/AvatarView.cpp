/*
 * Paints an avatar from two independent config entries: one gives the sprites of the five layers,
 * the other their colours, so any skin goes with any avatar. The controller repaints the view when
 * the profile raises its change event, and also on being enabled, which picks up a change that
 * raised no event.
 */
#include "social/profile/AvatarView.h"

#include "engine/scene/Node.h"
#include "engine/ui/Image.h"
#include "social/profile/IProfile.h"
#include "social/profile/ProfileConfig.h"

namespace social {

void AvatarView::SetAvatar(const Avatar& avatar) {
    _face->SetSprite(avatar.Face);
    _faceSecondary->SetSprite(avatar.FaceSecondary);
    _hair->SetSprite(avatar.Hair);
    _clothes->SetSprite(avatar.Clothes);
    _background->SetSprite(avatar.Background);
}

void AvatarView::SetSkin(const Skin& skin) {
    _face->SetColor(skin.Color);
    _faceSecondary->SetColor(skin.SecondaryColor);
    _hair->SetColor(skin.HairColor);
    _clothes->SetColor(skin.ClothesColor);
    _background->SetColor(skin.BackgroundColor);
}

// An unknown id still draws something, because the config then gives its default entry.
void AvatarView::Show(const IProfileData& profile) {
    SetAvatar(_config->GetAvatarById(profile.AvatarID()));
    SetSkin(_config->GetSkinById(profile.SkinID()));
}

void AvatarViewWithBorder::SetBorder(const AvatarBorder& border) {
    _border->SetSprite(border.Border);
    _innerShadow->SetColor(border.InnerShadowColor);
    _borderShadow->SetColor(border.BorderShadowColor);
}

void AvatarViewWithBorder::SetBadge(bool isShown) {
    _badge->SetActive(isShown);
}

void AvatarViewController::WhenCreated() {
    _profile->Changed.Subscribe(this, &AvatarViewController::Show);
}

void AvatarViewController::Show() {
    const engine::Ref view = GetNode().Find<AvatarView>();
    view->Show(*_profile);
}

}  // namespace social

/*
 * Slides the plate in and out along x and updates the number on it. SetupView must run first,
 * since it sets icon and number and puts the plate at its hidden position, from which
 * PlayShowAnimation moves it to 0. PlayHideAnimation goes back to that position, and each change
 * of the number also plays a sound.
 */
#include "meta/offers/dialogs/PlayerItemCounterView.h"

#include "core/audio/IAudioManager.h"
#include "engine/base/Numbers.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace meta {

using namespace engine;

void PlayerItemCounterView::Construct(core::IAudioManager& audioManager) {
    _audioManager = &audioManager;
    _soundsCounter = MakeOwned<core::SoundsCounter>(audioManager);
}

void PlayerItemCounterView::SetupView(std::shared_ptr<const Sprite> sprite, int amount) {
    _playerItemIcon->SetSprite(std::move(sprite));
    ChangeTextAmount(amount);
    GetNode().SetAnchoredPosition({HiddenPosition(), GetNode().AnchoredPosition().y});
}

// The plate's own width plus a fifth of the icon's: a width of 300 and an icon of 50 give 310.
// With the width alone, an icon that juts out by that fifth would stay in view.
float PlayerItemCounterView::HiddenPosition() const {
    return GetNode().Size().x + _playerItemIcon->GetNode().Size().x / 5;
}

void PlayerItemCounterView::ChangeTextAmount(int amount) {
    _amountText->SetText(engine::ToStringWithDivision(amount));
    _soundsCounter->Play();
}

void PlayerItemCounterView::PlayShowAnimation() {
    _audioManager->PlaySound(core::SoundType::SfxCounterPlateShow);
    MoveXTo(GetNode(), 0, 0.3);
}

void PlayerItemCounterView::PlayHideAnimation() {
    _audioManager->PlaySound(core::SoundType::SfxCounterPlateHide);
    MoveXTo(GetNode(), HiddenPosition(), 0.3);
}

Task<> PlayerItemCounterView::PlayChangeAmountAnimation(int currentAmount) {
    // While the number runs for 0.4 s, _scaledRect goes to scale 0.8, then back to 1 in another
    // 0.4 s.
    co_await Sequence(this)
        .Append(Animate(this, 0, currentAmount, 0.4, [this](int amount) { ChangeTextAmount(amount); }))
        .Join(ScaleTo(*_scaledRect, 0.8F, 0.4))
        .Append(ScaleTo(*_scaledRect, 1, 0.4));
}

}  // namespace meta

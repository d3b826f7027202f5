/*
 * Shows on a button how many of a resource are left, or an ads view in place of the number.
 * UpdateCount chooses between the two, and SetAdAvailable then fades or switches between the
 * available and unavailable looks of the ads view.
 */
#include "game/panel/ResourceButton.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/themes/UIGradient.h"

namespace game {

using namespace engine;

namespace {

enum BadgeStyle { SomeLeft, BonusCount, PerkCount, NoneLeft };

float GetAlpha(bool isAvailable) {
    return isAvailable ? 1.0F : 0.0F;
}
Ease GetEase(bool isAvailable) {
    return isAvailable ? Ease::OutQuad : Ease::InQuad;
}

}  // namespace

void ResourceButton::UpdateCount(int count, ResourceType type) {
    // A count of 0 gives way to the ads view if CanUseAds is set; otherwise the badge stays and
    // shows 0.
    const bool isShown = count >= 1 || !CanUseAds;
    _textBackground->GetNode().SetActive(isShown);
    if (isShown) {
        _text->SetText(std::to_string(count));
        UpdateStyle(count > 0, type);
    }
    SetAdsViewVisible(!isShown);
    SetAdAvailable(true, false);
}

void ResourceButton::UpdateStyle(bool isActive, ResourceType type) {
    _perkGradient->SetEnabled(type == ResourceType::Perk);
    // The type goes before the count: perks and bonuses keep their style even at 0, and only other
    // types can get NoneLeft.
    _textBackground->SetStyle(type == ResourceType::Perk    ? PerkCount
                              : type == ResourceType::Bonus ? BonusCount
                              : isActive                    ? SomeLeft
                                                            : NoneLeft);
}

void ResourceButton::SetAdsViewVisible(bool isVisible) {
    _adsAvailableView->GetNode().SetActive(isVisible);
    _adsUnavailableView->GetNode().SetActive(isVisible);
}

void ResourceButton::SetAdAvailable(bool isAvailable, bool animate) {
    constexpr double Duration = 0.3;
    // A fade still running would overwrite the alphas set below.
    KillTweens(_adsAvailableView.Get());
    if (animate) {
        Sequence(_adsAvailableView.Get())
            .Append(FadeTo(*_adsAvailableView, GetAlpha(isAvailable), Duration).SetEase(GetEase(isAvailable)))
            .Join(FadeTo(*_adsUnavailableView, GetAlpha(!isAvailable), Duration)
                      .SetEase(GetEase(!isAvailable)));
    } else {
        _adsAvailableView->SetAlpha(GetAlpha(isAvailable));
        _adsUnavailableView->SetAlpha(GetAlpha(!isAvailable));
    }
}

}  // namespace game

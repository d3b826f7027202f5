/*
 * Draws the badge of a tool that can run out: either a number or the pair of video views.
 * `UpdateCount` chooses between them, and `SetAdAvailable` then fades between the two video views.
 */
#include "game/tools/ResourceButton.h"

#include "engine/base/Numbers.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "ui/kit/animations/CrossFade.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/themes/UIGradient.h"

namespace game {

using namespace engine;

namespace {

// The order matters, as these values are passed to `SetStyle` as the numbers 0 to 3.
enum BadgeStyle { SomeLeft, BonusCount, PerkCount, NoneLeft };

}  // namespace

void ResourceButton::UpdateCount(int count, ResourceType type) {
    // A count of 3 shows "3". A count of 0 shows the video views if `CanUseAds` is true, and
    // otherwise "0" in the `NoneLeft` style.
    const bool isShown = count >= 1 || !CanUseAds;
    _textBackground->GetNode().SetActive(isShown);
    if (isShown) {
        _text->SetText(ToStringWithDivision(count));
        UpdateStyle(count > 0, type);
    }
    SetAdsViewVisible(!isShown);
    SetAdAvailable(true, false);
}

void ResourceButton::UpdateStyle(bool isActive, ResourceType type) {
    _perkGradient->SetEnabled(type == ResourceType::Perk);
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
    ui::CrossFade(*_adsAvailableView, *_adsUnavailableView, isAvailable, animate);
}

}  // namespace game

/*
 * Shows a set's card in one of three states: hidden, completed or open to play. Init picks the
 * state from the set, and SetCompleted and SetUnlocked each put the same parts of the card in
 * order. Only an open card gets a click handler and a text with the points.
 */
#include "meta/levelsets/list/LevelSetWidget.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Node.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "game/booster/Booster.h"
#include "game/booster/IBoosterController.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "meta/levelsets/LevelSetsSettings.h"
#include "ui/themes/ColorTags.h"

namespace levelsets {

// The order of the checks matters. A disabled set returns before anything but the card's
// visibility is touched, and the settings are dereferenced only for a set that is enabled and not
// completed.
void LevelSetWidget::Init(ILevelSet& set) {
    GetNode().SetActive(set.IsEnabled());
    if (!set.IsEnabled()) return;
    if (set.IsCompleted()) return SetCompleted();
    SetUnlocked(*set.Settings(), set.IsNew());
    _button->OnClickEvent.Subscribe(this, [this, &set] { Clicked.Raise(set); });
}

// A part that is changed here must be set in SetUnlocked as well, or it would keep its look from
// the other state.
void LevelSetWidget::SetCompleted() {
    _button->IsActive = false;
    _playButton->SetActive(false);
    _notification->SetActive(false);
    _statusIcon->SetSprite(_completedIcon);
    _statusIcon->GetNode().SetActive(true);
    _statusText->SetText(_completedText.Value());
}

void LevelSetWidget::SetUnlocked(const LevelSetSettings& settings, bool isNew) {
    _button->IsActive = true;
    _playButton->SetActive(true);
    _notification->SetActive(isNew);
    _statusIcon->GetNode().SetActive(false);
    SetPointsText(settings);
}

void LevelSetWidget::SetPointsText(const LevelSetSettings& settings) {
    // Without a booster the text shows the plain PointsPerLevel, 400 by default. The shared
    // pointer keeps the booster alive while it is used.
    const std::shared_ptr<const game::Booster> booster = _boosterController->Booster();
    const int points = booster ? booster->Boost(settings.PointsPerLevel) : settings.PointsPerLevel;
    const ui::ColorTags tags(*_themes, _boostedPointsTheme);
    _statusText->SetText(
        _rewardPointsText.GetFormatted({tags.Open, engine::ToStringWithDivision(points), tags.Close}));
}

}  // namespace levelsets

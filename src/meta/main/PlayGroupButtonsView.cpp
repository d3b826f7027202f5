/*
 * Lays out the two play buttons by whether there is a current level, and writes that level's time
 * and difficulty on the one that continues it. Both ask the same manager when they are enabled and
 * keep no copy.
 */
#include "meta/main/PlayGroupButtonsView.h"

#include "core/time/TimeText.h"
#include "data/levels/ILevelInfosManager.h"
#include "engine/ui/Label.h"
#include "game/tutorial/TutorialLevelComponents.h"
#include "model/LevelInfo.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/localization/ILocalization.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

void PlayGroupButtonsView::UpdateState() {
    const bool hasLevel = _levelInfosManager->CurrentLevelInfo() != nullptr;
    _continueButton->SetActive(hasLevel);
    _newGameButton->SetSize(engine::Axis::Vertical, hasLevel ? _heightBelowContinue : _heightAlone);
    // True picks style 1, the look beside "Continue"; without a level it is style 0.
    _newGameStyle->SetStyle(hasLevel);
}

void ContinueButton::WhenEnabled() {
    ChangeScreenButton::WhenEnabled();
    _bottomText->SetText(BottomText());
}

std::string ContinueButton::BottomText() const {
    const auto level = _levelInfosManager->CurrentLevelInfo();
    // A tutorial level gets no text, just like no level.
    if (!level || game::IsTutorial(*level)) return "";
    return R"(<sprite name="Clock" tint> )" + core::GetTime(level->time, false, true) + " - " +
           _localization->Get(_commonGameConfig->Settings().at(level->complexityType).KeyBody());
}

}  // namespace meta

/*
 * Fills the dialog from the stage's config and ties each of the two buttons to the action given in
 * the data. An action may be empty, and the button then only closes the dialog.
 */
#include "game/tutorial/views/TutorialCompleteDialog.h"

#include "engine/ui/Image.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace game {

void TutorialCompleteDialog::OnData() {
    const TutorialStageConfig& stage = Data().StageConfig;
    _image->SetSprite(stage.TutorialImage);
    _title->SetKey(stage.Title.Key());
    _message->SetKey(stage.Message.Key());
    _continueText->SetKey(stage.ContinueButtonText.Key());
    _skipButton->GetNode().SetActive(stage.EnableSkipButton);
    _checkmark->SetActive(stage.EnableCheckmark);
    // Only the bare number is passed, as text, so 40 becomes "40"; the label's own text supplies
    // what surrounds it.
    _percentage->SetFormat({std::to_string(stage.Percentage)});
}

void TutorialCompleteDialog::OnShown() {
    // The action is looked up at the click, not when subscribing.
    _continueButton->OnClickEvent.Subscribe(Showing(), [this] { Leave(Data().ContinueButtonAction); });
    _skipButton->OnClickEvent.Subscribe(Showing(), [this] { Leave(Data().SkipButtonAction); });
}

// The action is passed as a copy, since it may destroy the dialog.
void TutorialCompleteDialog::Leave(std::function<void()> action) {
    if (action) action();
    _dialogsManager->Close<TutorialCompleteDialog>();
}

}  // namespace game

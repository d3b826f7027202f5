#include "game/tutorial/views/TutorialCompleteDialog.h"

#include "engine/ui/Image.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace game {

void TutorialCompleteDialog::OnNewData(const ui::ActivityDataPtr& data) {
    const auto settings = std::dynamic_pointer_cast<Settings>(data);
    if (!settings) return;
    _settings = settings;
    const TutorialStageConfig& stage = settings->StageConfig;
    _image->SetSprite(stage.TutorialImage);
    _title->SetKey(stage.Title.Key());
    _message->SetKey(stage.Message.Key());
    _continueText->SetKey(stage.ContinueButtonText.Key());
    _skipButton->GetNode().SetActive(stage.EnableSkipButton);
    _checkmark->SetActive(stage.EnableCheckmark);
    _percentage->SetFormat({std::to_string(stage.Percentage)});
}

void TutorialCompleteDialog::OnShown() {
    _continueButton->OnClickEvent.Subscribe(this, [this] { Leave(_settings->ContinueButtonAction); });
    _skipButton->OnClickEvent.Subscribe(this, [this] { Leave(_settings->SkipButtonAction); });
}

void TutorialCompleteDialog::OnHidden() {
    _continueButton->OnClickEvent.Unsubscribe(this);
    _skipButton->OnClickEvent.Unsubscribe(this);
    _settings = nullptr;
}

// The action may take the dialog away.
void TutorialCompleteDialog::Leave(std::function<void()> action) {
    if (action) action();
    _dialogsManager->Close<TutorialCompleteDialog>();
}

}  // namespace game

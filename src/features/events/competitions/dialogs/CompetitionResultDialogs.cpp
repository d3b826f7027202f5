/*
 * Fills and plays the two dialogs that end a competition, one with a prize and one without. OnData
 * puts the content in place, and OnWillShow starts sound and motion after the base has connected
 * the button. That button closes the dialog and then the competition screen behind it.
 */
#include "features/events/competitions/dialogs/CompetitionResultDialogs.h"

#include "core/audio/IAudioManager.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/tween/Motions.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/events/CupsConfig.h"
#include "features/events/competitions/screen/CompetitionScreen.h"
#include "features/events/competitions/screen/TrackParts.h"
#include "features/events/rewards/CompetitionRewardTrophyName.h"
#include "features/events/rewards/RewardViewContainer.h"
#include "features/events/rewards/TrophyAppearAnimation.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"

namespace events {

void CompetitionResultDialog::OnWillShow() {
    _button->OnClickEvent.Subscribe(Showing(), [this] { Leave(); });
}

// A result that was taken with the back key has left the screen already.
void CompetitionResultDialog::Leave() {
    _dialogsManager->CloseCurrent();
    // The cast gives null for any other screen, so Back never leaves a screen that is not the
    // competition's.
    if (dynamic_cast<CompetitionScreen*>(_screensManager->CurrentScreen())) _screensManager->Back();
}

void CompetitionRewardDialog::OnData() {
    const CompetitionPrize& prize = Data();
    // Without a cup for this type and place the sprite stays as it was.
    if (const Cup* cup = _cups->GetCup(prize.Type, prize.Place)) _cup->SetSprite(cup->Sprite);
    _mask->SetSprite(prize.Type == CompetitionType::SpaceRace ? _cups->SpaceRaceMask : _cups->PaperRaceMask);
    _appearAnimation->Prepare();
    _trophyName->Setup(prize.Place);
    // Passes a pointer into the dialog's own data, not a temporary.
    _rewards->SetRewards(&prize.Reward);
}

void CompetitionRewardDialog::OnWillShow() {
    // Connects the button. Without this call the dialog could not be left.
    CompetitionResultDialog::OnWillShow();
    _appearAnimation->Animate();
    Audio().PlaySound(core::SoundType::SfxCompetitionCup);
}

void CompetitionFailedDialog::OnData() {
    _text->SetText(_message.GetFormatted({PlaceText(_places, Data().Place)}));
}

void CompetitionFailedDialog::OnWillShow() {
    CompetitionResultDialog::OnWillShow();
    _particles->Play();
    // The flag grows from nothing to full size, shooting slightly past it before it settles.
    ScaleTo(*_flag, 1.0F, 0.45).From({0, 0}).SetEase(engine::Ease::OutBack);
    Audio().PlaySound(core::SoundType::SfxRaceOver);
}

}  // namespace events

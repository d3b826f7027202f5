/*
 * Gives the postcard dialogs their behaviour: countdowns are attached on showing and removed on
 * hiding, sounds are played, and the win dialog fetches its picture in a task of its own. From the
 * started dialog the player goes on to the postcard screen, if he is online.
 */
#include "features/collections/postcards/screens/PostcardsDialogs.h"

#include "core/audio/IAudioManager.h"
#include "core/eventmachine/IEventMachine.h"
#include "core/time/TimerView.h"
#include "data/internet/IInternetManager.h"
#include "engine/ui/Image.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "features/collections/postcards/screens/PostcardsScreen.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/toasts/InfoToasts.h"

namespace postcards {

void PostcardsSoonDialog::OnWillShow() {
    // If the event has gone by now, the dialog still opens, but no timer is set.
    if (const auto event = _events->TryGetEvent<PostcardsEvent>()) _timer->SetTimer(event->StartTimer);
}

void PostcardsSoonDialog::OnHidden() {
    _timer->RemoveTimer();
}

void PostcardsStartedDialog::OnWillShow() {
    _playButton->OnClickEvent.Subscribe(Showing(), [this] { OnPlayClicked(); });
    if (const auto event = _events->TryGetEvent<PostcardsEvent>()) _timerView->SetTimer(event->Timer);
}

void PostcardsStartedDialog::OnHidden() {
    _timerView->RemoveTimer();
}

void PostcardsStartedDialog::OnPlayClicked() {
    // Offline, the dialog stays open under the toast, so the player can press again.
    if (!ui::RequireConnection(*_internet, *_toasts)) return;
    _dialogs->Close<PostcardsStartedDialog>();
    _screens->Open<PostcardsScreen>();
}

engine::Task<> PostcardsWinDialog::LoadPostcard(int postcard) {
    _webFile = _loader->TryGetLocal(postcard);
    // Waits only when the picture is not available locally.
    if (!_webFile) _webFile = co_await _loader->Load(postcard);
    _postcard->SetSprite(_webFile.Sprite());
    // A load that brings nothing leaves _webFile empty, and the image stays inactive.
    _postcard->GetNode().SetActive(static_cast<bool>(_webFile));
}

void PostcardsWinDialog::OnWillShow() {
    _audio->PlaySound(core::SoundType::SfxPostcardsCongratulations);
}

void PostcardsWinDialog::OnShown() {
    _confetti->SetActive(true);
}

void PostcardsLoseDialog::OnWillShow() {
    _audio->PlaySound(core::SoundType::SfxPostcardsCompleted);
}

}  // namespace postcards

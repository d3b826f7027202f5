#include "meta/defeat/DefeatDialog.h"

#include "core/audio/IAudioManager.h"
#include "meta/defeat/DefeatDialogButtonController.h"

namespace meta {

void DefeatDialog::OnWillShow() {
    _audioManager->PlaySound(core::SoundType::PopUpLose);
    _buttonController->SetupButtons(SharedData(), DefeatDialogState::RestoreLife);
}

void DefeatDialog::OnWillHide() {
    _buttonController->OnWillHide();
    // With nothing at stake no warning follows, so closing this dialog means giving up.
    if (Data().PossibleCasualties.empty()) Data().CloseCallback();
}

void DefeatDialog::SendOpenAnalytics() {
    const bool hasCasualties = !Data().PossibleCasualties.empty();
    _analytics->GetEvent<DefeatDialogsAnalytics>().Open(DefeatDialogState::RestoreLife, hasCasualties);
}

}  // namespace meta

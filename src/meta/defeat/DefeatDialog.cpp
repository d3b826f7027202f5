#include "meta/defeat/DefeatDialog.h"

#include "core/audio/IAudioManager.h"
#include "meta/defeat/DefeatDialogButtonController.h"
#include "meta/defeat/DefeatDialogSettings.h"

namespace meta {

void DefeatDialog::OnNewData(const ui::ActivityDataPtr& data) {
    if (auto settings = std::dynamic_pointer_cast<DefeatDialogSettings>(data)) _settings = settings;
}

void DefeatDialog::OnWillShow() {
    if (!_settings) return;
    _audioManager->PlaySound(core::SoundType::PopUpLose);
    _buttonController->SetupButtons(_settings, DefeatDialogState::RestoreLife);
}

void DefeatDialog::OnWillHide() {
    _buttonController->OnWillHide();
    // Nothing else asks the player whether he gives up.
    if (_settings && _settings->PossibleCasualties.empty()) _settings->CloseCallback();
}

void DefeatDialog::SendOpenAnalytics() {
    const bool hasCasualties = _settings && !_settings->PossibleCasualties.empty();
    _analytics->GetEvent<DefeatDialogsAnalytics>().Open(DefeatDialogState::RestoreLife, hasCasualties);
}

}  // namespace meta

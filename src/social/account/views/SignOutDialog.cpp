#include "social/account/views/SignOutDialog.h"

#include "social/account/IAuthenticationManager.h"
#include "social/account/LoginProvidersManager.h"
#include "social/account/SignInEvents.h"
#include "social/cloud/IRemoteStorage.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/LongWait.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/toasts/IToastsManager.h"

namespace social {

void SignOutDialog::OnWillShow() {
    _message->SetFormat({ProviderText(true)});
    _yesButton->OnClickEvent.Subscribe(Showing(), [this] { Start(SignOut()); });
    _noButton->OnClickEvent.Subscribe(Showing(), [this] {
        _dialogsManager->Close<SignOutDialog>();
        _analytics->GetEvent<SignOutEvent>().No();
    });
}

std::string SignOutDialog::ProviderText(bool isColored) const {
    return ProviderTextOf(_loginProvidersManager->GetCurrentViewSettings(), *_themesManager, isColored);
}

engine::Task<> SignOutDialog::SignOut() {
    // The text is made first, since the provider is no longer known after the sign-out.
    const std::string text = _signedOutFormat.GetFormatted({ProviderText(false)});
    _analytics->GetEvent<SignOutEvent>().Yes();
    {
        // What he has won without a network would otherwise give way to the save of whoever signs in next.
        const ui::LongWait waiting(*_inputBlock);
        co_await _remoteStorage->Sync(IRemoteStorage::PlayersPatience);
    }
    if (co_await _authentication->SignOut()) {
        _toastsManager->Enqueue(ui::TextToastData::CreateToast(text));
        _analytics->GetEvent<SignInMessagesEvent>().SignedOut();
    }
    _dialogsManager->Close<SignOutDialog>();
}

}  // namespace social

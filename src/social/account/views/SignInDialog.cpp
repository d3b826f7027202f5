/*
 * Connects the sign-in view to the analytics and to the closing of the dialog. Hiding reports
 * Close whether or not the player signed in.
 */
#include "social/account/views/SignInDialog.h"

#include "social/account/SignInEvents.h"
#include "social/account/views/SignInView.h"
#include "ui/activities/IDialogsManager.h"

namespace social {

void SignInDialog::OnWillShow() {
    const auto& event = _analytics->GetEvent<SignInEvent>();
    _signInView->Init(Showing());
    // The handler refers to the analytics event itself, which must outlive the subscription.
    _signInView->SignInStarted.Subscribe(
        Showing(), [&event](const std::string& name) { event.SignInWithService(name); });
    _signInView->SignedIn.Subscribe(Showing(), [this](bool isSignedIn) {
        if (isSignedIn) _dialogsManager->Close<SignInDialog>();
    });
    event.Open(Data().Source);
}

void SignInDialog::OnWillHide() {
    _analytics->GetEvent<SignInEvent>().Close();
}

}  // namespace social

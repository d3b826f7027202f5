#include "meta/rateus/RateUsRequestDialog.h"

#include <utility>

#include "meta/rateus/Star.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

void RateUsRequestDialog::OnWillShow() {
    for (int i = 0; i < std::ssize(_stars); ++i) {
        _stars[static_cast<std::size_t>(i)]->SetActive(i < _enabledStarsCount);
    }
    _yesButton->OnClickEvent.Subscribe(Showing(), [this] { Deliver(RateUsRequestResult::Accept); });
    // After a yes it still closes the dialog, in which the player would otherwise wait for a store that may
    // never answer.
    _noButton->OnClickEvent.Subscribe(Showing(), [this] {
        Deliver(RateUsRequestResult::Decline);
        _dialogsManager->Close<RateUsRequestDialog>();
    });
}

void RateUsRequestDialog::OnWillHide() {
    Deliver(RateUsRequestResult::Cancel);
}

void RateUsRequestDialog::Deliver(RateUsRequestResult result) {
    if (!SharedData()) return;  // destroyed before it was opened
    if (const auto callback = std::exchange(Data().RequestCallback, nullptr)) callback(result);
}

}  // namespace meta

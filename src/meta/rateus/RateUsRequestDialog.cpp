#include "meta/rateus/RateUsRequestDialog.h"

#include <utility>

#include "meta/rateus/Star.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

void RateUsRequestDialog::OnWillShow() {
    for (int i = 0; i < std::ssize(_stars); ++i) {
        _stars[static_cast<std::size_t>(i)]->SetActive(i < _enabledStarsCount);
    }
    _yesButton->OnClickEvent.Subscribe(Showing(), [this] { Deliver(RateUsRequestResult::Accept); });
    _noButton->OnClickEvent.Subscribe(Showing(), [this] { Deliver(RateUsRequestResult::Decline); });
}

void RateUsRequestDialog::OnWillHide() {
    Deliver(RateUsRequestResult::Cancel);
}

void RateUsRequestDialog::Deliver(RateUsRequestResult result) {
    if (!SharedData()) return;  // destroyed before it was opened
    if (const auto callback = std::exchange(Data().RequestCallback, nullptr)) callback(result);
}

}  // namespace meta

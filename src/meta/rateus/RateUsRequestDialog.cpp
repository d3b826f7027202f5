#include "meta/rateus/RateUsRequestDialog.h"

#include <utility>

#include "meta/rateus/Star.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

void RateUsRequestDialog::OnNewData(const ui::ActivityDataPtr& data) {
    _settings = std::dynamic_pointer_cast<Settings>(data);
}

void RateUsRequestDialog::OnWillShow() {
    for (int i = 0; i < std::ssize(_stars); ++i) {
        _stars[static_cast<std::size_t>(i)]->SetActive(i < _enabledStarsCount);
    }
    _yesButton->OnClickEvent.Subscribe(this, [this] { Deliver(RateUsRequestResult::Accept); });
    _noButton->OnClickEvent.Subscribe(this, [this] { Deliver(RateUsRequestResult::Decline); });
}

void RateUsRequestDialog::OnWillHide() {
    Deliver(RateUsRequestResult::Cancel);
    _yesButton->OnClickEvent.Unsubscribe(this);
    _noButton->OnClickEvent.Unsubscribe(this);
}

void RateUsRequestDialog::Deliver(RateUsRequestResult result) {
    if (!_settings) return;
    if (const auto callback = std::exchange(_settings->RequestCallback, nullptr)) callback(result);
}

}  // namespace meta

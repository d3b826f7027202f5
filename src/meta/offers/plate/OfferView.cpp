/*
 * Fills the plate with an offer's icon, timer and amount, and lets go of the timer on Disable.
 */
#include "meta/offers/plate/OfferView.h"

#include "core/time/TimerView.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "meta/offers/plate/OfferViewConfig.h"

namespace meta {

void OfferView::SetupView(const OfferViewConfig& config, std::shared_ptr<core::ITimer> timer, int amount) {
    // Keeps IsVisible() false until the caller shows the plate, animated or not.
    GetNode().SetActive(false);
    _timerView->SetTimer(std::move(timer));
    _offerIcon->SetSprite(config.OfferIcon);
    _amountText->SetText("x" + std::to_string(amount));
}

void OfferView::Disable() {
    BaseScreenWidget::Disable();
    _timerView->RemoveTimer();
}

}  // namespace meta

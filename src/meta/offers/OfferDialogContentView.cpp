/*
 * Fills the dialog's icon, amount and description from the look of the resource and the settings
 * of the offer.
 */
#include "meta/offers/OfferDialogContentView.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "meta/offers/IOffer.h"
#include "meta/offers/OfferDialogSettings.h"
#include "meta/offers/ResourceText.h"

namespace meta {

void OfferDialogContentView::SetupView(const ResourceViewSettings& view,
                                       const OfferDialogSettings& settings) {
    _offerIcon->SetSprite(view.Sprite);
    _contentCanvasGroup->SetAlpha(1);
    // An amount of 3 reads "x3".
    _amountText->SetText("x" + std::to_string(settings.Amount));
    // The text key starts with the offer's name: offer_hint gives
    // offer_hint_dialog_rewarded_description. Offer must therefore be set in the settings.
    _descriptionText->SetText(DescribeResource(*_localization, *_themesManager,
                                               settings.Offer->Name() + "_dialog_rewarded_description",
                                               settings.Amount, _highlightColor, view));
}

}  // namespace meta

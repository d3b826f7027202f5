/*
 * Fills the picture and the sentence of a resource for two dialogs, which differ in the text key
 * and in how they get the amount. ShowResource does the shared part, and each SetupView calls it
 * and adds its own. For a received resource CloneResourceIcon comes before HideContent, as the
 * copy takes over the icon's place while the rest fades.
 */
#include "meta/offers/dialogs/ResourceContentView.h"

#include "engine/tween/Motions.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "meta/offers/IOffer.h"
#include "meta/offers/dialogs/OfferDialogSettings.h"
#include "meta/offers/dialogs/ReceiveResourceDialogSettings.h"
#include "ui/localization/ILocalization.h"
#include "ui/themes/IThemesManager.h"

namespace meta {

using namespace engine;

void ResourceContentView::ShowResource(const ResourceViewSettings& resource, std::string_view descriptionKey,
                                       int amount) {
    // Undoes what HideContent and CloneResourceIcon left from an earlier showing: transparent
    // content and a disabled icon.
    _contentCanvasGroup->SetAlpha(1);
    _resourceIcon->SetEnabled(true);
    _resourceIcon->SetSprite(resource.Sprite);
    const std::string begin =
        "<nobr><color=#" + _themesManager->GetValue<Color>(_highlightColor).ToHex() + ">";
    const std::string end = "</color> <sprite name=\"" + resource.SpriteName + "\"></nobr>";
    _descriptionText->SetText(_localization->GetFormatted(descriptionKey, {amount, begin, end}));
}

void OfferDialogContentView::SetupView(const ResourceViewSettings& view,
                                       const OfferDialogSettings& settings) {
    ShowResource(view, settings.Offer->Name() + "_dialog_rewarded_description", settings.Amount);
    _amountText->SetText("x" + std::to_string(settings.Amount));
}

void ResourceDialogContentView::SetupView(const ResourceViewSettings& view,
                                          const ReceiveResourceDialogSettings& settings) {
    // The sentence names the gain: 12 now and 9 before give 3.
    ShowResource(view, "offer_hint.resource_dialog.description", settings.CurrentAmount - settings.OldAmount);
    _particles->SetActive(true);
}

Node& ResourceDialogContentView::CloneResourceIcon() {
    Node& icon = _resourceIcon->GetNode();
    Node& copy = icon.Clone(*_instantiator, icon.Parent());
    // Keeps the copy visible while the content group around it fades to 0.
    copy.Add<CanvasGroup>().SetIgnoresParents(true);
    // Comes after Clone, or the copy would be made from a disabled image.
    _resourceIcon->SetEnabled(false);
    // Not awaited, so the colour can change while HideContent fades the rest, both in 0.3 s.
    ColorTo(*copy.Find<Image>(), _themesManager->GetValue<Color>(_flyingColor), 0.3);
    return copy;
}

Task<> ResourceDialogContentView::HideContent() {
    _particles->SetActive(false);
    co_await FadeTo(*_contentCanvasGroup, 0, 0.3);
}

}  // namespace meta

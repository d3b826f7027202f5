/*
 * Shows a received resource and then clears it away, while a copy of its icon stays visible for
 * the flight.
 */
#include "meta/offers/ResourceDialogContentView.h"

#include "engine/tween/Motions.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "meta/offers/ReceiveResourceDialogSettings.h"
#include "meta/offers/ResourceText.h"
#include "ui/themes/IThemesManager.h"

namespace meta {

using namespace engine;

void ResourceDialogContentView::SetupView(const ResourceViewSettings& view,
                                          const ReceiveResourceDialogSettings& settings) {
    // This and the next two lines undo what HideContent and CloneResourceIcon have changed, so the
    // view can be set up again.
    _contentCanvasGroup->SetAlpha(1);
    _particles->SetActive(true);
    _resourceIcon->SetEnabled(true);
    _resourceIcon->SetSprite(view.Sprite);
    // The text names the gain: amounts of 5 now and 2 before give 3.
    _descriptionText->SetText(
        DescribeResource(*_localization, *_themesManager, "offer_hint.resource_dialog.description",
                         settings.CurrentAmount - settings.OldAmount, _highlightColor, view));
}

Node& ResourceDialogContentView::CloneResourceIcon() {
    Node& icon = _resourceIcon->GetNode();
    Node& copy = icon.Clone(*_instantiator, icon.Parent());
    // Without this the copy would fade together with the content's group.
    copy.Add<CanvasGroup>().SetIgnoresParents(true);
    // Done after cloning, so that the copy is made from an enabled icon.
    _resourceIcon->SetEnabled(false);
    ColorTo(*copy.Find<Image>(), _themesManager->GetValue<Color>(_flyingColor), 0.3);
    return copy;
}

Task<> ResourceDialogContentView::HideContent() {
    // The particles go at once; the rest fades in 0.3 seconds.
    _particles->SetActive(false);
    co_await FadeTo(*_contentCanvasGroup, 0, 0.3);
}

}  // namespace meta

/*
 * Shows and hides one panel of the trophies screen, and lets its tab, if there is one, list the
 * trophies each time it is shown.
 */
#include "features/collections/trophies/TrophiesPanel.h"

#include "engine/tween/Motions.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ScrollView.h"
#include "features/collections/trophies/TrophiesTab.h"

namespace trophies {

void TrophiesPanel::Show(const TrophiesScreenData& /*screenData*/) {
    GetNode().SetActive(true);
    engine::FadeTo(*_canvasGroup, 1, 0.3);
    SetTitle();
    if (_tab) _tab->Setup();
}

void TrophiesPanel::Hide() {
    GetNode().SetActive(false);
}

void TrophiesPanel::SetTitle() {
    _title->SetText(_localizedString.Value());
}

// The vertical offset goes back to 0, so that the next showing does not start where the player had
// scrolled to.
void TrophiesPanel::WhenDisabled() {
    engine::Node* content = _scroll ? _scroll->Content() : nullptr;
    if (content) content->SetAnchoredPosition({content->AnchoredPosition().x, 0});
}

}  // namespace trophies

#include "features/collections/trophies/TrophiesScreenView.h"

#include "features/collections/trophies/TrophiesPanel.h"
#include "features/collections/trophies/TrophiesScreenAnalytics.h"
#include "ui/navigation/BottomPanelView.h"

namespace trophies {

void TrophiesScreenView::OnData() {
    HideCurrentPanel();
    ShowPanel(Data().Panel);
}

// The bar learns its place only now that the main screen allows no messages any more. Earlier, it would call
// up the next of them over the trophies.
void TrophiesScreenView::OnWillShow() {
    _bottomPanel->SetCurrentScreenType(Data().BottomScreenType);
}

void TrophiesScreenView::ShowPanel(TrophiesPanelType type) {
    engine::Ref<TrophiesPanel>& panel = _made[type];
    if (!panel) panel = &_panels.at(type).Create(*_instantiator, _panelsParent.Get());
    _currentPanel = panel;
    _analytics->Panel = type;
    panel->Show(Data());
}

void TrophiesScreenView::HideCurrentPanel() {
    if (_currentPanel) _currentPanel->Hide();
    _currentPanel = nullptr;
    _analytics->Panel = TrophiesPanelType::None;
}

}  // namespace trophies

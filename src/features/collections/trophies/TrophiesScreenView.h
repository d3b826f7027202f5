#pragma once

#include <map>

#include "engine/scene/Template.h"
#include "features/collections/trophies/TrophiesScreenData.h"
#include "ui/activities/WithData.h"

namespace ui {
class BottomPanelView;
}

namespace trophies {

class TrophiesPanel;
class TrophiesScreenAnalytics;

// Shows the trophies of one feature. The view of a panel is made when it is first asked for.
class TrophiesScreenView final : public ui::ScreenWith<TrophiesScreenData> {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_analytics", &TrophiesScreenView::_analytics);
        f("_bottomPanel", &TrophiesScreenView::_bottomPanel);
        f("_panelsParent", &TrophiesScreenView::_panelsParent);
        f("_panels", &TrophiesScreenView::_panels);
        f.Inject(&TrophiesScreenView::_instantiator);
    }

    void OnWillShow() override;
    // The panel stays in sight while the screen fades.
    void OnHidden() override { HideCurrentPanel(); }

private:
    void OnData() override;
    void OnReturn() override { OnData(); }
    void ShowPanel(TrophiesPanelType type);
    void HideCurrentPanel();

    engine::Ref<TrophiesScreenAnalytics> _analytics;
    engine::Ref<ui::BottomPanelView> _bottomPanel;
    engine::Ref<engine::Node> _panelsParent;
    std::map<TrophiesPanelType, engine::TemplateOf<TrophiesPanel>> _panels;
    engine::Container* _instantiator = nullptr;

    std::map<TrophiesPanelType, engine::Ref<TrophiesPanel>> _made;
    engine::Ref<TrophiesPanel> _currentPanel;
};

}  // namespace trophies

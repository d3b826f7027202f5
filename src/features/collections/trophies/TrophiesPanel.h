#pragma once

#include "engine/scene/Component.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class CanvasGroup;
class Label;
class ScrollView;
}  // namespace engine

namespace trophies {

class TrophiesTab;
struct TrophiesScreenData;

// The part of the trophies screen that shows the trophies of one feature. To add one:
//
//  1. a view on collections/trophies/Panel, whose comment has an example;
//  2. a class on `TrophiesTabBase` that lists the trophies, or one on this class for a layout of its own;
//  3. a line in `_panels` of assets/views/collections/trophies/TrophiesScreen.xml.
class TrophiesPanel : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_title", &TrophiesPanel::_title);
        f("_localizedString", &TrophiesPanel::_localizedString);
        f("_canvasGroup", &TrophiesPanel::_canvasGroup);
        f("_scroll", &TrophiesPanel::_scroll);
        f("_tab", &TrophiesPanel::_tab);
    }

    // Fades in and fills the tab, if there is one. A derived panel calls this before it fills itself.
    virtual void Show(const TrophiesScreenData& screenData);
    virtual void Hide();

protected:
    virtual void SetTitle();
    void WhenDisabled() override;

private:
    engine::Ref<engine::Label> _title;
    ui::LocalizedString _localizedString;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    engine::Ref<engine::ScrollView> _scroll;
    engine::Ref<TrophiesTab> _tab;
};

}  // namespace trophies

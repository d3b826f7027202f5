#pragma once

#include <vector>

#include "ui/activities/ActivityType.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace data {
class IRemoteConfigsManager;
}

namespace ui {

class IScreensManager;
class ItemBottomView;

// Leads to the main places of the game from the lower end of their screens: navigation/BottomPanel.xml.
// The item of the place where the player is does nothing.
class BottomPanelView final : public BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_activityKey", &BottomPanelView::_activityKey);
        f("_items", &BottomPanelView::_items);
        f.Inject(&BottomPanelView::_screensManager, &BottomPanelView::_rcManager);
    }

    // Marks another item as the current one, for a screen that belongs to a different part of the game.
    void SetCurrentScreenType(ActivityType currentScreenType);
    void OnClick(ActivityType screenType);

private:
    void WhenCreated() override;
    void WhenEnabled() override;
    void WhenDisabled() override;
    void OnRemoteConfigsChanged();

    ActivityKey _activityKey;  // the screen of this bar
    std::vector<engine::Ref<ItemBottomView>> _items;
    IScreensManager* _screensManager = nullptr;
    data::IRemoteConfigsManager* _rcManager = nullptr;
};

}  // namespace ui

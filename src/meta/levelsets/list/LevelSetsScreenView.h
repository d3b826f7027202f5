/*
 * Declares the screen whose hooks split the work: OnWillShow makes the cards, OnShown may go
 * straight on to the path of a set, and OnHidden takes the cards away. No set data is kept between
 * showings, as sets, skill and settings are read again from the injected services.
 */
#pragma once

#include <vector>

#include "meta/levelsets/LevelSetsSettings.h"
#include "ui/activities/IScreensManager.h"
#include "ui/activities/SelfControlledActivity.h"

namespace engine {
class Container;
}
namespace meta {
class ISkillCheck;
}

namespace levelsets {

class ILevelSet;
class ILevelSetsManager;
class LevelSetsConfig;

// The list of the sets, in the order that suits the player's skill. Its cards are made anew for each showing.
class LevelSetsScreenView final : public ui::SelfControlledScreen {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_levelSetsParent", &LevelSetsScreenView::_levelSetsParent);
        f.Inject(&LevelSetsScreenView::_container, &LevelSetsScreenView::_sets,
                 &LevelSetsScreenView::_screens, &LevelSetsScreenView::_skillCheck,
                 &LevelSetsScreenView::_config, &LevelSetsScreenView::_settings);
    }

    void OnWillShow() override;
    void OnShown() override;
    void OnHidden() override;

private:
    // Sorts a copy of the list, so the manager's own order stays as it is.
    std::vector<ILevelSet*> SortedSets() const;
    void OnWidgetClicked(const ILevelSet& set) const;
    void RemoveWidgets() const;

    engine::Ref<engine::Node> _levelSetsParent;
    // The raw pointers are injected and not owned, and they are null until then.
    engine::Container* _container = nullptr;
    ILevelSetsManager* _sets = nullptr;
    ui::IScreensManager* _screens = nullptr;
    meta::ISkillCheck* _skillCheck = nullptr;
    const LevelSetsConfig* _config = nullptr;
    data::IConfigProvider<LevelSetsSettings>* _settings = nullptr;
};

}  // namespace levelsets

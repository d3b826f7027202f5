/*
 * Picks the screen to return to when a level is left, by asking the manager for the set and
 * checking that it exists and is enabled.
 */
#include "meta/levelsets/LevelSetScreenData.h"

#include "meta/levelsets/ILevelSetsManager.h"
#include "ui/activities/IScreensManager.h"

namespace levelsets {

class LevelSetsScreenView;

void LeaveForSet(std::string_view id, ILevelSetsManager& sets, ui::IScreensManager& screens) {
    const ILevelSet* set = sets.FindByID(id);
    if (!set || !set->IsEnabled()) {
        screens.Open<LevelSetsScreenView>({}, ui::ScreenOpenOptions::PopTo);
    } else {
        screens.Open<LevelSetScreenView>(LevelSetScreenData(set->ID()), ui::ScreenOpenOptions::PopTo);
    }
}

}  // namespace levelsets

#pragma once

#include <string>
#include <string_view>

#include "ui/activities/ActivityData.h"

namespace ui {
class IScreensManager;
}

namespace levelsets {

class ILevelSetsManager;
class LevelSetScreenView;

class LevelSetScreenData final : public ui::ScreenData {
public:
    explicit LevelSetScreenData(std::string id = {}, bool animate = false)
        : LevelSetID(std::move(id)), Animate(animate) {}

    std::string LevelSetID;
    bool Animate;  // the advance to the next level is animated
};

// Leads from a level to the path of its set, or to the list of sets if that one has been switched off
// meanwhile.
void LeaveForSet(std::string_view id, ILevelSetsManager& sets, ui::IScreensManager& screens);

}  // namespace levelsets

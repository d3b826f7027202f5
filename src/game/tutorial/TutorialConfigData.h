#pragma once

#include "engine/base/Owner.h"
#include "ui/localization/LocalizedString.h"

namespace game {

// Where the lessons are, and the name of the second one.
class TutorialConfigData final : public engine::Owner {
public:
    std::string LevelsResourcesPath;
    int LevelsCount = 0;
    ui::LocalizedString Title;

    static void Fields(auto& f) {
        f("LevelsResourcesPath", &TutorialConfigData::LevelsResourcesPath);
        f("LevelsCount", &TutorialConfigData::LevelsCount);
        f("Title", &TutorialConfigData::Title);
    }
};

}  // namespace game

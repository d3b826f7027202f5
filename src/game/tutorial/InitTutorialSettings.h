#pragma once

#include <vector>

#include "ui/activities/ActivityData.h"
#include "ui/kit/buttons/BaseButton.h"

namespace game {

// For a dialog that explains something by leaving only that in the light.
class InitTutorialSettings : public ui::DialogData {
public:
    std::vector<engine::Ref<engine::Node>> HighlightedObjects;
};

// For one in which a hand points at a button.
class InitHandTutorialSettings : public InitTutorialSettings {
public:
    engine::Ref<ui::BaseButton> Button;
    bool PointDown = true;  // from above
};

}  // namespace game

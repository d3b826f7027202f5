#pragma once

#include <functional>
#include <memory>

#include "ui/activities/ActivityData.h"

namespace model {
class LevelInfo;
}

namespace meta {

// Asks before a new level takes the place of the one in progress.
class StartLevelConfirmationDialog;

class StartLevelConfirmationSettings final : public ui::DialogData {
public:
    std::shared_ptr<model::LevelInfo> Level;  // the one in progress
    std::function<void()> Confirm;
};

}  // namespace meta

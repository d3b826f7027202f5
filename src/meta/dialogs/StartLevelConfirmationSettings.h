/*
 * Carries the level in progress and the action for a confirmed start from the caller to the
 * dialog.
 */
#pragma once

#include <functional>
#include <memory>

#include "ui/activities/ActivityData.h"

namespace model {
class LevelInfo;
}

namespace meta {

class StartLevelConfirmationDialog;

class StartLevelConfirmationSettings final : public ui::DialogData {
public:
    std::shared_ptr<model::LevelInfo> Level;  // the one in progress
    std::function<void()> Confirm;
};

}  // namespace meta

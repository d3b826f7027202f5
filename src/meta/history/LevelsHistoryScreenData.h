#pragma once

#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace model {
class LevelInfo;
}

namespace meta {

class LevelsHistoryScreenView;

class LevelsHistoryScreenData final : public ui::ScreenData {
public:
    static constexpr bool IsOptional = true;

    ui::ActivityType Page;                             // the screen from which the history was opened
    std::shared_ptr<model::LevelInfo> CompletedLevel;  // the level that was just won, if any
};

}  // namespace meta

#pragma once

#include "features/events/CompetitionType.h"
#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace meta {
class MainScreenView;
}

namespace trophies {

class TrophiesScreenView;

enum class TrophiesPanelType {
    Daily = 0,
    PaperRace = 1,
    SpaceRace = 2,
    None = 3,
    Postcards = 4,
    Battle = 5,
    ClimbRace = 7,
    DiveRace = 8,
};

inline TrophiesPanelType ToPanelType(events::CompetitionType type) {
    return type == events::CompetitionType::SpaceRace ? TrophiesPanelType::SpaceRace
                                                      : TrophiesPanelType::PaperRace;
}

inline events::CompetitionType ToCompetitionType(TrophiesPanelType panel) {
    return panel == TrophiesPanelType::SpaceRace ? events::CompetitionType::SpaceRace
                                                 : events::CompetitionType::PaperRace;
}

// What `TrophiesScreenView` is opened with. Without data it shows the medals of the daily puzzle.
struct TrophiesScreenData final : ui::ScreenData {
    static constexpr bool IsOptional = true;

    TrophiesScreenData() = default;
    TrophiesScreenData(ui::ActivityType bottomScreenType, TrophiesPanelType panel)
        : BottomScreenType(bottomScreenType), Panel(panel) {}

    // The bottom bar marks this screen as the place where the player is.
    ui::ActivityType BottomScreenType = ui::ActivityType::Of<meta::MainScreenView>();
    TrophiesPanelType Panel = TrophiesPanelType::Daily;
};

}  // namespace trophies

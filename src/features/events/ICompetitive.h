#pragma once

#include "features/events/CompetitionType.h"
#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace game {
class ButtonController;
}

namespace events {

class CompetitionScreen;
class SpaceRaceScreenView;

// Which screen shows such a competition.
inline ui::ActivityType ToScreenType(CompetitionType type) {
    return type == CompetitionType::SpaceRace ? ui::ActivityType::Of<SpaceRaceScreenView>()
                                              : ui::ActivityType::Of<CompetitionScreen>();
}

// The result's own way on, which the competition screen offers in turn.
class CompetitiveScreenData final : public ui::ScreenData {
public:
    std::shared_ptr<game::ButtonController> ButtonController;
};

// A race for points between the player and a few others.
class ICompetition {
public:
    virtual ~ICompetition() = default;
    virtual CompetitionType Type() const = 0;
    virtual bool IsStarted() const = 0;
    virtual bool IsCompleted() const = 0;
};

class ICompetitive {
public:
    virtual ~ICompetitive() = default;
    // None while there is no competition.
    virtual ICompetition* CurrentCompetition() const = 0;
};

}  // namespace events

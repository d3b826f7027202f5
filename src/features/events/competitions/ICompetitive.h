#pragma once

#include <memory>

#include "engine/base/Event.h"
#include "features/events/competitions/ICompetition.h"
#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace game {
class ButtonController;
}

namespace events {

class CompetitionScreen;
class IRewardsController;
class SpaceRaceScreenView;

// Returns the screen that shows this type of competition.
inline ui::ActivityType ToScreenType(CompetitionType type) {
    return type == CompetitionType::SpaceRace ? ui::ActivityType::Of<SpaceRaceScreenView>()
                                              : ui::ActivityType::Of<CompetitionScreen>();
}

// Carries the result screen's own continue button, which the competition screen then offers.
class CompetitiveScreenData final : public ui::ScreenData {
public:
    static constexpr bool IsOptional = true;

    std::shared_ptr<game::ButtonController> ButtonController;
};

// A competition that is announced.
struct NextCompetition {
    std::shared_ptr<core::ITimer> Timer;  // counts down to the start
    CompetitionType Type = CompetitionType::None;
};

// What screens and buttons ask about competitions. There is at most one at a time.
class ICompetitive {
public:
    // A competition is announced so long before its start.
    static constexpr int TeaserHours = 24;

    virtual ~ICompetitive() = default;

    engine::Event<> BecameActive;
    engine::Event<> Completed;  // the time is over, and the result waits for the player
    engine::Event<> Ended;      // the result was taken, or the competition was cancelled

    // Returns whether competitions are open. Asking may open the feature.
    virtual bool IsAvailable() const = 0;
    // These return null while there is no such competition.
    virtual const events::NextCompetition* NextCompetition() const = 0;
    virtual std::shared_ptr<ICompetition> CurrentCompetition() const = 0;
    virtual IRewardsController& Rewards() const = 0;
    // Lets the player take part in the current competition from now on.
    virtual void StartCompetition() = 0;
};

}  // namespace events

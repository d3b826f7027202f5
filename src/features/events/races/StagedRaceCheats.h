/*
 * Declares the cheat row for one kind of staged race. Build creates the dropdown and the button,
 * and the button runs Complete, which reads the dropdown and records the race. The dropdown is the
 * only state that changes; the rest are references to services that must outlive this object.
 */
#pragma once

#include "ui/cheats/CheatsBuilder.h"

namespace core {
class ITimeProvider;
}

namespace races {

class StagedRaceEventStatistics;
class StagedRaceKind;
class StagedRacesHistory;
class StagedRaceTrophyProvider;

// Lets a tester add a race that ended today with any trophy.
class StagedRaceCheats : public cheats::CheatsBuilder {
public:
    StagedRaceCheats(const StagedRaceKind& kind, StagedRacesHistory& history,
                     StagedRaceEventStatistics& statistics, StagedRaceTrophyProvider& trophies,
                     core::ITimeProvider& timeProvider)
        : _kind(kind),
          _history(history),
          _statistics(statistics),
          _trophies(trophies),
          _timeProvider(timeProvider) {}

    int Order() const override { return 6; }
    std::string Tab() const override { return cheats::CheatTabsConstants::Events; }
    void Build(cheats::ICheatsGroupBuilder& builder) override;
    // From here on Complete returns at its first check, until Build sets a new dropdown.
    void Disable() override { _trophy = nullptr; }

private:
    void Complete();

    // Used for the caption of the dropdown.
    const StagedRaceKind& _kind;
    StagedRacesHistory& _history;
    StagedRaceEventStatistics& _statistics;
    StagedRaceTrophyProvider& _trophies;
    core::ITimeProvider& _timeProvider;
    engine::Ref<ui::Dropdown> _trophy;
};

}  // namespace races

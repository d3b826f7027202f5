/*
 * Ties a counting achievement to the gold trophies of one race, reading the count from the trophy
 * provider and recounting whenever a trophy is granted.
 */
#pragma once

#include "features/collections/achievements/CountingAchievementHandler.h"
#include "features/events/races/record/StagedRaceTrophies.h"

namespace races {

// Counts the gold trophies of one race. The achievement has the race's name.
class StagedRaceAchievementHandler : public achievements::CountingAchievementHandler {
public:
    StagedRaceAchievementHandler(const StagedRaceKind& kind, StagedRaceTrophyProvider& trophies,
                                 const core::ITimeProvider& timeProvider)
        : CountingAchievementHandler({kind.EventName(), {1, 3, 5, 7, 10}}, timeProvider),
          _trophies(trophies) {}

private:
    std::int64_t Count() const override { return _trophies.GetTrophiesCountByType(RaceTrophyType::Gold); }
    void Listen(engine::Owner* listener) override {
        // The lambda captures this handler, so the subscription must end before the handler does.
        // A silver or bronze trophy also triggers a recount, which then finds the same number of
        // golds.
        _trophies.OnTrophyGranted.Subscribe(listener, [this] { Recount(); });
    }

    StagedRaceTrophyProvider& _trophies;
};

}  // namespace races

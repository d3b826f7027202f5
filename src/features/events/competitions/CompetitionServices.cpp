/*
 * Decides when competitions are open to the player, shifts the difficulty of events after a
 * result, and looks up and pays the prizes. Activation sets a stored flag that later keeps the
 * feature active without asking for the internet again. The difficulty and the prizes both depend
 * on the player's final place, so they need a competition whose places are settled.
 */
#include "features/events/competitions/CompetitionServices.h"

#include "core/eventmachine/IEventMachine.h"
#include "data/internet/IInternetManager.h"
#include "features/events/EventsFeatureActivator.h"
#include "features/events/competitions/CompetitionEvent.h"
#include "features/events/competitions/CompetitionsSettings.h"
#include "features/events/competitions/ICompetition.h"
#include "features/events/competitions/record/CompetitionStatistics.h"
#include "features/events/difficulty/IEventsDifficultyService.h"
#include "features/events/rewards/RewardsDispatcher.h"

namespace events {

CompetitionFeatureActivator::CompetitionFeatureActivator(
    ICompetitionStatistics& statistics, data::IInternetManager& internet,
    core::IReadOnlyEventsContainer& events, data::IConfigProvider<CompetitionsSettings>& settings,
    data::IDatabase& database)
    : _statistics(statistics),
      _internet(internet),
      _events(events),
      _settings(settings),
      _storage(database.Get<CompetitiveStorage>()) {}

std::vector<engine::TypeKey> CompetitionFeatureActivator::Dependencies() const {
    return {engine::KeyOf<EventsFeatureActivator>()};
}

// A competition that has begun goes on when the settings switch the feature off.
bool CompetitionFeatureActivator::IsActive() const {
    if (_events.HasEvent<CompetitionEvent>()) return true;
    // A player who has already started a competition counts as unlocked, even if the flag was not
    // set.
    return _settings.Get().Enabled && (_storage.IsUnlocked || _statistics.StartedCount() > 0);
}

bool CompetitionFeatureActivator::CanActivate() const {
    return _settings.Get().Enabled && _internet.IsActive();
}

void CompetitionFeatureActivator::Activate() {
    _storage.IsUnlocked.SetValue(true);
}

void CompetitionDifficultyService::EndCompetition(const ICompetition& competition,
                                                  std::string_view playerID) {
    const int place = competition.GetPlaceFor(playerID);
    // Second and third place leave the difficulty as it is.
    if (place == 2 || place == 3) return;
    const bool hasWon = place == 1;
    const int points = competition.GetEarnedPointsFor(playerID);
    const ICompetitor* bestRival = competition.GetCompetitorByPlace(hasWon ? 2 : 1);
    // Without points there is nothing to divide by, and without a rival nothing to compare with;
    // then the difficulty moves by a plain step.
    if (points == 0 || !bestRival || !_difficulty.AdaptiveChange()) {
        return hasWon ? _difficulty.Increase() : _difficulty.Decrease();
    }
    // The lead over the best rival as a share of the player's own points: 500 against 400 gives
    // 0.2, while 200 against 500 gives -1.5.
    _difficulty.Change(static_cast<float>(points - bestRival->EarnedPoints()) / static_cast<float>(points));
}

// The returned pointer leads into the competition's own settings, so it must not outlive the
// competition.
const RewardsBundle* RewardsController::GetRewardForPlace(const ICompetition& competition, int place) const {
    const CompetitionSettings& settings = competition.Settings();
    if (place == 1) return &settings.FirstPlaceReward;
    if (place == 2) return &settings.SecondPlaceReward;
    return place == 3 ? &settings.ThirdPlaceReward : nullptr;
}

const RewardsBundle* RewardsController::ClaimReward(const ICompetition& competition, int place) {
    const RewardsBundle* reward = GetRewardForPlace(competition, place);
    // No payment is noted here, so the caller must claim once per competition. For a place without
    // a prize the dispatcher is handed null.
    _dispatcher.Claim(reward);
    return reward;
}

}  // namespace events

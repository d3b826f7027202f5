/*
 * Passes what happens in the competitions to one AnalyticEvents object, which it holds by
 * reference, so that object must outlive it. Nothing is counted here: the caller works out each
 * number and hands it over. The methods for the places and for losses differ just in the suffix
 * that they give to SetCount.
 */
#pragma once

#include "features/events/CompetitionType.h"

namespace analytics {
class AnalyticEvents;
}

namespace events {

struct CompetitionStats;
class ICompetition;

// All that the competitions report.
class CompetitionAnalytics final {
public:
    explicit CompetitionAnalytics(analytics::AnalyticEvents& events) : _events(events) {}

    void Unlocked(CompetitionType type) const;
    void TrackCompetitionStarted(const ICompetition& competition, int count) const;
    // CompetitionStatistics passes its started count as eventNumber here, but its completed count
    // to PrizeReceived, where prizeNumber is the place.
    void Finished(const ICompetition& competition, int points, int place, int eventNumber) const;
    void PrizeReceived(CompetitionType type, int eventNumber, int prizeNumber) const;

    // These set properties of the player.
    void UpdateState(const ICompetition* competition) const;
    void FirstPlace(CompetitionType type, int count) const { SetCount(type, "_first_place_number", count); }
    void SecondPlace(CompetitionType type, int count) const { SetCount(type, "_second_place_number", count); }
    void ThirdPlace(CompetitionType type, int count) const { SetCount(type, "_third_place_number", count); }
    // The count is of results outside the first three places: 10 completed with 2, 1 and 1 cups
    // give 6.
    void Lost(CompetitionType type, int count) const { SetCount(type, "_finish_number", count); }
    void UpdateUserProperties(CompetitionType type, const CompetitionStats& stats) const;

    void MedalClicked(int place) const;
    // The dialog is "soon_" or "start_", the action "open" or "close".
    void Dialog(const std::string& dialog, CompetitionType type, const char* action) const;

private:
    void SetCount(CompetitionType type, const char* suffix, int count) const;

    analytics::AnalyticEvents& _events;
};

}  // namespace events

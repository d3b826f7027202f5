/*
 * Keeps the stored counts for each type in step with the course of a competition and reports every
 * step. Starting raises one count, finishing just reports, and ending raises the completed count
 * and, for the first three places, the count of that place. UpdateAll goes the other way: it
 * tallies the saved history and overwrites the stored counts.
 */
#include "features/events/competitions/record/CompetitionStatistics.h"

#include "engine/base/Numbers.h"
#include "features/events/competitions/ICompetition.h"
#include "features/events/competitions/record/CompetitionAnalytics.h"
#include "features/events/competitions/record/CompetitionsHistory.h"

namespace events {

// A saved competition was both started and finished, so the two counts rise together. Finished is
// taken from Started, so call this before Started is raised for a running competition.
void CompetitionStats::Track(const CompetitionSave& save) {
    Finished = ++Started;
    if (save.Place() == 1) ++FirstPlace;
    if (save.Place() == 2) ++SecondPlace;
    if (save.Place() == 3) ++ThirdPlace;
}

int ICompetitionStatistics::Total(int (ICompetitionStatistics::*count)(CompetitionType) const) const {
    std::int64_t total = 0;
    for (const CompetitionType type : CompetitionTypes) total += (this->*count)(type);
    return engine::ToInt(total);
}

int ICompetitionStatistics::TotalTrophiesCount() const {
    // The first operand is made 64 bits wide so that the whole sum is, and three large counts
    // cannot overflow an int.
    return engine::ToInt(std::int64_t{TotalFirstPlaces()} + TotalSecondPlaces() + TotalThirdPlaces());
}

void CompetitionStatistics::StartCompetition(const ICompetition& competition) {
    _analytics.TrackCompetitionStarted(competition, CountOneMore(_storage.StartedCount, competition.Type()));
}

void CompetitionStatistics::FinishCompetition(const ICompetition& competition, int points, int place) {
    // The completed count has not gone up yet, so the started count serves as the number: with 5
    // started and 4 completed it is 5.
    _analytics.Finished(competition, points, place, StartedCountFor(competition.Type()));
}

void CompetitionStatistics::EndCompetition(const ICompetition& competition, int place) {
    const CompetitionType type = competition.Type();
    // This comes first because the number of losses below is derived from it and must include this
    // competition.
    const int completed = CountOneMore(_storage.CompletedCount, type);
    if (place == 1) {
        _analytics.FirstPlace(type, CountOneMore(_storage.FirstPlaceCount, type));
    } else if (place == 2) {
        _analytics.SecondPlace(type, CountOneMore(_storage.SecondPlaceCount, type));
    } else if (place == 3) {
        _analytics.ThirdPlace(type, CountOneMore(_storage.ThirdPlaceCount, type));
    } else {
        // Any other place brings no prize, so the method leaves before PrizeReceived. With 10
        // completed and 2, 1 and 1 cups it reports 6.
        return _analytics.Lost(
            type, completed - FirstPlacesFor(type) - SecondPlacesFor(type) - ThirdPlacesFor(type));
    }
    _analytics.PrizeReceived(type, completed, place);
}

void CompetitionStatistics::UpdateAll(const ICompetition* current) {
    std::map<CompetitionType, CompetitionStats> tallies;
    for (const CompetitionSave& save : _history.GetSaves()) tallies[save.Type()].Track(save);
    // This must follow the loop. After two saves it makes 3 started and 2 finished; done first,
    // Track would turn the 1 into 3 finished.
    if (current) ++tallies[current->Type()].Started;

    _analytics.UpdateState(current);
    for (const CompetitionType type : CompetitionTypes) {
        // A type without competitions gets a tally of zeros here, which clears whatever was stored
        // for it.
        const CompetitionStats& stats = tallies[type];
        _storage.StartedCount.Set(type, stats.Started);
        _storage.CompletedCount.Set(type, stats.Finished);
        _storage.FirstPlaceCount.Set(type, stats.FirstPlace);
        _storage.SecondPlaceCount.Set(type, stats.SecondPlace);
        _storage.ThirdPlaceCount.Set(type, stats.ThirdPlace);
        _analytics.UpdateUserProperties(type, stats);
    }
}

}  // namespace events

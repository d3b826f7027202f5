/*
 * Declares the tally of one type, the interface through which others read and advance the counts,
 * and the implementation that keeps them in CompetitiveStorage. A competition passes through
 * StartCompetition, FinishCompetition and EndCompetition in that order. The interface derives its
 * totals from the getters for a single type, so an implementation supplies just those. UpdateAll
 * replaces the stored counts with what the history holds.
 */
#pragma once

#include "data/statistics/IStatisticsManager.h"
#include "features/events/IEventStatistics.h"
#include "features/events/competitions/CompetitiveStorage.h"

namespace events {

class CompetitionAnalytics;
class CompetitionSave;
class CompetitionsHistory;
class ICompetition;

// A tally of the competitions of one type.
struct CompetitionStats {
    // This includes the running competition, so after UpdateAll it is one more than Finished while
    // there is one.
    int Started = 0;
    int Finished = 0;
    int FirstPlace = 0;
    int SecondPlace = 0;
    int ThirdPlace = 0;

    // Losses have no counter of their own: 7 finished with 2, 1 and 1 cups leave 3.
    int Lost() const { return Finished - FirstPlace - SecondPlace - ThirdPlace; }
    // Adds one finished competition, whatever its place. Places outside 1 to 3 raise no place
    // count and so show up in Lost.
    void Track(const CompetitionSave& save);
};

// Counts the player's competitions and cups, and reports each step.
class ICompetitionStatistics : public statistics::IAggregatedStatistics<IEventStatistics>,
                               public statistics::IStatisticsProvider {
public:
    // Raises the started count for the type, so call it once for each competition.
    virtual void StartCompetition(const ICompetition& competition) = 0;
    // This is called when the time is over. Nothing is counted until the result is taken.
    virtual void FinishCompetition(const ICompetition& competition, int points, int place) = 0;
    // Counts the competition as completed. Places 1 to 3 also raise the count of that place, and
    // any other number is reported as a loss.
    virtual void EndCompetition(const ICompetition& competition, int place) = 0;
    // Counts everything anew from the history. The current competition, if there is one, counts as started.
    virtual void UpdateAll(const ICompetition* current) = 0;

    virtual int StartedCountFor(CompetitionType type) const = 0;
    virtual int CompletedCountFor(CompetitionType type) const = 0;
    virtual int FirstPlacesFor(CompetitionType type) const = 0;
    virtual int SecondPlacesFor(CompetitionType type) const = 0;
    virtual int ThirdPlacesFor(CompetitionType type) const = 0;
    // Looks at the first three places alone, so completed competitions without a cup leave it
    // false.
    bool HasTrophiesFor(CompetitionType type) const {
        return FirstPlacesFor(type) > 0 || SecondPlacesFor(type) > 0 || ThirdPlacesFor(type) > 0;
    }

    // This and the next are final so that the totals stay the sum of the counts by type in every
    // implementation.
    int StartedCount() const final { return Total(&ICompetitionStatistics::StartedCountFor); }
    int CompletedCount() const final { return Total(&ICompetitionStatistics::CompletedCountFor); }
    int TotalFirstPlaces() const { return Total(&ICompetitionStatistics::FirstPlacesFor); }
    int TotalSecondPlaces() const { return Total(&ICompetitionStatistics::SecondPlacesFor); }
    int TotalThirdPlaces() const { return Total(&ICompetitionStatistics::ThirdPlacesFor); }
    int TotalTrophiesCount() const;

private:
    // Calls the given getter once for each type. The getters are virtual, so the pointer to the
    // interface's member reaches the override.
    int Total(int (ICompetitionStatistics::*count)(CompetitionType) const) const;
};

// Holds no counts itself. Each getter reads the storage, so a change made there by UpdateAll is
// seen at once.
class CompetitionStatistics final : public ICompetitionStatistics {
public:
    CompetitionStatistics(CompetitionAnalytics& analytics, CompetitionsHistory& history,
                          data::IDatabase& database)
        : _analytics(analytics), _history(history), _storage(database.Get<CompetitiveStorage>()) {}

    void StartCompetition(const ICompetition& competition) override;
    void FinishCompetition(const ICompetition& competition, int points, int place) override;
    void EndCompetition(const ICompetition& competition, int place) override;
    void UpdateAll(const ICompetition* current) override;

    int StartedCountFor(CompetitionType type) const override { return _storage.StartedCount.Get(type); }
    int CompletedCountFor(CompetitionType type) const override { return _storage.CompletedCount.Get(type); }
    int FirstPlacesFor(CompetitionType type) const override { return _storage.FirstPlaceCount.Get(type); }
    int SecondPlacesFor(CompetitionType type) const override { return _storage.SecondPlaceCount.Get(type); }
    int ThirdPlacesFor(CompetitionType type) const override { return _storage.ThirdPlaceCount.Get(type); }

private:
    CompetitionAnalytics& _analytics;
    // Read by UpdateAll alone. EndCompetition does not add to it, so the caller has to save the
    // result as well, or the next UpdateAll takes the competition out of the counts again.
    CompetitionsHistory& _history;
    // Looked up once in the constructor and kept as a reference, so the database must outlive this
    // object.
    CompetitiveStorage& _storage;
};

}  // namespace events

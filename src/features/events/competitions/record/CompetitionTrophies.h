/*
 * Declares the cup and the classes around it: one provider for the player's own cups, one for the
 * cups in another player's snapshot, and a handler for achievements. The player's provider takes
 * its list from the history but its count from the statistics. The handler listens to that
 * provider and asks the statistics for the number. All three keep references, so what they are
 * given must outlive them.
 */
#pragma once

#include "features/collections/achievements/CountingAchievementHandler.h"
#include "features/collections/trophies/ITrophyProvider.h"
#include "features/events/CompetitionType.h"

namespace data {
class SnapshotConverter;
}

namespace events {

class CompetitionsHistory;
class CupsConfig;
class ICompetitionStatistics;

// A cup. It bears the day on which its competition started.
class CompetitionTrophyData final : public trophies::ITrophy {
public:
    CompetitionTrophyData(CompetitionType type, int place, engine::DateTime day)
        : Type(type), Place(place), _day(day) {}

    // The starting day is the one date that the cloud text keeps, so a cup bears the same date
    // after its history has been read back.
    engine::DateTime ClaimDate() const override { return _day; }

    CompetitionType Type;
    int Place;

private:
    engine::DateTime _day;
};

// The player's cups of both types.
class CompetitionTrophyProvider final : public trophies::ITrophyProviderT<CompetitionTrophyData> {
public:
    CompetitionTrophyProvider(CompetitionsHistory& history, const CupsConfig& cups,
                              ICompetitionStatistics& statistics)
        : _history(history), _cups(cups), _statistics(statistics) {}

    // Raised after the base class has been told of the cup, with the type so that listeners can
    // pass over the other one.
    engine::Event<CompetitionType> TrophyGranted;

    // Builds the list anew from the history on each call, in the history's order.
    std::vector<CompetitionTrophyData> GetTypedTrophies() const override;
    int GetTrophiesCount() const override;

    using ITrophyProvider::GrantTrophy;
    // A function of this name would hide the one without parameters in the base class, hence the
    // using line above.
    void GrantTrophy(CompetitionType type);

private:
    CompetitionsHistory& _history;
    const CupsConfig& _cups;
    ICompetitionStatistics& _statistics;
};

// The cups of another player.
class SnapshotCompetitionTrophiesProvider final : public trophies::ISnapshotTrophyProvider {
public:
    SnapshotCompetitionTrophiesProvider(data::SnapshotConverter& converter, const CupsConfig& cups)
        : _converter(converter), _cups(cups) {}

    // Returns shared copies, the oldest first, as GetAllSaves sorts them.
    trophies::TrophyList GetTrophies(const data::Snapshot& snapshot) const override;

private:
    data::SnapshotConverter& _converter;
    const CupsConfig& _cups;
};

// Counts the first places in one type of competition. There is one for each type.
class CompetitiveAchievementHandler final : public achievements::CountingAchievementHandler {
public:
    // The constructor picks one of the two as the achievement's Id: SpaceRaceID for SpaceRace and
    // this one for any other type.
    static constexpr const char* PaperRaceID = "paper_race";
    static constexpr const char* SpaceRaceID = "space_race";

    CompetitiveAchievementHandler(CompetitionType type, ICompetitionStatistics& statistics,
                                  CompetitionTrophyProvider& trophies,
                                  const core::ITimeProvider& timeProvider);

private:
    std::int64_t Count() const override;
    // The subscription refers to this handler, which must therefore live as long as the listener
    // stays subscribed.
    void Listen(engine::Owner* listener) override;

    CompetitionType _type;
    ICompetitionStatistics& _statistics;
    CompetitionTrophyProvider& _trophies;
};

}  // namespace events

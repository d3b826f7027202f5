/*
 * Offers each kind of count in two forms behind one interface, so that the trophy buttons need not
 * know whose profile they are on. The classes for the player wrap his live records and have no
 * state of their own. The classes for a remote user are filled by `Init` and emptied by `Clear`.
 * In between they answer from stored numbers and keep no reference to the user.
 */
#pragma once

#include <map>

#include "features/collections/trophies/TrophyAmountProviders.h"

namespace daily {
class DailyStorage;
class DailyTrophiesProvider;
}  // namespace daily
namespace data {
template <class T>
class IConfigProvider;
class IDailyManager;
class IDatabase;
class SnapshotConverter;
}  // namespace data
namespace events {
class CompetitionsSettings;
class ICompetitionStatistics;
}  // namespace events
namespace postcards {
class PostcardsStatistics;
}
namespace social {
class RemoteUser;
}

// The counts on the trophy buttons, from the player's own records or from the cloud save of a visited one.
// Battles and staged races bring such providers themselves.
namespace meta {

// Asks storage, manager and medals anew at each call, so a puzzle that gets unlocked shows up
// without a refresh.
class PlayerDailyMedalsAmountProvider final : public trophies::IDailyMedalsAmountProvider {
public:
    PlayerDailyMedalsAmountProvider(data::IDatabase& database, data::IDailyManager& manager,
                                    const daily::DailyTrophiesProvider& medals);

    trophies::MedalsAmount GetMedalsAmount() const override;
    bool IsUnlocked() const override;

private:
    // Fetched from the database once, in the constructor. The storage object must stay in place as
    // long as this provider lives.
    const daily::DailyStorage& _storage;
    data::IDailyManager& _manager;
    const daily::DailyTrophiesProvider& _medals;
};

class RemoteUserDailyMedalsAmountProvider final : public trophies::IDailyMedalsAmountProvider {
public:
    explicit RemoteUserDailyMedalsAmountProvider(const data::SnapshotConverter& converter)
        : _converter(converter) {}

    // Replaces what an earlier user left, also if the new one has no completed days.
    void Init(const social::RemoteUser& user);
    void Clear() { _medals = {}; }
    trophies::MedalsAmount GetMedalsAmount() const override { return _medals; }
    // No flag is stored for a visited player. `Init` sets the months just for somebody with
    // completed days, so they serve as the flag.
    bool IsUnlocked() const override { return _medals.Months > 0; }

private:
    const data::SnapshotConverter& _converter;
    // Empty before the first `Init` and after `Clear`.
    trophies::MedalsAmount _medals;
};

class PlayerPostcardsAmountProvider final : public trophies::IPostcardsAmountProvider {
public:
    explicit PlayerPostcardsAmountProvider(const postcards::PostcardsStatistics& statistics)
        : _statistics(statistics) {}

    // The number of postcard wins, read from the statistics at each call.
    int TrophiesCount() const override;

private:
    const postcards::PostcardsStatistics& _statistics;
};

class RemoteUserPostcardsAmountProvider final : public trophies::IPostcardsAmountProvider {
public:
    explicit RemoteUserPostcardsAmountProvider(const data::SnapshotConverter& converter)
        : _converter(converter) {}

    // Copies the count out of the snapshot, so the user may go away afterwards.
    void Init(const social::RemoteUser& user);
    void Clear() { _count = 0; }
    int TrophiesCount() const override { return _count; }

private:
    const data::SnapshotConverter& _converter;
    int _count = 0;
};

// Counts the cups of competitions.
class PlayerTrophiesAmountProvider final : public trophies::ICompetitionTrophiesAmountProvider {
public:
    explicit PlayerTrophiesAmountProvider(const events::ICompetitionStatistics& statistics)
        : _statistics(statistics) {}

    int FirstPlaceAmount(events::CompetitionType type) const override;
    int SecondPlaceAmount(events::CompetitionType type) const override;
    int ThirdPlaceAmount(events::CompetitionType type) const override;
    // Asks the statistics directly, while the class for a remote user derives the answer from its
    // three counts.
    bool HasTrophies(events::CompetitionType type) const override;

private:
    const events::ICompetitionStatistics& _statistics;
};

// Leaves out the competitions that are switched off on this device.
class RemoteUserCompetitionTrophiesAmountProvider final
    : public trophies::ICompetitionTrophiesAmountProvider {
public:
    RemoteUserCompetitionTrophiesAmountProvider(const data::SnapshotConverter& converter,
                                                data::IConfigProvider<events::CompetitionsSettings>& settings)
        : _converter(converter), _settings(settings) {}

    // The settings are read here and not at each question, so a competition switched on or off
    // later takes effect with the next `Init`.
    void Init(const social::RemoteUser& user);
    void Clear() { _counts.clear(); }
    int FirstPlaceAmount(events::CompetitionType type) const override { return CountOf(type).FirstPlace; }
    int SecondPlaceAmount(events::CompetitionType type) const override { return CountOf(type).SecondPlace; }
    int ThirdPlaceAmount(events::CompetitionType type) const override { return CountOf(type).ThirdPlace; }
    // Compares with a fresh count of three zeros, so a single third place is enough: 0, 0, 1 gives
    // true.
    bool HasTrophies(events::CompetitionType type) const override { return CountOf(type) != TrophiesCount(); }

private:
    struct TrophiesCount {
        int FirstPlace = 0;
        int SecondPlace = 0;
        int ThirdPlace = 0;

        // Compares the three places, which `HasTrophies` relies on. A place added to the struct is
        // included by itself.
        bool operator==(const TrophiesCount&) const = default;
    };

    // An unknown type gives zeros instead of an exception from `at`, and the map gains no entry by
    // being asked.
    TrophiesCount CountOf(events::CompetitionType type) const {
        return _counts.contains(type) ? _counts.at(type) : TrophiesCount();
    }

    const data::SnapshotConverter& _converter;
    data::IConfigProvider<events::CompetitionsSettings>& _settings;
    // Holds just the competitions that were enabled at the last `Init`. An enabled one without
    // cups is there with zeros.
    std::map<events::CompetitionType, TrophiesCount> _counts;
};

}  // namespace meta

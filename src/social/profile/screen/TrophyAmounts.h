/*
 * Offers the amounts of daily medals and postcards through two interfaces, each with one provider
 * for the player and one for a visited user. The player's providers refer to live objects of the
 * game. Those for a visited user answer from a stored value instead, so Init has to come before
 * the amounts are read, and Clear puts the default value back.
 */
#pragma once

#include "features/collections/trophies/TrophyAmountProviders.h"

namespace daily {
class DailyStorage;
class DailyTrophiesProvider;
class IDailyManager;
}  // namespace daily
namespace data {
class IDatabase;
class SnapshotConverter;
}  // namespace data
namespace postcards {
class PostcardsStatistics;
}

// The counts on the trophy buttons, from the player's own records or from the cloud save of a visited one.
// Battles and staged races bring such providers themselves.
namespace social {

class RemoteUser;

class PlayerDailyMedalsAmountProvider final : public trophies::IDailyMedalsAmountProvider {
public:
    // The database is not kept as a member; the class holds a reference to a storage, which must
    // outlive the provider.
    PlayerDailyMedalsAmountProvider(data::IDatabase& database, daily::IDailyManager& manager,
                                    const daily::DailyTrophiesProvider& medals);

    trophies::MedalsAmount GetMedalsAmount() const override;
    bool IsUnlocked() const override;

private:
    const daily::DailyStorage& _storage;
    daily::IDailyManager& _manager;
    const daily::DailyTrophiesProvider& _medals;
};

class RemoteUserDailyMedalsAmountProvider final : public trophies::IDailyMedalsAmountProvider {
public:
    explicit RemoteUserDailyMedalsAmountProvider(const data::SnapshotConverter& converter)
        : _converter(converter) {}

    void Init(const RemoteUser& user);
    // The getters just read the field, so without this the medals of the last user would still be
    // shown.
    void Clear() { _medals = {}; }
    trophies::MedalsAmount GetMedalsAmount() const override { return _medals; }
    // There is no manager to ask for a visited user, so the count decides: 0 months is locked, 1
    // month is unlocked.
    bool IsUnlocked() const override { return _medals.Months > 0; }

private:
    const data::SnapshotConverter& _converter;
    trophies::MedalsAmount _medals;
};

class PlayerPostcardsAmountProvider final : public trophies::IPostcardsAmountProvider {
public:
    explicit PlayerPostcardsAmountProvider(const postcards::PostcardsStatistics& statistics)
        : _statistics(statistics) {}

    int TrophiesCount() const override;

private:
    const postcards::PostcardsStatistics& _statistics;
};

class RemoteUserPostcardsAmountProvider final : public trophies::IPostcardsAmountProvider {
public:
    explicit RemoteUserPostcardsAmountProvider(const data::SnapshotConverter& converter)
        : _converter(converter) {}

    void Init(const RemoteUser& user);
    void Clear() { _count = 0; }
    // A 0 can mean a user without postcards, or that Init has not run since the start or the last
    // Clear.
    int TrophiesCount() const override { return _count; }

private:
    const data::SnapshotConverter& _converter;
    int _count = 0;
};

}  // namespace social

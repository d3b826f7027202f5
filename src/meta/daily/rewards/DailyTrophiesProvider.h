#pragma once

#include "features/collections/trophies/ITrophyProvider.h"
#include "meta/daily/DailyConfig.h"

namespace data {
class IDatabase;
}

namespace daily {

class DailyInfo;
class DailySnapshotProvider;
class DailyStorage;

// The medal of a month in which every puzzle was solved.
struct DailyTrophy final : trophies::ITrophy {
    DailyTrophy(engine::DateTime month, engine::DateTime claimed, const DailyConfig& config)
        : Month(month), Claimed(claimed), Sprite(config.GetTrophy(month.Month())) {}
    engine::DateTime ClaimDate() const override { return Claimed; }

    engine::DateTime Month;  // any day of it
    engine::DateTime Claimed;
    DailyConfig::Picture Sprite;
};

// Keeps the player's medals, one for each month, in the order in which they were won.
class DailyTrophiesProvider final : public trophies::ITrophyProviderT<DailyTrophy> {
public:
    DailyTrophiesProvider(data::IDatabase& database, DailyInfo& info, const DailyConfig& config);

    std::vector<DailyTrophy> GetTypedTrophies() const override;
    int GetTrophiesCount() const override;

    using ITrophyProvider::GrantTrophy;
    // Gives the medal of this day's month unless the player has it already, and announces it either way.
    void GrantTrophy(std::int64_t day);
    // Builds the list from the complete months if none was ever stored.
    void ValidateTrophies();
    void ClearTrophies();

private:
    struct DailyTrophySave;
    struct SaveWrapper;
    using Saves = std::vector<DailyTrophySave>;

    Saves ParseSaves() const;
    Saves Rebuild() const;
    void Save(const Saves& saves) const;

    DailyStorage& _storage;
    DailyInfo& _info;
    const DailyConfig& _config;
};

// Derives the medals of another player from the days that he has won.
class SnapshotDailyTrophiesProvider final : public trophies::ISnapshotTrophyProvider {
public:
    SnapshotDailyTrophiesProvider(DailySnapshotProvider& converter, const DailyConfig& config)
        : _converter(converter), _config(config) {}

    trophies::TrophyList GetTrophies(const data::Snapshot& snapshot) const override;

private:
    DailySnapshotProvider& _converter;
    const DailyConfig& _config;
};

}  // namespace daily

#pragma once

#include "features/battle/BattleTrophyType.h"
#include "features/battle/cloud/BattleSnapshotProvider.h"

namespace battle {

class BattleTrophyProvider;

// How many battle trophies a profile shows.
class IBattleTrophyAmountProvider {
public:
    virtual ~IBattleTrophyAmountProvider() = default;

    virtual bool HasTrophies() const = 0;
    virtual int GetTrophiesCountByType(BattleTrophyType trophy) const = 0;
};

class PlayerBattleTrophyAmountProvider final : public IBattleTrophyAmountProvider {
public:
    explicit PlayerBattleTrophyAmountProvider(BattleTrophyProvider& trophies) : _trophies(trophies) {}

    bool HasTrophies() const override;
    int GetTrophiesCountByType(BattleTrophyType trophy) const override;

private:
    BattleTrophyProvider& _trophies;
};

// Counts the trophies of another player, whose profile is visited.
class RemoteUserBattleTrophyAmountProvider final : public IBattleTrophyAmountProvider {
public:
    explicit RemoteUserBattleTrophyAmountProvider(const BattleTrophiesSnapshotConverter& converter)
        : _converter(converter) {}

    // A snapshot that cannot be read is logged and has no trophies.
    void Init(const data::Snapshot& snapshot);
    void Clear() { _counts = {}; }

    bool HasTrophies() const override { return _counts.Bronze + _counts.Silver + _counts.Gold > 0; }
    int GetTrophiesCountByType(BattleTrophyType trophy) const override;

private:
    const BattleTrophiesSnapshotConverter& _converter;
    BattleTrophiesSnapshot _counts;
};

}  // namespace battle

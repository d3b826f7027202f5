/*
 * Keeps the results of ended weeks and presents them as trophies. The list is filtered from the
 * history, while the totals come from the statistics, so the two agree only as far as both have
 * recorded the same weeks.
 */
#pragma once

#include <vector>

#include "data/storage/StoredHistory.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/week/BattleEvent.h"
#include "features/collections/trophies/ITrophyProvider.h"

namespace battle {

// All weeks that have ended, the oldest first.
class BattleEventsHistory final : public data::StoredHistory<BattleEventResult> {
public:
    explicit BattleEventsHistory(data::IDatabase& database)
        : StoredHistory(database.Get<BattleStorage>().History, "the history of battles") {}

    // Weeks have to be saved in the order in which they end, since appending is what keeps the
    // oldest first.
    void SaveEvent(const BattleEventResult& result) { Append(result); }
};

// The trophy of one week. It is dated by the week's first day.
struct BattleTrophy final : trophies::ITrophy {
    explicit BattleTrophy(const BattleEventResult& result) : Result(result) {}

    engine::DateTime ClaimDate() const override { return Result.StartTime(); }

    // A copy, so the trophy stays valid when the history changes.
    BattleEventResult Result;
};

class BattleTrophyProvider final : public trophies::ITrophyProviderT<BattleTrophy> {
public:
    BattleTrophyProvider(BattleEventsHistory& history, IBattleStatistics& statistics)
        : _history(history), _statistics(statistics) {}

    std::vector<BattleTrophy> GetTypedTrophies() const override {
        std::vector<BattleTrophy> trophies;
        for (const BattleEventResult& result : _history.GetSaves()) {
            // A week without a trophy stays in the history and is only skipped here. The order of
            // the history is kept.
            if (result.TrophyType != BattleTrophyType::None) trophies.emplace_back(result);
        }
        return trophies;
    }

    // Both overloads ask the statistics, so no list is built just to be counted.
    int GetTrophiesCount() const override { return _statistics.TrophiesCount(); }
    int GetTrophiesCount(BattleTrophyType trophy) const { return _statistics.TrophiesCount(trophy); }

private:
    BattleEventsHistory& _history;
    IBattleStatistics& _statistics;
};

}  // namespace battle

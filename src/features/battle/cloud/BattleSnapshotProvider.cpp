/*
 * Carries the ended weeks of battles between the local history and a snapshot, each week as one
 * JSON string. Read goes through Convert, which parses the weeks and sums up trophies and the best
 * record in the same pass, so the stored totals are worked out from the weeks and not sent along
 * with them. The sync listener counts the weeks in the same history, so it takes in what Read has
 * put there only when it runs afterwards.
 */
#include "features/battle/cloud/BattleSnapshotProvider.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "core/eventmachine/IEventMachine.h"
#include "data/snapshot/Snapshot.h"
#include "data/snapshot/SnapshotHistory.h"
#include "data/storage/CountUp.h"
#include "engine/data/json/RecordJson.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/trophies/BattleTrophyProvider.h"

namespace battle {

BattleSnapshotProvider::BattleSnapshotProvider(data::IDatabase& database, BattleEventsHistory& history)
    : _storage(database.Get<BattleStorage>()), _history(history) {}

std::string BattleSnapshotProvider::SaveToString(const BattleEventResult& result) {
    return engine::RecordToJson(result);
}

BattleEventResult BattleSnapshotProvider::StringToSave(std::string_view text) {
    const auto result = engine::JsonSerializer().Deserialize<BattleEventResult>(text);
    if (!result.IsSound()) throw std::out_of_range("a week of battles lies outside the calendar");
    return result;
}

void BattleSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    std::vector<std::string> weeks;
    for (const BattleEventResult& result : _history.GetSaves()) weeks.push_back(SaveToString(result));
    data::WriteHistory(snapshot, "Battle", weeks);
}

BattleHistorySnapshot BattleSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    BattleHistorySnapshot summary;
    auto& history = summary.History.emplace();
    const bool isThere = data::VisitHistory(snapshot, "Battle", [&](const std::string& week) {
        // StringToSave runs before emplace_back adds its result, so a week that throws leaves no
        // entry in the list and adds nothing to the sums below.
        const BattleEventResult& result = history.emplace_back(StringToSave(week));
        // Each comparison adds 0 or 1. A bronze week with 30 wins and a gold week with 12 give
        // Bronze 1, Gold 1 and a Record of 30.
        summary.Trophies.Bronze += result.TrophyType == BattleTrophyType::Bronze;
        summary.Trophies.Silver += result.TrophyType == BattleTrophyType::Silver;
        summary.Trophies.Gold += result.TrophyType == BattleTrophyType::Gold;
        summary.Record = std::max(summary.Record, result.WinsCount);
    });
    // The list was created before the visit, so returning `summary` for a snapshot without one
    // would pass for an empty history.
    return isThere ? summary : BattleHistorySnapshot();
}

void BattleSnapshotProvider::Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions*) {
    BattleHistorySnapshot summary = Convert(snapshot);
    // Without a list the local data stays as it is. A list that is there but empty goes on, and
    // sets the counts to 0 and clears the history.
    if (!summary.History) return;
    _storage.BronzeCount.SetValue(summary.Trophies.Bronze);
    _storage.SilverCount.SetValue(summary.Trophies.Silver);
    _storage.GoldCount.SetValue(summary.Trophies.Gold);
    _storage.BattleBestRecord.SetValue(summary.Record);
    _history.SetSaves(std::move(*summary.History));
}

BattleSyncListener::BattleSyncListener(data::IDatabase& database, BattleEventsHistory& history,
                                       core::IReadOnlyEventsContainer& events)
    : _storage(database.Get<BattleStorage>()), _history(history), _events(events) {}

void BattleSyncListener::OnEventMachineSynced() {
    // Set from the history instead of raised from the old value, so a repeated sync does not count
    // the same weeks again.
    _storage.StartedCount.SetValue(static_cast<int>(_history.GetSaves().size()));
    if (const auto week = _events.TryGetEvent<BattleEvent>(); week && week->HasBegun()) {
        CountUp(_storage.StartedCount);  // The history has only the weeks that have ended.
        _storage.PreviousWonLevelsCount.SetValue(week->WinsCount);
        _storage.PreviousLostLevelsCount.SetValue(week->LoseCount);
    }
    _storage.ActiveLevel.DeleteValue();
    const bool hasTakenPart = _storage.StartedCount > 0;
    // Both flags follow the count in either direction: with no week started they become false,
    // even if they were true before.
    _storage.Unlocked.SetValue(hasTakenPart);
    _storage.TutorialShown.SetValue(hasTakenPart);
    _storage.BattleScreenOpened.SetValue(true);
    _storage.BattleStartedMessageShown.SetValue(true);
}

}  // namespace battle

#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/eventmachine/IEventMachineRunner.h"
#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/SnapshotConverter.h"
#include "features/battle/week/BattleEvent.h"

namespace core {
class IReadOnlyEventsContainer;
}
namespace data {
class IDatabase;
}

namespace battle {

class BattleEventsHistory;
class BattleStorage;

struct BattleTrophiesSnapshot {
    int Bronze = 0;
    int Silver = 0;
    int Gold = 0;
};

// The weeks in a snapshot, summed up.
struct BattleHistorySnapshot {
    std::optional<std::vector<BattleEventResult>> History;  // absent when the snapshot has no list
    BattleTrophiesSnapshot Trophies;
    int Record = 0;
};

// Takes the weeks that have ended to the cloud and back. A damaged week is logged and left out.
class BattleSnapshotProvider final : public data::IFirestoreSnapshotProvider,
                                     public data::ISnapshotConverterT<BattleHistorySnapshot> {
public:
    BattleSnapshotProvider(data::IDatabase& database, BattleEventsHistory& history);

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    BattleHistorySnapshot Convert(const data::Snapshot& snapshot) const override;

    static std::string SaveToString(const BattleEventResult& result);
    static BattleEventResult StringToSave(std::string_view text);

private:
    BattleStorage& _storage;
    BattleEventsHistory& _history;
};

// Counts the trophies in a snapshot, for the profiles of other players.
class BattleTrophiesSnapshotConverter final : public data::ISnapshotConverterT<BattleTrophiesSnapshot> {
public:
    explicit BattleTrophiesSnapshotConverter(const BattleSnapshotProvider& weeks) : _weeks(weeks) {}

    BattleTrophiesSnapshot Convert(const data::Snapshot& snapshot) const override {
        return _weeks.Convert(snapshot).Trophies;
    }

private:
    const BattleSnapshotProvider& _weeks;
};

// Fits what is stored about battles to the week that has come from the cloud.
class BattleSyncListener final : public core::IEventMachineSyncListener {
public:
    BattleSyncListener(data::IDatabase& database, BattleEventsHistory& history,
                       core::IReadOnlyEventsContainer& events);

    void OnEventMachineSynced() override;

private:
    BattleStorage& _storage;
    BattleEventsHistory& _history;
    core::IReadOnlyEventsContainer& _events;
};

}  // namespace battle

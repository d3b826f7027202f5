#pragma once

#include <optional>

#include "data/snapshot/ISnapshotProvider.h"
#include "engine/base/DateTime.h"

namespace core {
class IEventMachineStorage;
}
namespace data {
class IDatabase;
class IStorage;
}  // namespace data

namespace events {

class CompetitionsHistory;

// Before there was an event machine, a competition had keys of its own. This class moves such a competition
// into the machine at the start.
class LegacyCompetitionToEventMachineMigrator final {
public:
    LegacyCompetitionToEventMachineMigrator(data::IStorage& storage,
                                            core::IEventMachineStorage& machineStorage,
                                            CompetitionsHistory& history, data::IDatabase& database);

    // Returns the end of the competition. Without a readable one it returns nothing and changes nothing.
    static std::optional<engine::DateTime> Migrate(core::IEventMachineStorage& machineStorage,
                                                   const std::string& competitionData, int completionPlace);
};

// Migrates the competition in a cloud save from before the event machine.
class CompetitionSnapshotProvider final : public data::IFirestoreSnapshotProvider {
public:
    explicit CompetitionSnapshotProvider(core::IEventMachineStorage& machineStorage)
        : _machineStorage(machineStorage) {}

    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    void Write(data::Snapshot&, const data::ISnapshotWriteOptions*) override {}

private:
    core::IEventMachineStorage& _machineStorage;
};

}  // namespace events

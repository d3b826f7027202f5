/*
 * Copies each currency in one table between the storage and the snapshot, so both directions use
 * the same names.
 */
#include "data/snapshot/InventorySnapshotProvider.h"

#include "data/snapshot/Snapshot.h"
#include "data/storage/GenericStorage.h"

namespace data {

namespace {

constexpr const char* Group = "Inventory";

// Pairs a key in the snapshot with a pointer to the currency's member in the storage.
struct Member {
    const char* name;
    Currency GenericStorage::* currency;
};
// Existing saves hold these names, so a renamed key would no longer be found in them.
constexpr Member Members[] = {{"Hints", &GenericStorage::Hints},
                              {"BonusLives", &GenericStorage::BonusLives},
                              {"BoosterAllNotes", &GenericStorage::AllNotesCount}};

}  // namespace

void InventorySnapshotProvider::Write(Snapshot& snapshot, const ISnapshotWriteOptions* /*options*/) {
    auto& storage = _database.Get<GenericStorage>();
    for (const auto& [name, currency] : Members)
        snapshot.WriteNested(Group, name, (storage.*currency).Value());
}

void InventorySnapshotProvider::Read(const Snapshot& snapshot, const ISnapshotReadOptions* /*options*/) {
    auto& storage = _database.Get<GenericStorage>();
    for (const auto& [name, currency] : Members) {
        // Matches the exact type: a count held with 32 bits reads as missing.
        const auto* count = snapshot.TryReadNested<std::int64_t>(Group, name);
        if (count) (storage.*currency).SetValue(static_cast<int>(*count));
    }
}

}  // namespace data

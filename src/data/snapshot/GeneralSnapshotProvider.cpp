/*
 * Saves and restores the points, and on restoring also ends the introduction of a new player.
 */
#include "data/snapshot/GeneralSnapshotProvider.h"

#include "data/snapshot/Snapshot.h"
#include "data/storage/GenericStorage.h"
#include "meta/skill/SkillCheckStorage.h"
#include "meta/statistics/StatisticsStorage.h"

namespace data {

using meta::SkillCheckState;

void GeneralSnapshotProvider::Write(Snapshot& snapshot, const ISnapshotWriteOptions* /*options*/) {
    // With this mark false, IsForced does not hold for a save made here.
    snapshot.Write("!ForceLoad", false)
        .WriteNested("Progression", "Points", _database.Get<statistics::StatisticsStorage>().Points.Value());
}

void GeneralSnapshotProvider::Read(const Snapshot& snapshot, const ISnapshotReadOptions* /*options*/) {
    // Without readable points the local ones stay, but the steps below still run.
    if (const auto* points = snapshot.TryReadNested<std::int64_t>("Progression", "Points")) {
        _database.Get<statistics::StatisticsStorage>().Points.SetValue(*points);
    }
    _database.Get<GenericStorage>().IsAutoOpenLevel.SetValue(false);
    auto& skillCheck = _database.Get<meta::SkillCheckStorage>().State;
    // A skill check that is completed or already skipped keeps its state.
    if (skillCheck == SkillCheckState::None || skillCheck == SkillCheckState::Started) {
        skillCheck.SetValue(SkillCheckState::Skipped);
    }
}

}  // namespace data

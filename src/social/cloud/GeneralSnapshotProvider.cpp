/*
 * Carries the points between the statistics on the device and the "Progression" part of a
 * snapshot. Reading a snapshot also switches off the automatic opening of a level and settles an
 * unfinished skill check.
 */
#include "social/cloud/GeneralSnapshotProvider.h"

#include "data/settings/SkillCheckStorage.h"
#include "data/snapshot/Snapshot.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/StoredCounts.h"
#include "engine/base/Log.h"

namespace social {

using data::SkillCheckState;

void GeneralSnapshotProvider::Write(data::Snapshot& snapshot,
                                    const data::ISnapshotWriteOptions* /*options*/) {
    snapshot.Write("!ForceLoad", false)
        .WriteNested("Progression", "Points", _database.Get<statistics::StatisticsStorage>().Points.Value());
}

void GeneralSnapshotProvider::Read(const data::Snapshot& snapshot,
                                   const data::ISnapshotReadOptions* /*options*/) {
    // This is null if the snapshot has no points; then those on the device stay, and nothing is
    // logged.
    const auto* points = snapshot.TryReadNested<std::int64_t>("Progression", "Points");
    if (points && data::StoredCounts::IsCount(*points)) {
        _database.Get<statistics::StatisticsStorage>().Points.SetValue(*points);
    } else if (points) {
        // The next start would drop such a number, and the player would have no points at all.
        engine::LogError("the points of the cloud save are no count: those of this device stay");
    }
    // This and the skill check below do not depend on the points, so they also change when the
    // points were missing or refused.
    _database.Get<data::GenericStorage>().IsAutoOpenLevel.SetValue(false);
    auto& skillCheck = _database.Get<data::SkillCheckStorage>().State;
    // Only these two states become Skipped; any other state is kept as it is.
    if (skillCheck == SkillCheckState::None || skillCheck == SkillCheckState::Started) {
        skillCheck.SetValue(SkillCheckState::Skipped);
    }
}

}  // namespace social

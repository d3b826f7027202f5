#include "social/cloud/GeneralSnapshotProvider.h"

#include "data/snapshot/Snapshot.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/GenericStorage.h"
#include "meta/skill/SkillCheckStorage.h"

namespace social {

using meta::SkillCheckState;

void GeneralSnapshotProvider::Write(data::Snapshot& snapshot,
                                    const data::ISnapshotWriteOptions* /*options*/) {
    snapshot.Write("!ForceLoad", false)
        .WriteNested("Progression", "Points", _database.Get<statistics::StatisticsStorage>().Points.Value());
}

void GeneralSnapshotProvider::Read(const data::Snapshot& snapshot,
                                   const data::ISnapshotReadOptions* /*options*/) {
    if (const auto* points = snapshot.TryReadNested<std::int64_t>("Progression", "Points")) {
        _database.Get<statistics::StatisticsStorage>().Points.SetValue(*points);
    }
    _database.Get<data::GenericStorage>().IsAutoOpenLevel.SetValue(false);
    auto& skillCheck = _database.Get<meta::SkillCheckStorage>().State;
    if (skillCheck == SkillCheckState::None || skillCheck == SkillCheckState::Started) {
        skillCheck.SetValue(SkillCheckState::Skipped);
    }
}

}  // namespace social

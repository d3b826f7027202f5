/*
 * Writes points and visit counts into a year's snapshot and reads them back as typed structs.
 * Write and Convert meet only through the section and member names, so a name changed in one must
 * be changed in the other, and years already stored keep the old one.
 */
#include "features/collections/recap/years/YearRecapSnapshotProviders.h"

#include "core/session/ISessionInfo.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"

namespace recap {

void PointsYearRecapSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    snapshot.WriteNested("Statistics", "Points", _statistics.Get<statistics::IGeneralStatistics>()->Points());
}

data::PointsSnapshot PointsYearRecapSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    const auto* points = snapshot.TryReadNested<std::int64_t>("Statistics", "Points");
    // A snapshot without points counts as 0, so a delta against it is the full total.
    return {points ? *points : 0};
}

void SessionsDataYearRecapSnapshotProvider::Write(data::Snapshot& snapshot,
                                                  const data::ISnapshotWriteOptions*) {
    snapshot.WriteNested("Sessions", "DaysInGame", _session.DaysInGame());
    snapshot.WriteNested("Sessions", "SessionsCount", _session.SessionsCount());
}

SessionsDataSnapshot SessionsDataYearRecapSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    const auto read = [&](std::string_view name) {
        // Both counts are asked for as 64-bit integers, the type in which stored years come back.
        const auto* count = snapshot.TryReadNested<std::int64_t>("Sessions", name);
        return count ? *count : 1;
    };
    return {read("DaysInGame"), read("SessionsCount")};
}

}  // namespace recap

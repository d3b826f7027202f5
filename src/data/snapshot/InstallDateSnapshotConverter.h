#pragma once

#include "core/time/TimeProvider.h"
#include "data/snapshot/Snapshot.h"
#include "data/snapshot/SnapshotConverter.h"

namespace data {

struct InstallDateSnapshot {
    engine::DateTime Date;
};

// Reads since when another player has had the game. Without a date in the snapshot it is today.
class InstallDateSnapshotConverter final : public ISnapshotConverterT<InstallDateSnapshot> {
public:
    InstallDateSnapshot Convert(const Snapshot& snapshot) const override {
        const auto* firstDay = snapshot.TryReadNested<Timestamp>("Statistics", "FirstDay");
        if (!firstDay) return {core::TimeProvider::Now()};
        return {engine::DateTime(firstDay->utcTicks, engine::DateTimeKind::Utc)};
    }
};

}  // namespace data

#pragma once

#include "data/snapshot/Snapshot.h"
#include "data/snapshot/SnapshotConverter.h"

namespace data {

struct PointsSnapshot {
    std::int64_t Points = 0;
};

// Reads the points of another player from his snapshot.
class PointsSnapshotConverter final : public ISnapshotConverterT<PointsSnapshot> {
public:
    PointsSnapshot Convert(const Snapshot& snapshot) const override {
        const auto* points = snapshot.TryReadNested<std::int64_t>("Progression", "Points");
        return {points ? *points : 0};
    }
};

}  // namespace data

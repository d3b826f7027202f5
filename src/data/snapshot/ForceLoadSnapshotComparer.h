#pragma once

#include <limits>

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/Snapshot.h"

namespace data {

// Lets the support replace a player's progress: a snapshot with this mark always wins. The game never sets
// it.
class ForceLoadSnapshotComparer final : public ISnapshotComparer {
public:
    int Priority() const override { return std::numeric_limits<int>::min(); }
    int CompareTo(const Snapshot& snapshot) override { return snapshot.IsForced() ? 1 : 0; }
};

}  // namespace data

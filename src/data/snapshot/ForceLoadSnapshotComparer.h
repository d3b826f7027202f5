#pragma once

#include <limits>

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/Snapshot.h"

namespace data {

// A snapshot with this mark always wins. The support sets it in the cloud to replace a player's progress, and
// the game in a downloaded save that replaces the progress of another player.
class ForceLoadSnapshotComparer final : public ISnapshotComparer {
public:
    int Priority() const override { return std::numeric_limits<int>::min(); }
    int CompareTo(const Snapshot& snapshot) override { return snapshot.IsForced() ? 1 : 0; }
};

}  // namespace data

#pragma once

#include "data/snapshot/SnapshotValue.h"

namespace data {

// The way through the cloud makes every integer one of 64 bits and every date a timestamp.
sdk::CloudValue::Map ToCloud(const SnapshotMap& map);
// Leaves out the values that are null.
SnapshotMap FromCloud(const sdk::CloudValue::Map& map);

}  // namespace data

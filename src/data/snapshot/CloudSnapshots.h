#pragma once

#include "data/snapshot/SnapshotValue.h"

namespace data {

// Converts for the cloud, which turns every integer into one of 64 bits and every date into a timestamp.
sdk::CloudValue::Map ToCloud(const SnapshotMap& map);
// Leaves out the values that are null.
SnapshotMap FromCloud(const sdk::CloudValue::Map& map);

}  // namespace data

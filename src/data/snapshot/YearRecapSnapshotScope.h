#pragma once

namespace data {

// The scope of the snapshot that is taken once a year; the year recap compares two of them.
class YearRecapSnapshotScope {};

}  // namespace data

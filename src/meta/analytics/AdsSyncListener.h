#pragma once

#include "data/snapshot/IRemoteStorageSyncListener.h"

namespace data {
class IDatabase;
}
namespace statistics {
class IStatisticsManager;
}

namespace meta {

// Begins a new range of levels for the report of ad revenue when progress has come from the cloud. The levels
// of another device have earned nothing on this one.
class AdsSyncListener final : public data::IRemoteStorageSyncListener {
public:
    AdsSyncListener(statistics::IStatisticsManager& statistics, data::IDatabase& database)
        : _statistics(statistics), _database(database) {}
    void OnRemoteStorageSynced() override;

private:
    statistics::IStatisticsManager& _statistics;
    data::IDatabase& _database;
};

}  // namespace meta

#pragma once

#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "engine/container/Container.h"

namespace data {
class IDatabase;
class ILevelInfosManager;
}  // namespace data

namespace statistics {

class StatisticsStorage;

// Keeps the record of classic levels free of contradictions, which a killed game, an old version or a copy
// from the cloud can leave behind.
class CoreLevelStatisticsValidator final : public engine::IInitializable,
                                           public data::IRemoteStorageSyncListener {
public:
    CoreLevelStatisticsValidator(data::ILevelInfosManager& levels, data::IDatabase& database);

    void Initialize() override;
    void OnRemoteStorageSynced() override { ValidateCounters(); }

private:
    // A level that was begun and is no longer there was given up.
    void ValidateActiveLevels();
    void ValidateCounters();

    data::ILevelInfosManager& _levels;
    StatisticsStorage& _storage;
};

}  // namespace statistics

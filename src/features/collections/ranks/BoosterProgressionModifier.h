#pragma once

#include "core/loading/Loadable.h"

namespace data {
class IDatabase;
}

namespace ranks {

class RankConfig;

// Ranks ask for more points since every win counts double. So the points of a player who won them before are
// doubled too, once.
class BoosterProgressionModifier final : public core::ILoadable {
public:
    BoosterProgressionModifier(data::IDatabase& database, const RankConfig& rankConfig)
        : _database(database), _rankConfig(rankConfig) {}

    void Load() override;

private:
    data::IDatabase& _database;
    const RankConfig& _rankConfig;
};

}  // namespace ranks

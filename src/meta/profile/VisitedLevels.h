#pragma once

#include <cstdint>

#include "model/ComplexityType.h"

namespace data {
class SnapshotConverter;
}
namespace levelsets {
class LevelSetsConfig;
}
namespace social {
class RemoteUser;
}

namespace meta {

// How much another player has played, over all kinds of levels.
struct VisitedLevels {
    VisitedLevels(const social::RemoteUser& user, const data::SnapshotConverter& converter,
                  const levelsets::LevelSetsConfig& sets);

    std::int64_t Started = 0;
    std::int64_t Finished = 0;
    // The difficulty with the most wins, and the easier one of two with as many.
    model::ComplexityType Favorite = model::ComplexityType::Easy;

private:
    void Add(std::int64_t started, std::int64_t finished);
};

}  // namespace meta

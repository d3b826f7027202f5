/*
 * Holds the arithmetic of a postcards event: how points spread over the tiles, how the score
 * changes and whether stored numbers make sense.
 */
#include "features/collections/postcards/PostcardsEvent.h"

#include <algorithm>
#include <cmath>

#include "data/storage/StoredCounts.h"

namespace postcards {

std::optional<int> SideOfGrid(std::size_t tileCount) {
    // Squaring the rounded root again makes the test exact: 9 gives 3 and passes, while 10 also
    // gives 3 but fails as 9 is not 10.
    const auto side = static_cast<std::size_t>(std::lround(std::sqrt(tileCount)));
    if (side == 0 || side * side != tileCount) return std::nullopt;
    return static_cast<int>(side);
}

PlaceInTiles LocateInTiles(const TilePoints& tiles, std::int64_t points) {
    std::size_t index = 0;
    // With tiles of 10, 20 and 30, 35 points leave 25, then 5, so the result is tile 2 with a rest
    // of 5. Exactly 10 points already lie in tile 1. The last tile is not subtracted, so the rest
    // can exceed it.
    for (; index + 1 < tiles.size() && points >= tiles[index]; ++index) points -= tiles[index];
    return {static_cast<int>(index), points};
}

void PostcardsEvent::SetData(std::int64_t totalPoints, TilePoints tilesPoints, int postcardIndex) {
    PointsToCollect = totalPoints;
    TilesPoints = std::move(tilesPoints);
    PostcardIndex = postcardIndex;
}

void PostcardsEvent::AddPoints(std::int64_t delta) {
    // The delta may be negative, but the score stops at zero.
    CollectedPoints = std::max<std::int64_t>(CollectedPoints + delta, 0);
}

bool PostcardsEvent::IsSound() const {
    constexpr auto IsCount = &data::StoredCounts::IsCount;
    constexpr std::size_t MostTiles = 100;  // Each tile has at least one percent.
    if (!IsCount(CollectedPoints) || !IsCount(PointsToCollect) || PostcardIndex < 0) return false;
    // Tiles are set when the event starts, so only one that has not begun may lack them.
    if (!TilesPoints) return !HasBegun();
    return SideOfGrid(TilesPoints->size()) && TilesPoints->size() <= MostTiles &&
           std::ranges::all_of(*TilesPoints, IsCount);
}

}  // namespace postcards

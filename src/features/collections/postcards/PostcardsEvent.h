#pragma once

#include <cstdint>
#include <optional>
#include <vector>

#include "core/eventmachine/TimedEvent.h"

namespace core {
class ITimer;
}

namespace postcards {

// The points that each tile of a picture asks for, row by row.
using TilePoints = std::vector<std::int64_t>;

// The tiles form a square. Returns nothing for a count that makes no square.
std::optional<int> SideOfGrid(std::size_t tileCount);

struct PlaceInTiles {
    int Tile = 0;
    std::int64_t Rest = 0;  // what the tiles before it have left over
};
// Returns the tile in which so many points end, or the last one if they fill all.
PlaceInTiles LocateInTiles(const TilePoints& tiles, std::int64_t points);

// One postcard to uncover. While the event runs, the points that the player earns fill its tiles in turn.
class PostcardsEvent final : public core::TimedEvent, public core::ITutorialEvent {
public:
    static constexpr const char* EventName = "pictures";

    static void Fields(auto& f) {
        f("CollectedPoints", &PostcardsEvent::CollectedPoints);
        f("PostcardIndex", &PostcardsEvent::PostcardIndex);
        f("PointsToCollect", &PostcardsEvent::PointsToCollect);
        f("TilesPoints", &PostcardsEvent::TilesPoints);
        TimedEvent::Fields(f);
    }

    PostcardsEvent(engine::DateTime startTime, engine::DateTime endTime)
        : TimedEvent(EventName, startTime, endTime) {}

    void SetData(std::int64_t totalPoints, TilePoints tilesPoints, int postcardIndex);
    void AddPoints(std::int64_t delta);

    bool Won() const { return CollectedPoints >= PointsToCollect; }
    int GetTileIndex(std::int64_t points) const { return LocateInTiles(TilesPoints.value(), points).Tile; }
    int GetCurrentTileIndex() const { return GetTileIndex(CollectedPoints); }
    // Returns false for a stored event whose numbers no event can have.
    bool IsSound() const;

    std::int64_t CollectedPoints = 0;
    int PostcardIndex = 0;  // the running number of its picture
    std::int64_t PointsToCollect = 0;
    std::optional<TilePoints> TilesPoints;  // absent before the start

    std::shared_ptr<core::ITimer> StartTimer;  // only during the preparation
    std::shared_ptr<core::ITimer> Timer;       // only while it is active
};

}  // namespace postcards

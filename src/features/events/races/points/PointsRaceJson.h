#pragma once

#include <cstdint>

#include "engine/data/json/JsonSerializer.h"

namespace social {
class IProfileData;
}

namespace races {

class IPointsRace;

// Returns a serializer that writes and reads members of the type `std::shared_ptr<IPointsRace>`. The player's
// profile is not stored: a race that is read gets this one. A race with a value that the game cannot have
// written throws `JsonError`.
engine::JsonSerializer MakePointsRaceSerializer(const social::IProfileData& playerProfile);

// Throws for stored points that are negative, or so large that sums of them could overflow.
void CheckStoredPoints(std::int64_t points);

}  // namespace races

template <>
inline constexpr bool engine::NeedsJsonConverter<races::IPointsRace> = true;

#pragma once

namespace game {

// Where a life or a use of a tool comes from: the common stock, the player's bonus, or the extra that each
// level grants.
enum class ResourceType { Default, Bonus, Perk };

}  // namespace game

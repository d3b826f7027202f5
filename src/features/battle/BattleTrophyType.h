#pragma once

#include <map>

namespace battle {

// What a week of battles brings. The numbers are stored.
enum class BattleTrophyType { None, Bronze, Silver, Gold };

// How many wins each trophy takes.
using TrophyThresholds = std::map<BattleTrophyType, int>;

}  // namespace battle

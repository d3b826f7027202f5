#pragma once

#include <string>

namespace game {

// How a hint or the all-notes aid was paid for.
enum class ResourcePrice { Free, Rewarded, Perk };

// Returns "free", "rewarded" or "perk"; throws for anything else.
std::string ToAnalyticName(ResourcePrice price);

}  // namespace game

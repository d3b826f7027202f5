#pragma once

namespace analytics {
class AnalyticEvents;
}

namespace game {

class GameContext;

// Gives the level in play its perks, each reported as an income. A level that has them keeps its own record.
void TryEnablePerks(GameContext& context, analytics::AnalyticEvents& analytics);
void EnablePerks(GameContext& context, analytics::AnalyticEvents& analytics);
// For a level that starts again: life and hint come back, a used all-notes aid does not.
void ResetPerkResources(GameContext& context, analytics::AnalyticEvents& analytics);

}  // namespace game

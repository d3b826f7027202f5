#pragma once

#include "model/LevelInfo.h"

namespace model {

// How many hints a level grants, by where they come from.
class LevelHintsComponents final : public ILevelComponent {
public:
    int freeHints = 0;
    int bonusHints = 0;
    int perkHints = 0;
};

// Returns the hints of the level, or null.
LevelHintsComponents* HasHints(const LevelInfo& level);
bool HasBonusHints(const LevelInfo& level);
bool HasPerkHints(const LevelInfo& level);

// This and the following functions add the hints component if the level has none.
LevelHintsComponents& GetOrAddHintsComponent(LevelInfo& level);
void AddHints(LevelInfo& level);
int GetAllHints(LevelInfo& level);
void SetFreeHints(LevelInfo& level, int count);
void SetBonusHints(LevelInfo& level, int count);
void SetPerkHints(LevelInfo& level, int count);
void SetHints(LevelInfo& level, int freeHints, int bonusHints, int perkHints);

}  // namespace model

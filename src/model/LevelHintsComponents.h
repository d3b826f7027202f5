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

// The hints of the level, or none.
LevelHintsComponents* HasHints(const LevelInfo& level);
bool HasBonusHints(const LevelInfo& level);
bool HasPerkHints(const LevelInfo& level);

// All others give the level its hints when it has none.
LevelHintsComponents& GetOrAddHintsComponent(LevelInfo& level);
void AddHints(LevelInfo& level);
int GetAllHints(LevelInfo& level);
void SetFreeHints(LevelInfo& level, int count);
void SetBonusHints(LevelInfo& level, int count);
void SetPerkHints(LevelInfo& level, int count);
void SetHints(LevelInfo& level, int freeHints, int bonusHints, int perkHints);

}  // namespace model

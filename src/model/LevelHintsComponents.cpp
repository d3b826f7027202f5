/*
 * Keeps a level's hint counts in a component that is attached on demand. The questions that take a
 * const level only look it up, so a level without one simply has no bonus or perk hints. The
 * setters and the total share one get-or-add step and therefore need no setup call before them.
 */
#include "model/LevelHintsComponents.h"

namespace model {

LevelHintsComponents* HasHints(const LevelInfo& level) {
    return level.GetComponent<LevelHintsComponents>();
}

bool HasBonusHints(const LevelInfo& level) {
    const LevelHintsComponents* hints = HasHints(level);
    return hints && hints->bonusHints > 0;
}

bool HasPerkHints(const LevelInfo& level) {
    const LevelHintsComponents* hints = HasHints(level);
    return hints && hints->perkHints > 0;
}

LevelHintsComponents& GetOrAddHintsComponent(LevelInfo& level) {
    if (LevelHintsComponents* hints = HasHints(level)) return *hints;
    return level.AddComponent(std::make_shared<LevelHintsComponents>());
}

void AddHints(LevelInfo& level) {
    GetOrAddHintsComponent(level);
}

// The level is not const, because asking for the total may attach a component with zero counts,
// after which `HasHints` no longer returns null.
int GetAllHints(LevelInfo& level) {
    const LevelHintsComponents& hints = GetOrAddHintsComponent(level);
    return hints.freeHints + hints.bonusHints + hints.perkHints;
}

void SetFreeHints(LevelInfo& level, int count) {
    GetOrAddHintsComponent(level).freeHints = count;
}
void SetBonusHints(LevelInfo& level, int count) {
    GetOrAddHintsComponent(level).bonusHints = count;
}
void SetPerkHints(LevelInfo& level, int count) {
    GetOrAddHintsComponent(level).perkHints = count;
}

void SetHints(LevelInfo& level, int freeHints, int bonusHints, int perkHints) {
    LevelHintsComponents& hints = GetOrAddHintsComponent(level);
    hints.freeHints = freeHints;
    hints.bonusHints = bonusHints;
    hints.perkHints = perkHints;
}

}  // namespace model

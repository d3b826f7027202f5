/*
 * Counts how often the free extras of a level are used and saves these counts with the level. The
 * public functions each pick one counter through a pointer to member and share the same helpers
 * for checking and spending. The component is attached to the level itself, so the converter at
 * the end finds it there when the level is written, and attaches it again on reading.
 */
#include "data/levels/LevelPerksComponent.h"

#include "data/storage/Currency.h"
#include "data/storage/CurrencyExtensions.h"
#include "engine/data/json/JsonExtensions.h"

namespace data {

using namespace engine;
using model::LevelInfo;

namespace {

using Count = int LevelPerksComponent::*;

// A level without the component has nothing to give and counts as depleted. With a limit of 1, a
// count of 0 still allows a use and a count of 1 does not.
bool IsDepleted(const LevelInfo& level, Count count) {
    const auto* perks = level.GetComponent<LevelPerksComponent>();
    return !perks || perks->*count >= LevelPerksComponent::ResourcesPerLevel;
}

// Does not check the limit, so the caller must ask the matching Depleted function first or go
// through TryUse.
void Use(LevelInfo& level, Count count, const Currency& currency) {
    ++(GetOrAddPerksComponent(level).*count);
    CurrencyExtensions::LevelOutcome(currency, level, LevelPerksComponent::ResourcesPerLevel);
}

bool TryUse(LevelInfo& level, Count count, const Currency& currency) {
    // Leaves before anything is counted or reported, so a refused use has no effect.
    if (IsDepleted(level, count)) return false;
    Use(level, count, currency);
    return true;
}

}  // namespace

LevelPerksComponent& GetOrAddPerksComponent(LevelInfo& level) {
    if (auto* perks = level.GetComponent<LevelPerksComponent>()) return *perks;
    return level.AddComponent(std::make_shared<LevelPerksComponent>());
}

bool PerkExtraLivesDepleted(const LevelInfo& level) {
    return IsDepleted(level, &LevelPerksComponent::UsedExtraLives);
}
bool PerkHintsDepleted(const LevelInfo& level) {
    return IsDepleted(level, &LevelPerksComponent::UsedHints);
}
bool PerkAllNotesDepleted(const LevelInfo& level) {
    return IsDepleted(level, &LevelPerksComponent::UsedAllNotes);
}

void UsePerkExtraLive(LevelInfo& level, const Currency& bonusLives) {
    Use(level, &LevelPerksComponent::UsedExtraLives, bonusLives);
}
void UsePerkHint(LevelInfo& level, const Currency& hints) {
    Use(level, &LevelPerksComponent::UsedHints, hints);
}
bool TryUsePerkExtraLive(LevelInfo& level, const Currency& bonusLives) {
    return TryUse(level, &LevelPerksComponent::UsedExtraLives, bonusLives);
}
bool TryUsePerkAllNotes(LevelInfo& level, const Currency& allNotes) {
    return TryUse(level, &LevelPerksComponent::UsedAllNotes, allNotes);
}

void LevelPerksJsonConverter::WriteJson(JsonWriter& writer, const LevelInfo& level) {
    const auto* perks = level.GetComponent<LevelPerksComponent>();
    // Without perks no object is written, and ReadJson then adds no component, so such a level
    // still counts as depleted after loading.
    if (!perks) return;
    const JsonObjectScope scope = WriteObject(writer, "perks");
    // These names must stay equal to those in ReadJson, and levels saved earlier depend on them
    // too.
    WriteProperty(writer, "used_extra_lives", perks->UsedExtraLives);
    WriteProperty(writer, "used_hints", perks->UsedHints);
    WriteProperty(writer, "used_all_notes", perks->UsedAllNotes);
}

void LevelPerksJsonConverter::ReadJson(const Json& root, LevelInfo& level, int) {
    const Json* perks = root.Find("perks");
    if (!perks) return;
    auto& component = level.AddComponent(std::make_shared<LevelPerksComponent>());
    component.UsedExtraLives = perks->Get<int>("used_extra_lives");
    component.UsedHints = perks->Get<int>("used_hints");
    component.UsedAllNotes = perks->Get<int>("used_all_notes");
}

}  // namespace data

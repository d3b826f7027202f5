#pragma once

#include "model/LevelInfo.h"
#include "model/saving/LevelSerializer.h"

namespace data {

class Currency;

// What every level gives on top: one extra life, one extra hint and one use of the all-notes aid. Each count
// is -1 until it is granted, then 0, and 1 once it is used.
class LevelPerksComponent final : public model::ILevelComponent {
public:
    static constexpr int ResourcesPerLevel = 1;

    int UsedExtraLives = -1;
    int UsedHints = -1;
    int UsedAllNotes = -1;
};

LevelPerksComponent& GetOrAddPerksComponent(model::LevelInfo& level);

// Also returns true for a level without perks.
bool PerkExtraLivesDepleted(const model::LevelInfo& level);
bool PerkHintsDepleted(const model::LevelInfo& level);
bool PerkAllNotesDepleted(const model::LevelInfo& level);

// Each use is reported as an expense of the currency for which it stands. The player's own stock stays as it
// is.
void UsePerkExtraLive(model::LevelInfo& level, const Currency& bonusLives);
void UsePerkHint(model::LevelInfo& level, const Currency& hints);
bool TryUsePerkExtraLive(model::LevelInfo& level, const Currency& bonusLives);
bool TryUsePerkAllNotes(model::LevelInfo& level, const Currency& allNotes);

class LevelPerksJsonConverter final : public model::ILevelJsonConverter {
public:
    void WriteJson(engine::JsonWriter& writer, const model::LevelInfo& level) override;
    void ReadJson(const engine::Json& root, model::LevelInfo& level, int version) override;
};

}  // namespace data

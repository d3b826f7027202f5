/*
 * Keeps the plain numbers of a level directly in the root object, under the same names in every
 * version, which is why ReadJson ignores the version. Lives and hints are optional parts of a
 * level: they are written only if the level has them, and set on reading only if the saved counts
 * call for it. Absent or unknown members fall back to defaults instead of failing.
 */
#include "model/saving/LegacyLevelConverter.h"

#include <algorithm>

#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"
#include "engine/data/json/JsonExtensions.h"
#include "model/LevelDefinition.h"
#include "model/LevelHintsComponents.h"
#include "model/LevelLivesComponent.h"

namespace model {

using namespace engine;

namespace {

// No real count comes near the upper bound, which keeps sums of damaged numbers within an int.
int ReadCount(const Json& root, std::string_view name, int absent = 0) {
    // A stored 5000000 becomes 1000000, so even four counts added together stay within 4000000.
    // The default for an absent member passes through the same limits.
    return std::clamp(root.Get(name, absent), -1'000'000, 1'000'000);
}

void WriteLives(JsonWriter& writer, const LevelInfo& level) {
    const LevelLivesComponent* lives = HasLives(level);
    // With no member written, ReadLives later sees a maximum of 0 and sets no lives either.
    if (!lives) return;
    WriteProperty(writer, "max_lives", lives->MaxLives());
    // The odd capital letter is part of the format. ReadLives uses the same spelling, and existing
    // saves would lose the count if it changed.
    WriteProperty(writer, "lives_Left", lives->LivesLeft());
    if (lives->BonusLives() > 0) WriteProperty(writer, "bonus_lives", lives->BonusLives());
    if (lives->PerkLives() > 0) WriteProperty(writer, "perk_lives", lives->PerkLives());
}

void WriteHints(JsonWriter& writer, const LevelInfo& level) {
    const LevelHintsComponents* hints = HasHints(level);
    if (!hints) return;
    WriteProperty(writer, "free_hints_for_level", hints->freeHints);
    WriteProperty(writer, "bonus_hints", hints->bonusHints);
    WriteProperty(writer, "perk_hints", hints->perkHints);
}

void ReadLives(const Json& root, LevelInfo& level) {
    const int maxLives = ReadCount(root, "max_lives");
    // A maximum of 0 means a level without lives; the other three counts are then not looked at.
    if (maxLives == 0) return;
    SetLives(level, maxLives, ReadCount(root, "lives_Left"), ReadCount(root, "bonus_lives"),
             ReadCount(root, "perk_lives"));
}

void ReadHints(const Json& root, LevelInfo& level) {
    const int free = ReadCount(root, "free_hints_for_level");
    const int bonus = ReadCount(root, "bonus_hints");
    const int perk = ReadCount(root, "perk_hints");
    // One count other than 0 is enough. Three zeros cannot be told from absent members, so
    // SetHints is not called for them.
    if (free != 0 || bonus != 0 || perk != 0) SetHints(level, free, bonus, perk);
}

}  // namespace

void LegacyLevelConverter::WriteJson(JsonWriter& writer, const LevelInfo& level) {
    WriteProperty(writer, "index", level.index);
    // The version belongs to the definition of the puzzle, not to the format of the save, which
    // has its own "$Version".
    WriteProperty(writer, "version", level.Definition()->version);
    WriteProperty(writer, "type", EnumExtensions<ComplexityType>::ToString(level.complexityType));
    WriteProperty(writer, "start_count", level.startCount);
    WriteProperty(writer, "open_count", level.openCount);
    // ReadJson compares with "ad" in small letters, so the name of the price must be lowered here
    // or it would be read back as free.
    WriteProperty(writer, "price", ToLower(EnumExtensions<LevelPrice>::ToString(level.price)));
    WriteProperty(writer, "time", level.time);
    WriteLives(writer, level);
    WriteHints(writer, level);
    WriteProperty(writer, "used_hints", level.usedHints);
    WriteProperty(writer, "mistakes_count", level.mistakesCount);
}

void LegacyLevelConverter::ReadJson(const Json& root, LevelInfo& level, int) {
    const Json* version = root.Find("version");
    // An absent version and an explicit null both become "0".
    level.Definition()->version = version && !version->IsNull() ? version->As<std::string>() : "0";
    level.index = root.Get<int>("index");
    // A negative time becomes 0, and a damaged huge one stops at the upper bound.
    level.time = std::clamp<std::int64_t>(root.Get<std::int64_t>("time"), 0, 1'000'000'000);
    ReadLives(root, level);
    ReadHints(root, level);
    level.price = root.Get<std::string>("price") == "ad" ? LevelPrice::Ad : LevelPrice::Free;
    // The old flag goes first: if it is set, the count is 1 whatever "open_count" says. WriteJson
    // writes the count only.
    level.openCount = root.Get<bool>("is_reopen") ? 1 : ReadCount(root, "open_count");
    // Unlike the other counts, an absent one means 1.
    level.startCount = ReadCount(root, "start_count", 1);
    level.usedHints = ReadCount(root, "used_hints");
    level.mistakesCount = ReadCount(root, "mistakes_count");
    const std::string type = root.Get<std::string>("type");
    // The name is tested before it is converted, so a type that is not in the enum gives Easy.
    const bool isKnown = EnumExtensions<ComplexityType>::HasEnumType(type);
    level.complexityType = isKnown ? EnumExtensions<ComplexityType>::GetEnumType(type) : ComplexityType::Easy;
}

}  // namespace model

/*
 * Reads from JSON how many points a level of each difficulty earns and what each skill level must
 * complete to unlock a difficulty. Parse fills two maps, and the getters look things up in them.
 * Points fall back to built-in values, while a pair without an entry has no unlock requirements.
 */
#include "data/settings/DifficultySettings.h"

#include <stdexcept>

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"
#include "model/ComplexityNames.h"

namespace data {

using namespace engine;
using model::ComplexityType;
using enum model::ComplexityType;

namespace {

using Requirements = DifficultySettings::Requirements;
using Targets = std::map<ComplexityType, Requirements>;

// Parse looks up each difficulty here with at(), which throws if one is missing, so a new
// difficulty needs an entry.
const std::map<ComplexityType, int> DefaultPoints = {
    {Easy, 50}, {Medium, 100}, {Hard, 150}, {Expert, 200}, {Master, 300}};

// Keyed by skill, then by the difficulty to unlock, then by the required difficulty with its
// count. Parse turns to it only for a pair whose given counts are invalid.
const std::map<SkillLevel, Targets> DefaultRequirements = {
    {SkillLevel::None, {{Master, {{Expert, 15}}}}},
    {SkillLevel::Novice, {{Hard, {{Medium, 2}}}, {Expert, {{Hard, 4}}}, {Master, {{Expert, 15}}}}},
    {SkillLevel::Intermediate, {{Master, {{Expert, 15}}}}},
    {SkillLevel::Expert, {{Master, {{Expert, 15}}}}}};

const Requirements& Find(const std::map<SkillLevel, Targets>& all, SkillLevel skill, ComplexityType target) {
    // Static, so that the returned reference stays valid when nothing is found.
    static const Requirements None;
    const auto targets = all.find(skill);
    if (targets == all.end()) return None;
    const auto found = targets->second.find(target);
    return found == targets->second.end() ? None : found->second;
}

JsonNode MustHave(const JsonNode& node, std::string_view name, const std::string& error) {
    const JsonNode member = node[name];
    if (!member) throw std::invalid_argument(error);
    return member;
}

// Returns nothing if one of the counts is invalid.
std::optional<Requirements> ParseCounts(const JsonNode& json, ComplexityType target) {
    Requirements counts;
    for (const ComplexityType required : EnumExtensions<ComplexityType>::EnumsArray()) {
        const JsonNode count = json[model::LowerName(required)];
        // A difficulty cannot require itself. Such a count is skipped before its value is checked,
        // so even a 0 there does no harm.
        if (required == target || !count) continue;
        // One bad count rejects the whole set: for a novice and Expert, 3 Hard with 0 Medium gives
        // the default of 4 Hard, not 3.
        if (count.AsInt() < 1) return std::nullopt;
        counts[required] = count.AsInt();
    }
    return counts;
}

}  // namespace

// A throw can leave this object partly filled. DataShellRemoteConfig therefore parses into a new
// object and takes it over only on success.
void DifficultySettings::Parse(std::string_view json) {
    const JsonNode root = JsonNode::Parse(json);
    const JsonNode points = MustHave(root, "points_per_level", "No points_per_level provided");
    for (const ComplexityType difficulty : EnumExtensions<ComplexityType>::EnumsArray()) {
        const std::string name = model::LowerName(difficulty);
        const JsonNode value = MustHave(points, name, "No points_per_level provided for " + name);
        _points[difficulty] = Validation::ValidateLowerBound(value.AsInt(), 1, DefaultPoints.at(difficulty));
    }

    const JsonNode skills = MustHave(root, "unlock_requirements", "No unlock requirements provided");
    // Without this, pairs left out of the new text would keep their earlier requirements.
    _unlockRequirements.clear();
    for (const SkillLevel skill : EnumExtensions<SkillLevel>::EnumsArray()) {
        const JsonNode targets = skills[ToLowerAscii(EnumExtensions<SkillLevel>::ToString(skill))];
        // Leaving out a skill or a target means that nothing is required; the defaults are not
        // consulted for it.
        if (!targets) continue;
        for (const ComplexityType target : EnumExtensions<ComplexityType>::EnumsArray()) {
            const JsonNode required = targets[model::LowerName(target)];
            if (!required) continue;
            _unlockRequirements[skill][target] =
                ParseCounts(required, target).value_or(Find(DefaultRequirements, skill, target));
        }
    }
}

int DifficultySettings::GetPointsPerDifficulty(ComplexityType difficulty) const {
    const auto found = _points.find(difficulty);
    // Before the first Parse the built-in points are returned, and 0 for a difficulty unknown to
    // both maps.
    if (found != _points.end()) return found->second;
    const auto byDefault = DefaultPoints.find(difficulty);
    return byDefault == DefaultPoints.end() ? 0 : byDefault->second;
}

const Requirements& DifficultySettings::GetUnlockRequirements(SkillLevel skill,
                                                              ComplexityType difficulty) const {
    // The reference may point into the map that Parse clears, so do not hold it across another
    // Parse.
    return Find(_unlockRequirements, skill, difficulty);
}

}  // namespace data

/*
 * Reads the default number of lives and the overrides by difficulty, each held between 1 and 5, so
 * that 0 becomes 1 and 9 becomes 5.
 */
#include "data/settings/LivesSettings.h"

#include <algorithm>

#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"
#include "engine/data/json/JsonNode.h"

namespace data {

using namespace engine;

namespace {

int ReadLives(const JsonNode& node) {
    return std::clamp(node.AsInt(), 1, 5);
}

}  // namespace

void LivesSettings::Parse(std::string_view json) {
    using Difficulties = EnumExtensions<model::ComplexityType>;
    const JsonNode root = JsonNode::Parse(json);
    _defaultMaxLives = ReadLives(root["default_max_lives"]);
    // An override that the new text no longer names must not survive from the last one.
    _maxLivesOverride.clear();
    for (const auto& [name, lives] : root["override"].Members()) {
        const std::string difficulty = ToLower(name);
        // Names are compared in lower case, and an unknown difficulty is skipped without refusing
        // the rest.
        if (!Difficulties::HasEnumTypeLowerKey(difficulty)) continue;
        _maxLivesOverride[Difficulties::GetEnumTypeLowerKey(difficulty)] = ReadLives(lives);
    }
}

}  // namespace data

/*
 * Reads the starting amounts of hints, bonus lives and note boosters, and the free hints of a
 * level, passing each number through a lower bound check.
 */
#include "data/settings/ResourceSettings.h"

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"

namespace data {

using namespace engine;

namespace {

int StartAmount(const JsonNode& resource) {
    return Validation::ValidateLowerBound(resource["start_amount"].AsInt(), 0, 1);
}

}  // namespace

void ResourceSettings::Parse(std::string_view json) {
    // The text is parsed before any field is set, so an exception here leaves the old amounts.
    const JsonNode root = JsonNode::Parse(json);
    hintStartAmount = StartAmount(root["hint"]);
    hintFreeForLevel = Validation::ValidateLowerBound(root["hint"]["free_for_level"].AsInt(), 0, 0);
    bonusLiveStartAmount = StartAmount(root["bonus_live"]);
    allNotesStartAmount = StartAmount(root["booster_all_notes"]);
}

}  // namespace data

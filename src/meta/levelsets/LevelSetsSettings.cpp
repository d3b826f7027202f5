/*
 * Turns the remote JSON text into settings and answers lookups in them. Parse fills Sets by ID and
 * Orders by skill level, after emptying both. A missing ID or order raises an exception, while
 * numbers that are too low are handled by ValidateLowerBound.
 */
#include "meta/levelsets/LevelSetsSettings.h"

#include <algorithm>
#include <limits>

#include "data/settings/LevelsSettings.h"
#include "data/settings/Validation.h"
#include "engine/base/EnumExtensions.h"
#include "engine/data/json/JsonNode.h"

namespace levelsets {

using data::Validation::ValidateLowerBound;
using engine::JsonNode;

void LevelSetSettings::Parse(const JsonNode& json) {
    Enabled = json["enabled"].AsBool();
    ID = json["id"].Value();
    URL = json["url"].Value();
    LevelsCount = json["levels_count"].AsInt();
    // The check needs LevelsCount, so that is read first. An address that fails is emptied, which
    // the level provider takes to mean that there is nothing to download.
    if (!URL.empty() && !data::ComplexityItem(data::Validation::ValidateURL(URL), LevelsCount).IsUsable())
        URL.clear();
    PointsPerLevel = ValidateLowerBound(json["points_per_level"].AsInt(), 1, DefaultPoints);
    LivesPerLevel = ValidateLowerBound(json["lives_per_level"].AsInt(), 1, DefaultLives);
}

void LevelSetsSettings::Parse(std::string_view text) {
    const JsonNode json = JsonNode::Parse(text);
    Enabled = json["enabled"].AsBool();
    // The lowest accepted value is -1, because that stands for no limit. The last argument, 1, is
    // the fallback.
    FreeLevelsPerDay = ValidateLowerBound(json["free_levels_per_day"].AsInt(), -1, 1);

    // The same object can be parsed into again, and without this a set that has left the config
    // would remain.
    Sets.clear();
    for (const JsonNode& category : json["categories"].AsArray().Children()) {
        LevelSetSettings set;
        set.Parse(category);
        if (set.ID.empty()) throw std::invalid_argument("No ID provided for category");
        // When two categories have the same ID, the later one replaces the earlier.
        Sets[set.ID] = set;
    }

    Orders.clear();
    using Skills = engine::EnumExtensions<data::SkillLevel>;
    for (const data::SkillLevel skill : Skills::EnumsArray()) {
        const JsonNode order = json["skill_level_orders"][Skills::ToString(skill)].AsArray();
        if (!order) throw std::invalid_argument("No order provided for " + Skills::ToString(skill));
        std::vector<std::string>& ids = Orders[skill];
        for (const JsonNode& id : order.Children()) ids.push_back(id.Value());
    }
}

// The map compares with std::less<>, so the view is looked up without making a string. The
// returned pointer leads into Sets and must not be kept across another Parse, which clears the
// map.
const LevelSetSettings* LevelSetsSettings::TryGetSettings(std::string_view id) const {
    const auto found = Sets.find(id);
    return found == Sets.end() ? nullptr : &found->second;
}

// With the order "a", "b", the set "b" gets 1 and an unlisted "c" gets 2147483647, so sorting by
// this number puts unlisted sets last. Adding to that number would overflow. A skill level without
// an order gives the same result.
int LevelSetsSettings::GetIndex(data::SkillLevel skill, std::string_view id) const {
    if (const auto order = Orders.find(skill); order != Orders.end()) {
        const auto found = std::ranges::find(order->second, id);
        if (found != order->second.end()) return static_cast<int>(found - order->second.begin());
    }
    return std::numeric_limits<int>::max();
}

}  // namespace levelsets

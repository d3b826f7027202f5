/*
 * Reads prize bundles and tables by place. Saved data is first turned into a `JsonNode`, so that
 * both sources run through the same code. A table is read member by member: `ParseRange` reads the
 * places, `ValidatePlaceRange` compares them with the range before, and `ParseBundle` reads the
 * prize. The source given by the caller, or already held by the table, goes into each currency
 * reward.
 */
#include "features/events/rewards/RewardsParser.h"

#include "data/settings/Validation.h"
#include "engine/base/Numbers.h"
#include "engine/data/json/Json.h"
#include "engine/data/json/JsonNode.h"

namespace events::RewardsParser {
namespace {

using analytics::SourceTypes;
using engine::Json;
using engine::JsonNode;

// Goes by way of text, so each call writes the data out and parses it again.
JsonNode ToNode(const Json& saved) {
    return JsonNode::Parse(saved.ToText());
}

int ParsePlace(std::string_view text) {
    if (const auto place = engine::ParseInt(text)) return *place;
    throw std::invalid_argument("\"" + std::string(text) + "\" is no place");
}

}  // namespace

RewardsBundle ParseBundle(const JsonNode& node, SourceTypes sourceType, const std::string& sourceName) {
    RewardsBundle bundle;
    // Asking for known names in a fixed order makes the order of the rewards independent of the
    // order in the data. A new currency has to be listed here to be read at all.
    for (const char* currency : {RewardNames::Hint, RewardNames::BonusLife, RewardNames::AllNotes}) {
        const int amount = node[currency].AsInt();
        if (amount > 0) bundle.AddReward(CurrencyRewardConfig{currency, amount, sourceType, sourceName});
    }
    const int minutes = node[RewardNames::Booster].AsInt();
    if (minutes > 0) bundle.AddReward(BoosterRewardConfig{minutes});
    return bundle;
}

RewardsBundle ParseBundle(const Json& saved, SourceTypes sourceType, const std::string& sourceName) {
    return ParseBundle(ToNode(saved), sourceType, sourceName);
}

RewardTable ParseTable(const JsonNode& node, SourceTypes sourceType, const std::string& sourceName) {
    RewardTable table(sourceType, sourceName);
    ParseTable(node, table);
    return table;
}

RewardTable ParseTable(const Json& saved, SourceTypes sourceType, const std::string& sourceName) {
    return ParseTable(ToNode(saved), sourceType, sourceName);
}

RewardTable& ParseTable(const JsonNode& node, RewardTable& table) {
    // Removes only the prizes; the source stays and is needed below. If a later range throws, the
    // table keeps the ranges read up to then.
    table.Clear();
    // The made-up place 0 lets the first range pass the same check as the others: it has to start
    // at 0 + 1.
    RewardTable::PlaceRange previous(0);
    // The order of the members matters: after "2-3" the next one has to start at 4.
    for (const auto& [places, prize] : node.Members()) {
        const RewardTable::PlaceRange range = ParseRange(places);
        ValidatePlaceRange(range, previous, places);
        table.AddReward(range, ParseBundle(prize, table.SourceType, table.SourceName));
        previous = range;
    }
    return table;
}

RewardTable& ParseTable(const Json& saved, RewardTable& table) {
    return ParseTable(ToNode(saved), table);
}

RewardTable::PlaceRange ParseRange(std::string_view text) {
    const std::size_t dash = text.find('-');
    if (dash == std::string_view::npos) return ParsePlace(text);
    // The constructor of the range sorts the ends, so "5 - 2" gives 2 to 5.
    return {ParsePlace(text.substr(0, dash)), ParsePlace(text.substr(dash + 1))};
}

void ValidatePlaceRange(RewardTable::PlaceRange range, RewardTable::PlaceRange previousRange,
                        std::string_view name) {
    // The sum is made in 64 bits, so the largest `int` as the previous end can't overflow.
    data::Validation::ValidateEqualOrThrow<std::int64_t>(range.From, previousRange.To + std::int64_t{1},
                                                         name);
    data::Validation::ValidateLowerBoundOrThrow(range.To, previousRange.From, name);
}

}  // namespace events::RewardsParser

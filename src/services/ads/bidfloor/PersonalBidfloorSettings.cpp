/*
 * Turns the JSON text of the remote bid floor settings into a `PersonalBidfloorConfig`, two ad
 * unit ids and the global parameters.
 */
#include "services/ads/bidfloor/PersonalBidfloorSettings.h"

#include "engine/data/json/JsonNode.h"

namespace ads {

using engine::JsonNode;

namespace {

engine::OrderedMap<std::string, std::string> ReadParameters(const JsonNode& object) {
    engine::OrderedMap<std::string, std::string> parameters;
    for (const auto& [name, value] : object.Members()) parameters[name] = value.Value();
    return parameters;
}

}  // namespace

void PersonalBidfloorSettings::Parse(std::string_view text) {
    const JsonNode json = JsonNode::Parse(text);
    // This check comes before the first assignment, so a text refused here leaves the earlier
    // settings as they were.
    if (json["max_retries"].Value().empty()) throw std::invalid_argument("No max_retries provided");
    // The config is replaced as a whole, so no value of an earlier text survives in it, and
    // `extra_params` are not merged with the old ones.
    _config = {.Enabled = json["personal_bidfloor"].AsBool(),
               .CanShowBelowLoadedBidfloor = json["can_below_loaded_bidfloor"].AsBool(),
               .BidfloorMultiplier = json["bidfloor_k"].AsFloat(),
               .BidfloorDecrease = json["bidfloor_decrease"].AsFloat(),
               .BidfloorKey = json["bidfloor_key"].Value(),
               .RetryDelay = json["retry_delay"].AsInt(),
               .MaxRetries = json["max_retries"].AsInt(),
               .ExtraParams = ReadParameters(json["extra_params"])};
    AdUnit1 = json["adunit_1"].Value();
    AdUnit2 = json["adunit_2"].Value();
    GlobalParams = ReadParameters(json["global_params"]);
}

}  // namespace ads

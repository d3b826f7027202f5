/*
 * Reads the offers' remote settings from JSON and passes numbers through validation, so that the
 * timers and counters can rely on their bounds.
 */
#include "meta/offers/OffersSettings.h"

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"

namespace meta {

using data::Validation::ValidateLowerBound;
using data::Validation::ValidateRange;
using engine::JsonNode;

// A million hours is about 114 years.
constexpr int MostHours = 1'000'000;  // the end must lie within the calendar

void ResourceOfferSettings::Parse(std::string_view json) {
    // Calls the virtual overload, so a derived class reads its own fields too.
    Parse(JsonNode::Parse(json));
}

void ResourceOfferSettings::Parse(const JsonNode& json) {
    Enabled = json["enabled"].AsBool();
    Amount = ValidateLowerBound(json["amount"].AsInt(), 1, 3);
}

void HintsOfferSettings::Parse(const JsonNode& json) {
    // The qualified name calls the base version directly; a virtual call would come back here
    // without end.
    ResourceOfferSettings::Parse(json);
    LevelWithoutHints = ValidateLowerBound(json["levels_no_rewarded_use"].AsInt(), 0, 3);
}

void OffersSettings::Parse(std::string_view text) {
    const JsonNode json = JsonNode::Parse(text);
    Enabled = json["enabled"].AsBool();
    AlwaysActive = json["always_active"].AsBool();
    Duration = ValidateRange(json["timer_hours"].AsInt(), 1, MostHours, 24);
    DelayToRepeatShow = ValidateRange(json["offer_repeat_hours"].AsInt(), 0, MostHours, 12);
    // The nested object has its own "enabled", apart from the one for all offers.
    HintsOffer.Parse(json["hints"].AsObject());
}

}  // namespace meta

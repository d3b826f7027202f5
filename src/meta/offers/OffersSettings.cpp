#include "meta/offers/OffersSettings.h"

#include "data/settings/Validation.h"
#include "engine/data/JsonNode.h"

namespace meta {

using data::Validation::ValidateLowerBound;
using engine::JsonNode;

void ResourceOfferSettings::Parse(std::string_view json) {
    Parse(JsonNode::Parse(json));
}

void ResourceOfferSettings::Parse(const JsonNode& json) {
    Enabled = json["enabled"].AsBool();
    Amount = ValidateLowerBound(json["amount"].AsInt(), 1, 3);
}

void HintsOfferSettings::Parse(const JsonNode& json) {
    ResourceOfferSettings::Parse(json);
    LevelWithoutHints = ValidateLowerBound(json["levels_no_rewarded_use"].AsInt(), 0, 3);
}

void OffersSettings::Parse(std::string_view text) {
    const JsonNode json = JsonNode::Parse(text);
    Enabled = json["enabled"].AsBool();
    AlwaysActive = json["always_active"].AsBool();
    Duration = ValidateLowerBound(json["timer_hours"].AsInt(), 1, 24);
    DelayToRepeatShow = ValidateLowerBound(json["offer_repeat_hours"].AsInt(), 0, 12);
    HintsOffer.Parse(json["hints"].AsObject());
}

}  // namespace meta

#pragma once

#include "data/settings/BaseDataRemoteConfig.h"

namespace engine {
class JsonNode;
}

namespace meta {

// How much of something is offered.
class ResourceOfferSettings : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;
    virtual void Parse(const engine::JsonNode& json);

    bool Enabled = false;
    int Amount = 3;
};

class HintsOfferSettings final : public ResourceOfferSettings {
public:
    using ResourceOfferSettings::Parse;
    void Parse(const engine::JsonNode& json) override;

    // The offer is made after so many levels without a hint.
    int LevelWithoutHints = 0;
};

class OffersSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    bool Enabled = false;
    bool AlwaysActive = false;  // also for players whom they do not suit
    int Duration = 24;          // in hours
    int DelayToRepeatShow = 0;  // in hours
    HintsOfferSettings HintsOffer;
};

}  // namespace meta

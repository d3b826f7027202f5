/*
 * Holds the remote settings that switch the tracking reminder on and set its pace, read from JSON.
 */
#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/data/json/JsonNode.h"

namespace consent {

// When the reminder is due, counted in finished levels.
struct IdfaDialogSettings final : data::BaseDataRemoteConfig {
    // As a cooldown, this keeps a reminder that was shown once from coming back.
    static constexpr int OnlyOnce = -1;

    void Parse(std::string_view text) override {
        const engine::JsonNode json = engine::JsonNode::Parse(text);
        Enabled = json["enabled"].AsBool();
        CompleteLevelsToShowIdfa = json["complete_levels_to_show_idfa"].AsInt();
        ShowIdfaLevelsCooldown = json["show_idfa_levels_cooldown"].AsInt();
    }

    // Until a text is parsed the reminder stays off.
    bool Enabled = false;
    int CompleteLevelsToShowIdfa = 0;
    int ShowIdfaLevelsCooldown = OnlyOnce;
};

}  // namespace consent

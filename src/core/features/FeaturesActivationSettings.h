#pragma once

#include <algorithm>
#include <cstdint>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/StringMap.h"
#include "engine/data/json/JsonNode.h"

namespace core {

// How many levels must be finished before a feature opens, by the feature's key.
class FeaturesActivationSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override {
        for (const auto& [feature, count] : engine::JsonNode::Parse(json).Members()) {
            LevelsToOpen.insert_or_assign(std::string(feature), std::max(0, count.AsInt()));
        }
    }

    // A feature that is not listed needs no levels and opens at once.
    int GetLevelsToOpen(std::string_view feature) const {
        const auto found = LevelsToOpen.find(feature);
        return found == LevelsToOpen.end() ? 0 : found->second;
    }

    // Use this for a feature that must stay closed unless the settings list it.
    bool IsListedAndOpen(std::string_view feature, std::int64_t finishedLevels) const {
        const auto found = LevelsToOpen.find(feature);
        return found != LevelsToOpen.end() && finishedLevels >= found->second;
    }

    engine::StringMap<int> LevelsToOpen;
};

}  // namespace core

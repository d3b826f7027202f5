#pragma once

#include <map>
#include <optional>
#include <string>

#include "data/settings/BaseDataRemoteConfig.h"
#include "model/ComplexityType.h"

namespace engine {
class JsonNode;
}

namespace data {

// A set of levels that can be downloaded.
struct ComplexityItem {
    ComplexityItem(std::string url, int count);
    // Reads "NAME_url" and "NAME_levels_count". Returns nothing when the settings name no usable set.
    static std::optional<ComplexityItem> Read(const engine::JsonNode& root, const std::string& name);
    // The version becomes the name of a folder, so it must be a plain name. Any other is logged.
    bool IsUsable() const;

    std::string version;  // what follows the last "/" of the address
    std::string url;
    int count;
};
using ComplexityItems = std::map<model::ComplexityType, ComplexityItem>;

// Where the classic levels of each difficulty come from. Those without a set come with the game.
class LevelsSettings final : public BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    bool resetProgressOnVersionChange = false;
    ComplexityItems complexityItems;
};

}  // namespace data

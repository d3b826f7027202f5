#include "data/settings/LevelsSettings.h"

#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/json/JsonNode.h"
#include "model/ComplexityNames.h"

namespace data {

using namespace engine;

namespace {

// The version becomes the name of a folder.
bool IsUsable(const ComplexityItem& item) {
    try {
        JoinName({}, item.version);
        return true;
    } catch (const UnsafeNameError& error) {
        LogException(error, "a set of levels is left out: " + item.url);
        return false;
    }
}

}  // namespace

ComplexityItem::ComplexityItem(std::string url, int count)
    : version(url.substr(url.rfind('/') + 1)), url(std::move(url)), count(count) {}

void LevelsSettings::Parse(std::string_view json) {
    const JsonNode root = JsonNode::Parse(json);
    complexityItems.clear();
    resetProgressOnVersionChange = root["on_version_change"].Value() == "reset_progress";
    for (const model::ComplexityType difficulty : EnumExtensions<model::ComplexityType>::EnumsArray()) {
        const std::string name = model::LowerName(difficulty);
        const std::string url = root[name + "_url"].Value();
        const int count = root[name + "_levels_count"].AsInt();
        if (url.empty() || count <= 0) continue;
        if (const ComplexityItem item(url, count); IsUsable(item)) complexityItems.emplace(difficulty, item);
    }
}

}  // namespace data

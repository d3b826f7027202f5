/*
 * Reads from JSON which set of levels each difficulty downloads, and leaves out a difficulty whose
 * set is incomplete or has an unusable version.
 */
#include "data/settings/LevelsSettings.h"

#include <algorithm>

#include "data/levels/LevelFiles.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/json/JsonNode.h"
#include "model/ComplexityNames.h"

namespace data {

using namespace engine;

bool ComplexityItem::IsUsable() const {
    try {
        LevelFiles::CheckVersion(version);
        return true;
    } catch (const UnsafeNameError& error) {
        LogException(error, "a set of levels is left out: " + url);
        return false;
    }
}

// The version is declared before the url and so is initialised first, while the parameter is still
// whole. "a/b/v3" gives "v3", and without a slash rfind + 1 wraps to 0 and the whole text is
// taken.
ComplexityItem::ComplexityItem(std::string url, int count)
    : version(url.substr(url.rfind('/') + 1)), url(std::move(url)), count(count) {}

std::optional<ComplexityItem> ComplexityItem::Read(const JsonNode& root, const std::string& name) {
    ComplexityItem item(root[name + "_url"].Value(), root[name + "_levels_count"].AsInt());
    // IsUsable comes last because it logs: a difficulty that simply has no set should leave no
    // message.
    if (item.url.empty() || item.count <= 0 || !item.IsUsable()) return std::nullopt;
    return item;
}

void LevelsSettings::Parse(std::string_view json) {
    const JsonNode root = JsonNode::Parse(json);
    complexityItems.clear();
    resetProgressOnVersionChange = root["on_version_change"].Value() == "reset_progress";
    for (const model::ComplexityType difficulty : EnumExtensions<model::ComplexityType>::EnumsArray()) {
        if (const auto item = ComplexityItem::Read(root, model::LowerName(difficulty))) {
            complexityItems.emplace(difficulty, *item);
        }
    }
}

}  // namespace data

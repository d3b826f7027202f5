/*
 * Reads the update request from JSON and decides whether a given version falls under it.
 */
#include "data/update/ForceUpdateSettings.h"

#include <stdexcept>

#include "core/utils/VersionsComparer.h"
#include "engine/data/json/JsonNode.h"

namespace data {

using namespace engine;

namespace {

ForceUpdateDialogType ParseType(const std::string& type) {
    if (type == "soft") return ForceUpdateDialogType::Soft;
    if (type == "hard") return ForceUpdateDialogType::Hard;
    throw std::invalid_argument("ForceUpdateSettings: invalid type '" + type + "'");
}

}  // namespace

// `enabled` is read last, so a bad type or version throws before a fresh object is switched on.
void ForceUpdateSettings::Parse(std::string_view json) {
    const JsonNode root = JsonNode::Parse(json);
    type = ParseType(root["type"].Value());
    version = root["version"].Value();
    if (!core::VersionsComparer::IsVersion(version)) {
        throw std::invalid_argument("ForceUpdateSettings: invalid version '" + version + "'");
    }
    enabled = root["enabled"].AsBool();
}

bool ForceUpdateSettings::IsWanted(const std::string& currentVersion) const {
    // The named version is included: with `version` 1.2.0, players on 1.1.0 and 1.2.0 are asked,
    // one on 1.3.0 is not.
    return enabled && !core::VersionsComparer::IsGreater(currentVersion, version);
}

}  // namespace data

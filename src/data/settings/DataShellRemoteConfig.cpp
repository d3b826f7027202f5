/*
 * Loads the bundled default of a JSON setting and decides which text is parsed: the given one, or
 * for an address the one the helper holds.
 */
#include "data/settings/DataShellRemoteConfig.h"

#include <stdexcept>

#include "data/settings/RemoteConfigsHelper.h"
#include "engine/data/Resources.h"

namespace data {

JsonShellRemoteConfig::JsonShellRemoteConfig(std::string nameKey, const engine::Resources& resources,
                                             RemoteConfigsHelper& remoteConfigsHelper,
                                             analytics::AnalyticEvents& analytics)
    : ShellRemoteConfig(std::move(nameKey), analytics), _remoteConfigsHelper(remoteConfigsHelper) {
    // Uses the member NameKey because the parameter nameKey has already been moved from.
    const std::string path = "RemoteConfigs/" + NameKey;
    std::optional<std::string> json = resources.Text(path);
    if (!json) throw std::logic_error("the setting has no default: assets/" + path + ".json");
    _defaultJson = std::move(*json);
}

void JsonShellRemoteConfig::Parse(const std::string& text) {
    if (!IsUrl(text)) return ParseJson(text);
    const std::string* json = _remoteConfigsHelper.GetJson(NameKey);
    // If the helper has no text for this key, the default applies in place of the address.
    ParseJson(json ? *json : _defaultJson);
}

}  // namespace data

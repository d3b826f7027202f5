/*
 * Takes a new text in two steps: TryParse prepares a value and marks it, and UpdateState applies
 * it once.
 */
#include "data/settings/ShellRemoteConfig.h"

#include <fmt/format.h>
#include <utility>

#include "data/settings/RemoteConfigValidationEvent.h"
#include "engine/base/Log.h"

namespace data {

bool ShellRemoteConfig::TryParse(const std::string& text, bool ignoreEquals) {
    // The exchange runs only with ignoreEquals, so a call without it does not use up the one
    // exception.
    const bool isFirstTime = ignoreEquals && !std::exchange(_isUsedFirstTimeIgnore, true);
    if (!isFirstTime && text == _remoteStringValue) return false;
    try {
        Parse(text);
    } catch (const std::exception& error) {
        ValidationFailed(text, error);
        return false;
    }
    // Remembered only after Parse has succeeded, so a refused text is tried and reported again
    // when it returns.
    _remoteStringValue = text;
    _isUpdate = true;
    return true;
}

bool ShellRemoteConfig::UpdateState() {
    if (!std::exchange(_isUpdate, false)) return false;
    UpdateStateItem();
    return true;
}

void ShellRemoteConfig::ValidationFailed(const std::string& text, const std::exception& error) const {
    _analytics.GetEvent<RemoteConfigValidationEvent>().Failed(NameKey, text, error);
    engine::LogError(
        fmt::format("Remote config error \"{}\"\nRemoteValue: {}\nError: {}", NameKey, text, error.what()));
}

}  // namespace data

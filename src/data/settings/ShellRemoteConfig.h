#pragma once

#include <exception>
#include <optional>
#include <string>
#include <string_view>

namespace analytics {
class AnalyticEvents;
}

namespace data {

// One setting of the remote configuration. It begins with a default, takes every text that it can read and
// keeps its value when it cannot: that is logged and reported.
class ShellRemoteConfig {
public:
    virtual ~ShellRemoteConfig() = default;
    ShellRemoteConfig(const ShellRemoteConfig&) = delete;
    ShellRemoteConfig& operator=(const ShellRemoteConfig&) = delete;

    // Returns the text of the current value: the last one that was accepted, or else the default.
    std::string ToString() const { return _remoteStringValue ? *_remoteStringValue : DefaultText(); }

    // Parses a text and returns whether it is new and valid. Its value applies from `UpdateState` on. A text
    // that is known already is skipped, except the first time with `ignoreEquals`.
    bool TryParse(const std::string& text, bool ignoreEquals);
    // Applies the value that `TryParse` has prepared. Returns true if there was one.
    bool UpdateState();

    void ValidationFailed(const std::string& text, const std::exception& error) const;

    // Returns whether the text is only the address of the real one.
    virtual bool IsUrl(std::string_view /*text*/) const { return false; }

    const std::string NameKey;

protected:
    ShellRemoteConfig(std::string nameKey, analytics::AnalyticEvents& analytics)
        : NameKey(std::move(nameKey)), _analytics(analytics) {}

    virtual std::string DefaultText() const = 0;
    // Keeps the value for `UpdateStateItem`. Throws when the text is of no use.
    virtual void Parse(const std::string& text) = 0;
    virtual void UpdateStateItem() = 0;

private:
    analytics::AnalyticEvents& _analytics;
    std::optional<std::string> _remoteStringValue;
    bool _isUpdate = false;
    bool _isUsedFirstTimeIgnore = false;
};

}  // namespace data

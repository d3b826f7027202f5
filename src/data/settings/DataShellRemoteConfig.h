#pragma once

#include <concepts>
#include <memory>
#include <vector>

#include "data/settings/BaseDataRemoteConfig.h"
#include "data/settings/ShellRemoteConfig.h"
#include "engine/container/Container.h"

namespace engine {
class Resources;
}

namespace data {

class RemoteConfigsHelper;

// A setting with more in it than one value: a JSON text, or the address of one. Its default is the text in
// `assets/RemoteConfigs/KEY.json`.
class JsonShellRemoteConfig : public ShellRemoteConfig {
public:
    bool IsUrl(std::string_view text) const override {
        return text.starts_with("https://") || text.starts_with("http://");
    }

protected:
    JsonShellRemoteConfig(std::string nameKey, const engine::Resources& resources,
                          RemoteConfigsHelper& remoteConfigsHelper, analytics::AnalyticEvents& analytics);

    std::string DefaultText() const override { return _defaultJson; }
    void Parse(const std::string& text) override;
    virtual void ParseJson(const std::string& json) = 0;

private:
    RemoteConfigsHelper& _remoteConfigsHelper;
    std::string _defaultJson;
};

template <std::derived_from<BaseDataRemoteConfig> T>
class DataShellRemoteConfig final : public JsonShellRemoteConfig, public IConfigProvider<T> {
public:
    DataShellRemoteConfig(std::string nameKey, const engine::Resources& resources,
                          RemoteConfigsHelper& remoteConfigsHelper, analytics::AnalyticEvents& analytics)
        : JsonShellRemoteConfig(std::move(nameKey), resources, remoteConfigsHelper, analytics) {}

    const T& Get() override {
        if (_data.empty()) {
            ParseJson(DefaultText());
            UpdateStateItem();
        }
        return *_data.back();
    }

protected:
    void ParseJson(const std::string& json) override {
        auto data = std::make_unique<T>();
        data->Parse(json);
        _temporaryData = std::move(data);
    }
    void UpdateStateItem() override { _data.push_back(std::move(_temporaryData)); }

private:
    // The last entry is the current one. Older ones stay alive for callers that still hold them; a run has
    // few changes.
    std::vector<std::unique_ptr<const T>> _data;
    std::unique_ptr<const T> _temporaryData;
};

// Adds a setting to the remote configuration and lets others ask for it as `IConfigProvider<T>`. Use it only
// with the container of the whole run: the manager collects all settings when it is made.
template <std::derived_from<BaseDataRemoteConfig> T>
void BindRemoteConfig(engine::Container& container, std::string nameKey) {
    container.Bind<DataShellRemoteConfig<T>>()
        .With(std::move(nameKey))
        .template As<ShellRemoteConfig, IConfigProvider<T>>();
}

}  // namespace data

#pragma once

#include <string>

#include "data/settings/BaseDataRemoteConfig.h"

namespace data {

// Settings as a test wants them: `scope.BindInstance(offers).As<IConfigProvider<OffersSettings>>()`.
template <class T>
struct FixedConfig final : IConfigProvider<T> {
    FixedConfig() = default;
    explicit FixedConfig(const std::string& json) { settings.Parse(json); }

    const T& Get() override { return settings; }
    T settings;
};

}  // namespace data

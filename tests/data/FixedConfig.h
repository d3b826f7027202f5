#pragma once

#include "data/settings/BaseDataRemoteConfig.h"

namespace data {

// Settings as a test wants them: `scope.BindInstance(offers).As<IConfigProvider<OffersSettings>>()`.
template <class T>
struct FixedConfig final : IConfigProvider<T> {
    const T& Get() override { return settings; }
    T settings;
};

}  // namespace data

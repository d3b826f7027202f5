#pragma once

#include "data/internet/IInternetManager.h"

namespace data {

// A connection that the test cuts and brings back.
struct FakeInternet final : IInternetManager {
    bool IsActive() const override { return isActive; }
    engine::Task<bool> Refresh() override { co_return isActive; }
    void Set(bool isNowActive) {
        isActive = isNowActive;
        OnReachabilityChanged.Raise();
    }
    bool isActive = true;
};

}  // namespace data

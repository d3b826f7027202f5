#include "core/device/EngineServicesManager.h"

#include "engine/async/Within.h"
#include "sdk/online/OnlineServices.h"

namespace core {

engine::Task<> EngineServicesManager::LoadAsync() {
    // The start waits for this.
    constexpr double TimeLimit = 10;
    co_await _services.Initialize(_environment).Wait({.token = engine::Within(TimeLimit)});
    _isActive = true;
}

}  // namespace core

#include "core/device/EngineServicesManager.h"

#include "engine/async/Within.h"
#include "sdk/online/OnlineServices.h"

namespace core {

engine::Task<> EngineServicesManager::LoadAsync() {
    // The game's start waits for these services, so the wait is limited to this many seconds.
    constexpr double TimeLimit = 10;
    co_await _services.Initialize(_environment).Wait({.token = engine::Within(TimeLimit)});
    _isActive = true;
}

}  // namespace core

#include "core/device/EngineServicesManager.h"

#include "sdk/online/OnlineServices.h"

namespace core {

engine::Task<> EngineServicesManager::LoadAsync() {
    co_await _services.Initialize(_environment).Wait();
    _isActive = true;
}

}  // namespace core

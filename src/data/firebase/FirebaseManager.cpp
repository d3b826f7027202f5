#include "data/firebase/FirebaseManager.h"

#include "core/logging/ILoggerManager.h"
#include "data/firebase/FirebaseStorage.h"
#include "engine/async/Within.h"
#include "engine/base/EnumExtensions.h"
#include "sdk/firebase/FirebaseApp.h"
#include "services/consent/IConsentLoader.h"

namespace data {

using namespace engine;

namespace {

constexpr double TimeLimit = 30;  // in seconds

}  // namespace

Task<> FirebaseManager::LoadAsync() {
    const bool isAllowed = co_await _consentLoader.Load() == core::LoadingResult::Succeeded;
    if (!isAllowed || !_database.Get<FirebaseStorage>().InitializeFirebase) {
        _load.TrySetResult(core::LoadingResult::Faulted);
        co_return;
    }
    const auto status = co_await _app.CheckAndFixDependenciesAsync().Wait({.token = Within(TimeLimit)});
    _isActive = status == sdk::DependencyStatus::Available;
    if (!_isActive) _load.TrySetResult(core::LoadingResult::Faulted);
    if (const auto log = _logger.CreateLog()) {
        log->WithTag("Firebase").Append("FirebaseApp.CheckAndFixDependenciesAsync ");
        log->Append(EnumExtensions<sdk::DependencyStatus>::ToString(status)).Log();
    }
}

}  // namespace data

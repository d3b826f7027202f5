#include "data/firebase/FirebaseCrashlyticsManager.h"

#include "data/firebase/IFirebaseManager.h"
#include "sdk/firebase/Crashlytics.h"
#include "services/analytics/IAppsflyerManager.h"

namespace data {

engine::Task<> FirebaseCrashlyticsManager::LoadAsync() {
    if (co_await _firebaseManager.Load() != core::LoadingResult::Succeeded) co_return;
    co_await _appsflyerManager.Load();
    _appsflyerManager.WhenIdKnown(this, [this](const std::string& id) { _crashlytics.SetUserId(id); });
}

}  // namespace data

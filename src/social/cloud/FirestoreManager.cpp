#include "social/cloud/FirestoreManager.h"

#include "data/firebase/IFirebaseManager.h"
#include "data/internet/IInternetManager.h"
#include "social/account/IAuthenticationManager.h"
#include "social/cloud/CloudAnswer.h"
#include "social/cloud/FirestoreExceptionHandler.h"
#include "social/cloud/IRemoteStorage.h"

namespace social {

using core::LoadingResult;
using engine::DateTime;
using engine::Task;

namespace {

constexpr double SecondsToPlayElsewhere = 60;

}  // namespace

Task<> FirestoreManager::LoadAsync() {
    const LoadingResult firebase = co_await _firebase.Load();
    _isActive = firebase == LoadingResult::Succeeded;
    if (!_isActive) co_return _load.TrySetResult(firebase);
    if (co_await _authentication.Load() != LoadingResult::Succeeded) co_return;
    _remoteStorage.Initialize();
    _internet.OnReachabilityChanged.Subscribe(this, &FirestoreManager::OnReachabilityChanged);
    co_await _remoteStorage.Sync(IRemoteStorage::PlayersPatience);
}

// The player may have won something on another device meanwhile. A game in a window behind another one is not
// paused, and the other clocks may stand while a phone sleeps.
void FirestoreManager::OnAppFocus(bool hasFocus) {
    const DateTime now = DateTime::UtcNow();
    if (!hasFocus) {
        _leftAt = now;
    } else if ((now - _leftAt).TotalSeconds() >= SecondsToPlayElsewhere) {
        Start(Resync());
    }
}

// Who starts the game without a network would otherwise play on with old progress, and lose what he wins to
// the better one of his other device.
void FirestoreManager::OnReachabilityChanged() {
    if (_internet.IsActive()) Start(Resync());
}

Task<> FirestoreManager::Resync() {
    co_await _remoteStorage.Sync(IRemoteStorage::PlayersPatience);
    ResyncEnded.RaiseAll();
}

Task<std::optional<std::int64_t>> FirestoreManager::TryIncrementCounter(std::string name, std::int64_t by) {
    if (!_isActive) co_return std::nullopt;
    // The value is shared, since the transaction may go on after this task has ended.
    const auto value = std::make_shared<std::int64_t>();
    const auto increment = [path = "counters/" + name, by, value](sdk::ICloudTransaction& transaction) {
        const sdk::CloudDocument counter = transaction.Get(path);
        const auto* count = counter.fields.at("Count").As<std::int64_t>();
        if (!count || __builtin_add_overflow(*count, by, value.get()))
            throw std::range_error(path + " cannot count on");
        transaction.Update(path, {{"Count", *value}});
    };
    try {
        co_await AnswerOf(_database.RunTransaction(increment));
    } catch (const std::exception& error) {
        _exceptionHandler.Handle(error);
        co_return std::nullopt;
    }
    co_return *value > 0 ? std::optional(*value) : std::nullopt;
}

}  // namespace social

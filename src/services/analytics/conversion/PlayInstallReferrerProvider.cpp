/*
 * Hands the store's referrer to a callback, from the preferences if an earlier call saved one and
 * otherwise over a connection to the store. `GetInstallReferrerInfo` chooses the path,
 * `GetInstallReferrer` waits for the connection and `OnSetupFinished` judges the response.
 */
#include "services/analytics/conversion/PlayInstallReferrerProvider.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/data/preferences/Preferences.h"
#include "sdk/attribution/InstallReferrer.h"

namespace conversion {

using namespace engine;

namespace {

constexpr const char* SavedReferrerKey = "_saved_android_install_referrer";

void LogReferrerError(std::string_view pattern, const FormatValue& detail) {
    LogError(FormatText(pattern, {"PlayInstallReferrerAndroid", detail}));
}

}  // namespace

void PlayInstallReferrerProvider::GetInstallReferrerInfo(Callback callback) {
    const std::string saved = _preferences.GetString(SavedReferrerKey);
    if (saved.empty()) {
        Start(GetInstallReferrer(std::move(callback)));
    } else {
        // This path calls back before the method returns, whereas the other may do so later.
        callback(saved);
    }
}

Task<> PlayInstallReferrerProvider::GetInstallReferrer(Callback callback) {
    int responseCode = 0;
    try {
        responseCode = co_await _client.StartConnection().Wait();
    } catch (const std::exception& error) {
        LogReferrerError("[{0}] Failed to start install referrer connection! exception: {1}", error.what());
        co_return;
    }
    try {
        // The callback runs inside this try too, so an exception from it is logged here and does
        // not leave the task.
        OnSetupFinished(responseCode, callback);
    } catch (const std::exception& error) {
        LogReferrerError("[{0}] Failed get install referrer! exception: {1}", error.what());
    }
}

void PlayInstallReferrerProvider::OnSetupFinished(int responseCode, const Callback& callback) {
    if (responseCode == sdk::IInstallReferrer::Disconnected) {
        return LogInfo("[PlayInstallReferrerAndroid] service disconnected");
    }
    if (responseCode != sdk::IInstallReferrer::Ok) {
        return LogReferrerError("[{0}] Failed get install referrer! response code: {1}", responseCode);
    }
    const std::optional<std::string> referrer = _client.GetInstallReferrer();
    if (!referrer) {
        return LogError("[PlayInstallReferrerAndroid] getInstallReferrer returned null AndroidJavaObject!");
    }
    callback(*referrer);
    // An empty referrer is passed on but not saved, so the next request asks the store again.
    // Saving comes after the callback, so a callback that throws leaves nothing saved.
    if (!referrer->empty()) _preferences.SetString(SavedReferrerKey, *referrer);
}

}  // namespace conversion

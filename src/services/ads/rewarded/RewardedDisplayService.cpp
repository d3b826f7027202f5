/*
 * Takes a press for a rewarded video and turns the placement's outcome into a plain yes or no for
 * the caller. A missing ad or connection also brings up a toast.
 */
#include "services/ads/rewarded/RewardedDisplayService.h"

#include "engine/base/Log.h"
#include "services/ads/AdsStorage.h"
#include "services/ads/IAdsManager.h"
#include "services/ads/rewarded/RewardedPlacement.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

namespace ads {

RewardedDisplayService::RewardedDisplayService(ui::IToastsManager& toasts, const IAdsManager& adsManager,
                                               data::IDatabase& database)
    : _toasts(toasts), _adsManager(adsManager), _storage(database.Get<AdsStorage>()) {}

void RewardedDisplayService::Show(RewardedPlacement& placement, const std::function<void(bool)>& callback) {
    // The placement would refuse a second press with a result, which the first one would take for its own.
    if (_adsManager.IsFullScreenAdDisplaying()) return callback(false);
    if (_storage.InstantRewarded) {
        // No request of this caller was queued in the placement, so its result does not reach the
        // callback, which is called directly.
        placement.InvokeResultCallback(AdResults::Success);
        return callback(true);
    }
    // Stays false when Show throws, so the check at the end answers the caller in that case too.
    bool hasStarted = false;
    try {
        hasStarted = placement.Show([this, callback](AdResults result) {
            Explain(result);
            callback(result == AdResults::Success);
        });
    } catch (...) {
        engine::LogException(std::current_exception(), "[Ads] a video was not shown");
    }
    if (!hasStarted) callback(false);
}

void RewardedDisplayService::Explain(AdResults result) {
    // Other failures end without a toast; the caller just gets false.
    if (result != AdResults::NoAdvertise && result != AdResults::NoInternet) return;
    _toasts.Enqueue(ui::InfoToastData::CreateToast(
        result == AdResults::NoInternet ? ui::InfoType::UnavailableInternet : ui::InfoType::UnavailableAds));
}

}  // namespace ads

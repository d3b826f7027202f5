/*
 * Tracks whether a placement's ad is on screen and carries its result to those who asked for it.
 * Requests wait in a list until a result empties it, and a show that cannot begin for lack of a
 * connection or provider delivers its failure the same way. A success is also reported if the
 * placement has a key for it.
 */
#include "services/ads/rewarded/RewardedPlacement.h"

#include "data/internet/IInternetManager.h"
#include "services/ads/AdsStorage.h"
#include "services/ads/mediation/BaseAdProvider.h"
#include "services/ads/reports/AdDisplayEvents.h"

namespace ads {

BasePlacement::BasePlacement(std::string name, AdTypes adType,
                             std::shared_ptr<BaseConditionsContainer> conditions,
                             data::IInternetManager& internetManager, analytics::AnalyticEvents& analytics)
    : ConditionsAdPlacement(std::move(name), adType, std::move(conditions)),
      InternetManager(internetManager),
      _analytics(analytics) {
    OnEvent.Subscribe(this, [this](AdEvents event) {
        // A click happens while the ad is still up, so it leaves the flag alone; Hide clears it
        // and other events set it.
        if (event != AdEvents::Clicked) _isDisplaying = event != AdEvents::Hide;
    });
    OnResult.Subscribe(this, &BasePlacement::TrackShow);
}

bool BasePlacement::CanShow() const {
    return IsAvailableAds() && InternetManager.IsActive() && ConditionsAdPlacement::CanShow();
}

void BasePlacement::TrackShow(AdResults result) {
    // Any result ends the display, so the flag does not hang when no Hide event comes.
    _isDisplaying = false;
    if (result != AdResults::Success || KeyAdsShown().empty()) return;
    _analytics.GetEvent<AdShownEvent>().Send(KeyAdsShown());
}

RewardedPlacement::RewardedPlacement(std::string name, AdTypes adType,
                                     std::shared_ptr<BaseConditionsContainer> conditions,
                                     data::IInternetManager& internetManager,
                                     analytics::AnalyticEvents& analytics, data::IDatabase& database)
    : BasePlacement(std::move(name), adType, std::move(conditions), internetManager, analytics),
      _storage(database.Get<AdsStorage>()) {
    OnResult.Subscribe(this, [this](AdResults result) {
        // The list is emptied before the callbacks run, so a request made from inside one waits
        // for its own result and is not answered by this one.
        for (const auto& onResult : std::exchange(_waiting, {})) onResult(result);
    });
}

bool RewardedPlacement::IsAvailableAds() const {
    return _storage.RewardedEnabled;
}

bool RewardedPlacement::Show(std::function<void(AdResults)> onResult) {
    // The request is queued before Show, because with InstantRewarded or without a connection the
    // result is delivered from within that call.
    _waiting.push_back(std::move(onResult));
    try {
        return Show();
    } catch (...) {
        // The result of a later video must not pay this request.
        _waiting.clear();
        throw;
    }
}

bool RewardedPlacement::Show() {
    if (_storage.InstantRewarded) {
        InvokeResultCallback(AdResults::Success);
        return true;
    }
    if (InternetManager.IsActive() && Provider) return BaseAdPlacement::Show();
    InvokeResultCallback(InternetManager.IsActive() ? AdResults::GlobalError : AdResults::NoInternet);
    return false;
}

}  // namespace ads

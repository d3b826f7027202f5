/*
 * Passes the callbacks of the MAX SDK on to the hub's own events, on the main thread, with one hub
 * for each of four ad formats. The arguments of a callback are packed into one data struct on the
 * way.
 */
#include "services/ads/max/ApplovinCallbacks.h"

namespace ads {

using sdk::MaxAdFormat;

template <class Data, class... Args>
void ApplovinCallbacksHub::Relay(engine::Event<Args...>& from, engine::Event<const Data&>& to) {
    from.Subscribe(this, [this, &to](Args... args) {
        // `Data` is built before the hop, so the later call works on its own object and not on the
        // callback's arguments.
        _hop.OnMainThread([&to, data = Data{args...}] { to.RaiseAll(data); });
    });
}

ApplovinCallbacksHub::ApplovinCallbacksHub(sdk::IMaxSdk& sdk, MaxAdFormat format) {
    sdk::MaxCallbacks& callbacks = sdk.Callbacks(format);
    Relay(callbacks.AdLoaded, AdLoaded);
    Relay(callbacks.AdLoadFailed, AdLoadFailed);
    Relay(callbacks.AdDisplayed, AdDisplayed);
    Relay(callbacks.AdDisplayFailed, AdDisplayFailed);
    Relay(callbacks.AdHidden, AdHidden);
    Relay(callbacks.AdClicked, AdClicked);
    Relay(callbacks.AdRevenuePaid, AdRevenuePaid);
    Relay(callbacks.AdReceivedReward, AdReceivedReward);
}

ApplovinCallbacks::ApplovinCallbacks(sdk::IMaxSdk& sdk)
    : AppOpen(sdk, MaxAdFormat::AppOpen),
      Banner(sdk, MaxAdFormat::Banner),
      Interstitial(sdk, MaxAdFormat::Interstitial),
      Rewarded(sdk, MaxAdFormat::Rewarded) {}

}  // namespace ads

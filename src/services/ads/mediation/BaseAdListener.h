/*
 * Passes what a service reports to the callbacks of a provider. A derived listener calls the
 * protected On... methods, and each of them goes through HandOver, which runs the matching
 * callback by way of the thread hop. Initialize must come before the first report, since calling
 * an unset callback throws.
 */
#pragma once

#include <functional>
#include <string>

#include "engine/base/Owner.h"
#include "services/ads/mediation/AdTypes.h"
#include "services/ads/mediation/MainThreadHop.h"

namespace ads {

// Hears the callbacks of an ad service on any thread and hands them to its provider on the main one. Each of
// them names the ad unit first.
class BaseAdListener : public engine::Owner {
public:
    // The values after the unit id; Callback<> takes the id alone.
    template <class... Args>
    using Callback = std::function<void(const std::string& adUnitId, Args...)>;

    struct Callbacks {
        Callback<AdStates> onState;
        Callback<AdResults> onResult;
        Callback<AdEvents> onEvent;
        Callback<double> onRevenue;
        Callback<double> onLoadedRevenue;
        Callback<int> onLoadFailed;
        Callback<> onAdHidden;
    };

    void Initialize(Callbacks callbacks) { _callbacks = std::move(callbacks); }

protected:
    void OnState(const std::string& id, AdStates state) { HandOver(_callbacks.onState, id, state); }
    void OnResult(const std::string& id, AdResults result) { HandOver(_callbacks.onResult, id, result); }
    void OnEvent(const std::string& id, AdEvents event) { HandOver(_callbacks.onEvent, id, event); }
    void OnRevenue(const std::string& id, double revenue) { HandOver(_callbacks.onRevenue, id, revenue); }
    void OnLoadedRevenue(const std::string& id, double revenue) {
        HandOver(_callbacks.onLoadedRevenue, id, revenue);
    }
    void OnLoadedFailed(const std::string& id, int code) { HandOver(_callbacks.onLoadFailed, id, code); }
    void OnAdHidden(const std::string& id) { HandOver(_callbacks.onAdHidden, id); }

private:
    // Args is deduced from the callback and from the values, and both must agree: an int given for
    // a Callback<double> does not compile.
    template <class... Args>
    void HandOver(const Callback<Args...>& callback, const std::string& id, Args... args) {
        // The id and values are copied, because the caller's string may be gone when this runs.
        // The callback is only referenced, so the listener must still exist then.
        _hop.OnMainThread([&callback, id, args...] { callback(id, args...); });
    }

    Callbacks _callbacks;
    MainThreadHop _hop;
};

}  // namespace ads

/*
 * Simulates rewarded videos. A Watcher follows the connection and passes Show on to ShortAds,
 * which checks the connection again. Online, Play covers the screen for a moment and reports true;
 * offline, a toast appears and the result is false.
 */
#include "provisional/ShortAds.h"

#include "data/internet/IInternetManager.h"
#include "engine/async/Waits.h"
#include "engine/scene/Library.h"
#include "ui/activities/IInputBlock.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

using namespace engine;

namespace provisional {
namespace {

class Watcher final : public ads::AdWatcher {
public:
    Watcher(ShortAds& ads, data::IInternetManager& internet, std::string_view placement)
        : _ads(ads), _internet(internet), _placement(placement) {}

    bool IsAvailable() const override { return _isAvailable; }
    void Start() override {
        // Drops an earlier subscription first, so starting twice does not leave two.
        Dispose();
        _internet.OnReachabilityChanged.Subscribe(this, &Watcher::Look);
        // Looks at once, because the event tells only of later changes.
        Look();
    }
    void Dispose() override { _internet.OnReachabilityChanged.Unsubscribe(this); }
    void Show(std::function<void(bool)> onResult) override { _ads.Show(_placement, std::move(onResult)); }

private:
    void Look() {
        _isAvailable = _internet.IsActive();
        AvailabilityChanged.Raise(_isAvailable);
    }

    ShortAds& _ads;
    data::IInternetManager& _internet;
    const std::string _placement;
    bool _isAvailable = false;
};

}  // namespace

Owned<ads::AdWatcher> ShortAds::For(std::string_view placement) {
    return MakeOwned<Watcher>(*this, _internet, placement);
}

void ShortAds::Show(const std::string& placement, std::function<void(bool)> onResult) {
    if (_internet.IsActive()) {
        Start(Play(placement, std::move(onResult)));
    } else {
        _toasts.Enqueue(ui::InfoToastData::CreateToast(ui::InfoType::UnavailableInternet));
        onResult(false);
    }
}

// The parameters are taken by value, since the coroutine still needs them after its caller has
// returned.
Task<> ShortAds::Play(std::string placement, std::function<void(bool)> onResult) {
    AdEvent.Raise("", ads::AdTypes::Rewarded, ads::AdEvents::StartShow, placement);
    _isDisplaying = true;
    Node& view = _library.GetTemplate("provisional/Ad").Create(_container);
    {
        const ui::InputBlockScope blocked(_inputBlock);
        // Keeps the view alive if the scene changes during the wait, so that Destroy still has a
        // node to remove.
        view.SurviveScenes();
        co_await Delay(1);
        view.Destroy();
    }
    _isDisplaying = false;
    AdEvent.Raise("", ads::AdTypes::Rewarded, ads::AdEvents::Hide, placement);
    // Comes after the input block, the view and the flag are gone, so the callback may go straight
    // on to other screens.
    onResult(true);
}

}  // namespace provisional

#pragma once

#include <functional>
#include <string_view>

#include "engine/base/Event.h"

namespace ads {

// Knows whether there is a video for a place in the game, and shows it to a player who asked for it.
//
//     _adWatcher = _adWatchers.For("RewardedGameScreenHint");
//     _adWatcher->AvailabilityChanged.Subscribe(this, &HintButton::OnAdAvailabilityChanged);
//     _adWatcher->Start();
//     _adWatcher->Show(Guarded(this, [this](bool isRewarded) { … }));
class AdWatcher : public engine::Owner {
public:
    // This is raised with each change, and also after each `Start`.
    engine::Event<bool> AvailabilityChanged;
    virtual bool IsAvailable() const = 0;

    virtual void Start() = 0;
    // Stops checking for a video until the watcher is started again.
    virtual void Dispose() = 0;

    // Where there is no video the player is told why. The answer comes also when the watcher is gone by then;
    // without a reward it may come twice.
    virtual void Show(std::function<void(bool isRewarded)> onResult) = 0;
    // As `Show`, for a reward that counts only here. The player has to wait for the answer, or he would leave
    // before a slow video begins and watch it for nothing.
    virtual void ShowAndWait(std::function<void(bool isRewarded)> onResult) = 0;
};

class AdWatcherFactory {
public:
    virtual ~AdWatcherFactory() = default;
    // Makes a watcher for the ad placement of this name.
    virtual engine::Owned<AdWatcher> For(std::string_view placement) = 0;
};

}  // namespace ads

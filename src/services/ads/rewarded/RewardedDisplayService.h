#pragma once

#include <functional>

#include "services/ads/mediation/AdTypes.h"

namespace data {
class IDatabase;
}
namespace ui {
class IToastsManager;
}

namespace ads {

class AdsStorage;
class IAdsManager;
class RewardedPlacement;

// Shows a video for a press, or tells the player why there is none.
class RewardedDisplayService {
public:
    RewardedDisplayService(ui::IToastsManager& toasts, const IAdsManager& adsManager,
                           data::IDatabase& database);

    // The callback gets true at most once. A press that is refused at once may get false twice.
    void Show(RewardedPlacement& placement, const std::function<void(bool isRewarded)>& callback);

private:
    void Explain(AdResults result);

    ui::IToastsManager& _toasts;
    const IAdsManager& _adsManager;
    AdsStorage& _storage;
};

}  // namespace ads

#pragma once

#include <map>
#include <string>
#include <vector>

namespace ads {

// The names of all these members appear in stored keys, logs and reports.

enum class AdTypes { Banner, Interstitial, Rewarded, OfferWall, Survey, Audio, AppOpen };
// Whether a provider has an ad. NotReady: its last load has failed, or its ad is used up.
enum class AdStates { Idle, Loading, Ready, NotReady };
// How one request for a show has ended.
enum class AdResults { Success, NoInternet, NoAdvertise, Fail, GlobalError };
// The steps in the display of one ad.
enum class AdEvents { StartShow, Shown, Clicked, Hide };

enum class AdBannerPosition {
    None = -1,
    TopLeft,
    TopCenter,
    TopRight,
    Centered,
    CenterLeft,
    CenterRight,
    BottomLeft,
    BottomCenter,
    BottomRight
};

// The ids of ad units, by format.
using AdUnitsByType = std::map<AdTypes, std::vector<std::string>>;

// These return "Rewarded" and, as reports write it, "rewarded".
const std::string& NameOf(AdTypes type);
std::string LowerNameOf(AdTypes type);

}  // namespace ads

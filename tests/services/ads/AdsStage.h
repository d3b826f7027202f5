#pragma once

#include <cmath>

#include "core/ProjectStage.h"
#include "engine/async/Combine.h"
#include "engine/base/Clock.h"
#include "engine/base/DateTime.h"
#include "engine/data/preferences/Preferences.h"
#include "services/ads/AdsManager.h"
#include "services/analytics/IAppsflyerManager.h"
#include "services/consent/ConsentSettings.h"

namespace ads {

// The services of the whole game with clocks that are turned by hand, since videos run by the real one.
struct AdsStage : core::ProjectStage {
    AdsStage() { engine::StopClocks(engine::DateTime(2026, 3, 1).Ticks()); }
    ~AdsStage() { engine::ReleaseClocks(); }

    void Wait(double seconds) {
        constexpr double FrameLength = 0.05;
        for (long frames = std::lround(seconds / FrameLength); frames > 0; --frames) {
            engine::AdvanceStoppedClocks(FrameLength);
            application.RunFrame(FrameLength);
        }
    }
    // Starts the ads, and all that they wait for, and waits for the first video.
    void LoadAds() {
        consent::ConsentSettings(Get<engine::Preferences>()).SetTermsUseConfirm(true);
        AdsManager& ads = Get<AdsManager>();
        ads.Start(engine::WhenAll(Get<analytics::IAppsflyerManager>().Load(), ads.Load()));
        Wait(6);
    }
};

}  // namespace ads

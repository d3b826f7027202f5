#pragma once

#include <string>

#include "engine/base/Owner.h"

namespace analytics {

// The game's account at the attribution service: assets/settings/AppsflyerConfig.xml.
struct AppsflyerConfig final : engine::Owner {
    static void Fields(auto& f) {
        f("AppsFlyerKey", &AppsflyerConfig::AppsFlyerKey);
        f("IosStoreID", &AppsflyerConfig::IosStoreID);
        f("Host", &AppsflyerConfig::Host);
        f("Domain", &AppsflyerConfig::Domain);
        f("OneLinkId", &AppsflyerConfig::OneLinkId);
    }

    std::string AppsFlyerKey;
    std::string IosStoreID;
    std::string Host;
    // An invitation reads https://DOMAIN/ONE_LINK_ID?…
    std::string Domain;
    std::string OneLinkId;
};

}  // namespace analytics

#pragma once

#include <map>
#include <string>

#include "core/utils/RuntimePlatformInfo.h"
#include "engine/base/Owner.h"

namespace engine {
class Application;
}

namespace core {

// How the game behaves on the device as a whole: assets/settings/ApplicationConfig.xml.
class ApplicationConfig final : public engine::Owner {
public:
    std::string DisplayName;  // of the app, and of its album in the gallery
    std::string TermsOfServiceURL;
    std::string PrivacyPolicyURL;
    // The support address, and the password that encrypts the part of a mail that only support may read.
    std::string FeedbackEmail;
    std::string FeedbackPassword;

    static void Fields(auto& f) {
        f("DisplayName", &ApplicationConfig::DisplayName);
        f("TermsOfServiceURL", &ApplicationConfig::TermsOfServiceURL);
        f("PrivacyPolicyURL", &ApplicationConfig::PrivacyPolicyURL);
        f("FeedbackEmail", &ApplicationConfig::FeedbackEmail);
        f("FeedbackPassword", &ApplicationConfig::FeedbackPassword);
        f("_multiTouchEnabled", &ApplicationConfig::_multiTouchEnabled);
        f("_tweensCapacity", &ApplicationConfig::_tweensCapacity);
        f("_targetFrameRateMap", &ApplicationConfig::_targetFrameRateMap);
    }

    // Applies the settings, and also keeps the screen awake.
    void Apply(engine::Application& application, RuntimePlatform platform) const;

private:
    bool _multiTouchEnabled = true;
    int _tweensCapacity = 0;  // how many tweens memory is reserved for
    std::map<RuntimePlatform, int> _targetFrameRateMap;
};

}  // namespace core

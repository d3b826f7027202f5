#pragma once

#include <string>

#include "engine/base/DateTime.h"

namespace engine {
class Preferences;
}

namespace consent {

// What the player has agreed to. Kept apart from the progress, which others may replace.
class ConsentSettings final {
public:
    explicit ConsentSettings(engine::Preferences& preferences) : _preferences(preferences) {}

    bool IsTermsUseConfirm() const;
    void SetTermsUseConfirm(bool isConfirmed);

    // When consent was rejected; the first moment of all for never.
    engine::DateTime TimeConsentReject() const;
    void SetTimeConsentReject(engine::DateTime time);
    void StopTimerReject() { SetTimeConsentReject({}); }
    bool IsTimerRejectSet() const { return TimeConsentReject() != engine::DateTime(); }

private:
    engine::Preferences& _preferences;
};

}  // namespace consent

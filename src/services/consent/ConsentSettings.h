#pragma once

#include <string>

#include "engine/base/DateTime.h"

namespace engine {
class Preferences;
}

namespace consent {

// What the player has agreed to. It is kept apart from the progress, which a cloud save may replace.
class ConsentSettings final {
public:
    explicit ConsentSettings(engine::Preferences& preferences) : _preferences(preferences) {}

    bool IsTermsUseConfirm() const;
    void SetTermsUseConfirm(bool isConfirmed);

    // Returns when consent was rejected, or the first moment of the calendar if it never was.
    engine::DateTime TimeConsentReject() const;
    void SetTimeConsentReject(engine::DateTime time);
    void StopTimerReject() { SetTimeConsentReject({}); }
    bool IsTimerRejectSet() const { return TimeConsentReject() != engine::DateTime(); }

private:
    engine::Preferences& _preferences;
};

}  // namespace consent

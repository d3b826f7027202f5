#pragma once

namespace consent {

class IIdfaAllowTrackingDialogRequest {
public:
    virtual ~IIdfaAllowTrackingDialogRequest() = default;
    // Reminds the player that tracking is off if it is time for that, and says whether it does.
    virtual bool TryShowDialog() = 0;
};

}  // namespace consent

#pragma once

#include "services/consent/tracking/IIdfaAllowTrackingDialogRequest.h"

namespace provisional {

// No result screen asks for leave to track, as long as no advertising needs it.
class NoTrackingDialog final : public consent::IIdfaAllowTrackingDialogRequest {
public:
    bool TryShowDialog() override { return false; }
};

}  // namespace provisional

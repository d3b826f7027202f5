#pragma once

#include "features/events/ICompetitive.h"
#include "services/consent/IIdfaAllowTrackingDialogRequest.h"

// What the result screen asks of features that are still to come.
namespace provisional {

class NoCompetition final : public events::ICompetitive {
public:
    events::ICompetition* CurrentCompetition() const override { return nullptr; }
};

class NoTrackingDialog final : public consent::IIdfaAllowTrackingDialogRequest {
public:
    bool TryShowDialog() override { return false; }
};

}  // namespace provisional

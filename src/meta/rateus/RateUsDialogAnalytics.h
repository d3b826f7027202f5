/*
 * Sends a rating event with the dialog's type each time the dialog opens or closes.
 */
#pragma once

#include "meta/rateus/RateUsEvent.h"
#include "ui/activities/ActivityAnalytics.h"

namespace meta {

// Reports a dialog that asks for a rating.
class RateUsDialogAnalytics final : public ui::DialogAnalytics {
public:
    static void Fields(auto& f) {
        DialogAnalytics::Fields(f);
        f("_type", &RateUsDialogAnalytics::_type);
    }

    void Open() override { Analytics->GetEvent<RateUsEvent>().Open(_type); }
    void Close() override { Analytics->GetEvent<RateUsEvent>().Close(_type); }

private:
    // Listed in `Fields`, so that another type can be set for a dialog; `Custom` applies
    // otherwise.
    RateUsType _type = RateUsType::Custom;
};

}  // namespace meta

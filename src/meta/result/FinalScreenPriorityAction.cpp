/*
 * Builds the rating and tracking actions and looks up the priorities by which FinalScreen sorts
 * them.
 */
#include "meta/result/FinalScreenPriorityAction.h"

#include "meta/rateus/IRateUsRequest.h"
#include "services/consent/tracking/IIdfaAllowTrackingDialogRequest.h"
#include "ui/messages/DialogsPrioritySettings.h"

namespace result {

int FinalScreenPriorityAction::PriorityOf(const char* view) const {
    // The settings are fetched at each call, so the order is settled anew whenever FinalScreen
    // collects its actions.
    return _priorities->Get().GetPriority("final_screen", view);
}

FinalScreenPriorityAction::Action FinalScreenRateUsAction::GetAction() {
    return {[this] { return _request->TryRequest(); }, PriorityOf("rate_us")};
}

FinalScreenPriorityAction::Action IdfaDialogShowAction::GetAction() {
    return {[this] { return _request->TryShowDialog(); }, PriorityOf("allow_tracking")};
}

}  // namespace result

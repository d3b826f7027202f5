/*
 * Pairs the rating request and the tracking dialog with their priorities from the "final_screen"
 * settings. GetAction asks for nothing yet: the request runs when the callback is called, and
 * since that captures this, the action object must live until then.
 */
#include "game/result/FinalScreenPriorityAction.h"

#include "meta/messages/DialogsPrioritySettings.h"
#include "meta/rateus/IRateUsRequest.h"
#include "services/consent/tracking/IIdfaAllowTrackingDialogRequest.h"

namespace game {

int FinalScreenPriorityAction::PriorityOf(const char* view) const {
    return _priorities->Get().GetPriority("final_screen", view);
}

FinalScreenPriorityAction::Action FinalScreenRateUsAction::GetAction() {
    return {[this] { return _request->TryRequest(); }, PriorityOf("rate_us")};
}

FinalScreenPriorityAction::Action IdfaDialogShowAction::GetAction() {
    return {[this] { return _request->TryShowDialog(); }, PriorityOf("allow_tracking")};
}

}  // namespace game

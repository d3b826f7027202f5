/*
 * Sends the analytics event, then builds a fresh mail at each tap and hands it to the system.
 */
#include "meta/settings/feedback/FeedbackButton.h"

#include "meta/settings/SettingsEvents.h"
#include "meta/settings/feedback/FeedbackProvider.h"

namespace meta {

void FeedbackButton::OnClick() {
    _events->GetEvent<FeedbackEvent>().Send();
    _feedbackProvider->GenerateEmptyEmail().Send(*_system);
}

}  // namespace meta

/*
 * A tap first reports the feedback event and then sends a generated empty email through the system
 * actions.
 */
#include "meta/settings/FeedbackButton.h"

#include "meta/settings/FeedbackProvider.h"
#include "meta/settings/SettingsEvents.h"

namespace meta {

void FeedbackButton::OnClick() {
    _events->GetEvent<FeedbackEvent>().Send();
    _feedbackProvider->GenerateEmptyEmail().Send(*_system);
}

}  // namespace meta

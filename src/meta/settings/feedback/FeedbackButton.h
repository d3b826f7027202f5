/*
 * Declares a button that adds no scene fields to those of its base, just three injected services
 * that it does not own.
 */
#pragma once

#include "ui/kit/buttons/BaseButton.h"

namespace analytics {
class AnalyticEvents;
}
namespace sdk {
class ISystemActions;
}

namespace meta {

class FeedbackProvider;

// Lets the player write to us.
class FeedbackButton final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f.Inject(&FeedbackButton::_feedbackProvider, &FeedbackButton::_events, &FeedbackButton::_system);
    }

    void OnClick() override;

private:
    // Const is enough, since building a mail changes nothing in the provider.
    const FeedbackProvider* _feedbackProvider = nullptr;
    analytics::AnalyticEvents* _events = nullptr;
    sdk::ISystemActions* _system = nullptr;
};

}  // namespace meta

/*
 * Declares the view that shows the hint reminder beside the hint button, as the implementation of
 * IHintReminderView. The view keeps only references to the services it is given, so they have to
 * outlive it.
 */
#pragma once

#include "engine/base/Owner.h"
#include "game/tools/hints/IHintReminderView.h"
#include "ui/toasts/BubbleToastView.h"

namespace analytics {
class AnalyticEvents;
}
namespace ui {
class IDialogsManager;
class IToastsManager;
}  // namespace ui

namespace game {

class FastInputToggle;
class HintsService;
class ResourceButton;

// Adds nothing to its base; having a type of its own keeps the hint toast distinct from other
// bubble toasts.
class HintToastView final : public ui::BubbleToastView {};

class HintReminderView final : public IHintReminderView, public engine::Owner {
public:
    HintReminderView(HintsService& hints, ResourceButton& button, FastInputToggle& fastInput,
                     ui::IToastsManager& toasts, ui::IDialogsManager& dialogs,
                     analytics::AnalyticEvents& analytics)
        : _hints(hints),
          _button(button),
          _fastInput(fastInput),
          _toasts(toasts),
          _dialogs(dialogs),
          _analytics(analytics) {}

    bool TryShowMessage(const std::string& reason, std::function<void()> completed) override;

private:
    // Being const, the check cannot change which service each reference is bound to.
    bool CanShow() const;

    HintsService& _hints;
    ResourceButton& _button;
    FastInputToggle& _fastInput;
    ui::IToastsManager& _toasts;
    ui::IDialogsManager& _dialogs;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace game

#pragma once

#include <functional>

#include "ui/activities/ActivityType.h"
#include "ui/activities/SelfControlledActivity.h"

namespace analytics {
class AnalyticEvents;
}
namespace ui {
class BaseButton;
class IDialogsManager;
}  // namespace ui

namespace meta {

// Asks before something is done to a level in progress. Either answer closes it; the back key says no.
class ConfirmationDialog : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("confirmButton", &ConfirmationDialog::_confirmButton);
        f("returnButton", &ConfirmationDialog::_returnButton);
        f.Inject(&ConfirmationDialog::_dialogsManager, &ConfirmationDialog::_analytics);
    }

    void OnWillShow() override;

protected:
    explicit ConfirmationDialog(ui::ActivityType type) : _type(type) {}

    // Sets what a yes does. Until an action is set, the yes button does nothing.
    void SetAction(std::function<void()> action) { _action = std::move(action); }
    virtual void ReportConfirmed(analytics::AnalyticEvents& analytics) const = 0;

private:
    void OnConfirmClicked();
    void OnReturnClicked();

    const ui::ActivityType _type;
    engine::Ref<ui::BaseButton> _confirmButton;
    engine::Ref<ui::BaseButton> _returnButton;
    ui::IDialogsManager* _dialogsManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    std::optional<std::function<void()>> _action;
};

}  // namespace meta

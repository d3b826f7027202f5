/*
 * Deletes the account in two phases. DeleteAccount asks the player through a dialog, whose answer
 * comes back to AccountDeletionConfirmed. A yes starts a coroutine that first runs the
 * preconditions; if one fails, the player is told that he is offline and the other steps don't
 * run. Otherwise the listeners hear of the start, the other steps run one by one, the listeners
 * hear of the end, and a last dialog quits the game.
 */
#include "social/account/deletion/AccountDeletionController.h"

#include <algorithm>

#include "core/lifecycle/IAccountDeletionListener.h"
#include "data/internet/IInternetManager.h"
#include "engine/app/Application.h"
#include "engine/base/Guarded.h"
#include "engine/base/Log.h"
#include "services/analytics/AnalyticEvent.h"
#include "social/account/IAuthenticationManager.h"
#include "social/account/deletion/AccountDeletionViews.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/LongWait.h"
#include "ui/toasts/InfoToasts.h"

namespace social {

using namespace engine;
using core::IAccountDeletionListener;

namespace {

class AccountDeletionEvent final : public analytics::AnalyticEvent {
public:
    explicit AccountDeletionEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void Send(const std::string& userId) const {
        Report(analytics::EventData("technical", analytics::AnalyticsType::AppMetric)
                   .Add("account_deleted", userId));
    }
};

}  // namespace

AccountDeletionController::AccountDeletionController(
    const IAuthenticationManager& authentication, ui::IDialogsManager& dialogsManager,
    ui::IToastsManager& toastsManager, const data::IInternetManager& internetManager,
    const All<IAccountDeletionStep>& steps, const All<IAccountDeletionListener>& listeners,
    analytics::AnalyticEvents& analytics, ui::IInputBlock& inputBlock, Application& application)
    : _authentication(authentication),
      _dialogsManager(dialogsManager),
      _toastsManager(toastsManager),
      _internetManager(internetManager),
      _steps(steps),
      _listeners(listeners),
      _analytics(analytics),
      _inputBlock(inputBlock),
      _application(application) {
    // The lowest order comes first: -5, then -4, then the steps that keep the default 0. A stable
    // sort leaves steps of equal order as they were given. Only the controller's own copy of the
    // list is sorted.
    std::ranges::stable_sort(_steps, {}, &IAccountDeletionStep::Order);
}

void AccountDeletionController::DeleteAccount() {
    if (!ui::RequireConnection(_internetManager, _toastsManager)) return;
    DeleteAccountConfirmationData data;
    data.ConfirmationCallback =
        Guarded(this, [this](bool isConfirmed) { AccountDeletionConfirmed(isConfirmed); });
    _dialogsManager.Open<DeleteAccountConfirmationDialog>(std::move(data));
}

void AccountDeletionController::AccountDeletionConfirmed(bool isConfirmed) {
    if (isConfirmed) return Start(PerformAccountDeletion());
    // Only a no closes the dialog here. After a yes it stays open while the deletion runs, and is
    // closed if a precondition fails.
    _dialogsManager.Close<DeleteAccountConfirmationDialog>();
}

Task<> AccountDeletionController::PerformAccountDeletion() {
    // A local of the coroutine, so it lasts through every co_await below and ends with the
    // coroutine, whether the deletion succeeds or not.
    const ui::LongWait waiting(_inputBlock);
    if (!co_await MeetPreconditions()) {
        _dialogsManager.Close<DeleteAccountConfirmationDialog>();
        co_return ui::TellOffline(_toastsManager);
    }
    // Sent before the loop below, since a step there signs the player out and the user ID is
    // needed while he is still signed in.
    _analytics.GetEvent<AccountDeletionEvent>().Send(_authentication.UserID());
    Tell(&IAccountDeletionListener::OnAccountDeletionStarted);
    for (IAccountDeletionStep* step : _steps) {
        // The preconditions have run already and must not run twice. They come before all other
        // steps, whatever their order says.
        if (!step->IsPrecondition()) co_await step->Execute();
    }
    Tell(&IAccountDeletionListener::OnAccountDeletionCompleted);

    AccountDeletedData data;
    // Captures the application alone and not the controller, so the button does not depend on the
    // controller's lifetime.
    data.OkClicked = [&application = _application] { application.Quit(); };
    _dialogsManager.Open<AccountDeletedDialog>(std::move(data));
}

Task<bool> AccountDeletionController::MeetPreconditions() {
    try {
        // The first precondition that throws ends the loop, so later ones are not tried.
        for (IAccountDeletionStep* step : _steps) {
            if (step->IsPrecondition()) co_await step->Execute();
        }
        co_return true;
    } catch (const std::exception& error) {
        LogException(error, "the account is not deleted");
        co_return false;
    }
}

void AccountDeletionController::Tell(void (IAccountDeletionListener::*notice)()) {
    for (IAccountDeletionListener* listener : _listeners) {
        // Each listener has its own try, so one that throws is logged and the next is still told.
        try {
            (listener->*notice)();
        } catch (...) {
            LogException(std::current_exception());
        }
    }
}

}  // namespace social

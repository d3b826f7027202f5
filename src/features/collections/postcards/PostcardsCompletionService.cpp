/*
 * Takes a completed postcards event from the event machine, claims it and shows the dialog for a
 * win or a loss. TryComplete and TryCompleteAsync both check CanComplete and then run the same
 * Claim; they differ in whether the caller waits. Claim relies on that check, as it uses the
 * runner without testing it for null.
 */
#include "features/collections/postcards/PostcardsCompletionService.h"

#include "core/eventmachine/IEventMachine.h"
#include "data/internet/IInternetManager.h"
#include "engine/async/Combine.h"
#include "features/collections/postcards/PostcardsEventRunner.h"
#include "features/collections/postcards/PostcardsStorage.h"
#include "features/collections/postcards/record/PostcardsTrophyProvider.h"
#include "features/collections/postcards/screens/PostcardsDialogs.h"
#include "ui/activities/IDialogsManager.h"

namespace postcards {

PostcardsCompletionService::PostcardsCompletionService(core::IEventMachine& machine,
                                                       ui::IDialogsManager& dialogs,
                                                       data::IInternetManager& internet,
                                                       PostcardsTrophyProvider& trophies,
                                                       data::IDatabase& database)
    : _machine(machine),
      _dialogs(dialogs),
      _internet(internet),
      _trophies(trophies),
      _storage(database.Get<PostcardsStorage>()) {}

bool PostcardsCompletionService::CanComplete() const {
    // There may be no runner for postcards at all, so it is tested before its event is read.
    const auto* runner = _machine.TryGetRunner<PostcardsEventRunner>();
    return _internet.IsActive() && runner && runner->Event().State() == core::EventState::Completed;
}

bool PostcardsCompletionService::TryComplete() {
    if (!CanComplete()) return false;
    Start(Claim());
    // True means that a claim was begun, not that the dialog has been closed.
    return true;
}

engine::Task<bool> PostcardsCompletionService::TryCompleteAsync() {
    if (!CanComplete()) co_return false;
    co_await engine::Share(*this, Claim()).Wait();
    co_return true;
}

// The postcard is stored before its dialog opens, in the frame in which the event ends.
engine::Task<> PostcardsCompletionService::Claim() {
    auto* runner = _machine.TryGetRunner<PostcardsEventRunner>();
    // This shared pointer keeps the event alive after ClaimReward has ended it in the runner. The
    // result and the picture index are still read from it below.
    const std::shared_ptr<PostcardsEvent> event = runner->SharedEvent();
    runner->ClaimReward();
    _storage.ClearTemporaryData();
    if (event->Won()) {
        _dialogs.Open<PostcardsWinDialog>(PostcardsWinDialog::Settings(event->PostcardIndex));
        co_await _dialogs.WaitUntilClosed<PostcardsWinDialog>();
        // The trophy is granted only once the win dialog has closed. A loss grants none.
        _trophies.GrantTrophy();
    } else {
        _dialogs.Open<PostcardsLoseDialog>();
        co_await _dialogs.WaitUntilClosed<PostcardsLoseDialog>();
    }
}

}  // namespace postcards

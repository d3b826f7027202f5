/*
 * Drives the postcard tile on the main screen for as long as that screen is visible. Enable takes
 * the current event and starts Follow, which waits through the event's states, switches the tile's
 * phase and countdown, and schedules at most one dialog message at each stage. The scheduled
 * functions check the state again before they open anything, because the event may have changed or
 * gone in the meantime. Disable stops the following and lets go of the event.
 */
#include "features/collections/postcards/screens/PostcardsButton.h"

#include "core/eventmachine/IEventMachine.h"
#include "core/time/Timers.h"
#include "data/internet/IInternetManager.h"
#include "engine/base/Guarded.h"
#include "features/collections/postcards/PostcardsCompletionService.h"
#include "features/collections/postcards/PostcardsStorage.h"
#include "features/collections/postcards/screens/PostcardsDialogs.h"
#include "features/collections/postcards/screens/PostcardsScreen.h"
#include "features/events/EventsStorage.h"
#include "features/events/UnlockEventsDialog.h"
#include "ui/activities/IScreensManager.h"
#include "ui/messages/DialogsPrioritySettings.h"
#include "ui/messages/Messages.h"
#include "ui/messages/MessagesScheduler.h"
#include "ui/toasts/InfoToasts.h"

namespace postcards {

using core::EventState;

// Has to run before OnWillShow, which uses these pointers unchecked.
void PostcardsButton::ConstructPostcards(core::IReadOnlyEventsContainer& events, ui::IScreensManager& screens,
                                         ui::IDialogsManager& dialogs, data::IInternetManager& internet,
                                         ui::IToastsManager& toasts, ui::MessagesScheduler& messages,
                                         PostcardsCompletionService& completion,
                                         data::IConfigProvider<ui::DialogsPrioritySettings>& priorities,
                                         data::IDatabase& database) {
    _events = &events;
    _screens = &screens;
    _dialogs = &dialogs;
    _internet = &internet;
    _toasts = &toasts;
    _messages = &messages;
    _completion = &completion;
    _priorities = &priorities;
    _storage = &database.Get<PostcardsStorage>();
    _eventsStorage = &database.Get<events::EventsStorage>();
}

void PostcardsButton::OnWillShow() {
    _events->EventsChanged.Subscribe(this, &PostcardsButton::OnEventsChanged);
    // An event may have come or gone while the screen was hidden, so the present one is taken at
    // once instead of waiting for the next change.
    Enable(_events->TryGetEvent<PostcardsEvent>());
}

void PostcardsButton::OnWillHide() {
    _events->EventsChanged.Unsubscribe(this);
    Disable();
}

void PostcardsButton::OnEventsChanged() {
    auto event = _events->TryGetEvent<PostcardsEvent>();
    // The same event object keeps its running Follow; starting over would schedule its dialogs
    // again.
    if (event != _event) Enable(std::move(event));
}

void PostcardsButton::Enable(std::shared_ptr<PostcardsEvent> event) {
    Disable();
    _event = std::move(event);
    GetNode().SetActive(_event != nullptr);
    // The owner is created before Follow starts, because Follow hands *_following to the
    // countdowns. Without an event nothing is started, as Follow uses _event unchecked.
    if (_event) _following.emplace(*this).Start(Follow());
}

void PostcardsButton::Disable() {
    // Goes first, so that what watches the event is stopped before _event becomes null.
    _following.reset();
    _event = nullptr;
}

// An event met in preparation passes through both halves: it shows Soon with a countdown to the
// start, then Play with a countdown to the end. One that is already past preparation goes straight
// to the second half.
engine::Task<> PostcardsButton::Follow() {
    Show(Phase::Play);
    co_await WhileEventIs(EventState::None);  // A new event gets its first state in the machine's next pass.
    if (_event->State() == EventState::Preparation) {
        Show(Phase::Soon);
        CountDownToStart(*_event->StartTimer, *_following);
        ScheduleDialogs();
        co_await WhileEventIs(EventState::Preparation);
        Show(Phase::Play);
    }
    CountDownToEnd(_event->Timer.get(), *_following);
    // Scheduled again after preparation, because ShowStarted is only possible once the event is
    // active.
    ScheduleDialogs();
}

engine::Task<> PostcardsButton::WhileEventIs(EventState state) {
    // The condition holds its own pointer to the event, so it does not depend on _event while it
    // waits. If the state has already been left, there is no wait at all.
    const auto hasLeft = [event = _event, state] { return event->State() != state; };
    if (!hasLeft()) co_await engine::Until(hasLeft, {.point = engine::FramePoint::LateUpdate});
}

void PostcardsButton::OnClick() {
    if (!_event) return;
    if (_event->State() == EventState::Preparation) return _dialogs->Open<PostcardsSoonDialog>();
    // The connection is tested first, so an offline player gets the toast whether or not the event
    // has begun.
    if (ui::RequireConnection(*_internet, *_toasts) && _event->HasBegun()) _screens->Open<PostcardsScreen>();
}

// The order of the branches decides: a result to claim comes before the tutorial, and the tutorial
// before the announcement. A new player with an active event therefore gets only the tutorial.
void PostcardsButton::ScheduleDialogs() {
    const int priority = _priorities->Get().GetPriority("main_screen", PostcardsEvent::EventName);
    if (_completion->CanComplete()) {
        // Uses BeforeAllOthers instead of the configured priority, so the result does not depend
        // on the remote settings.
        Schedule(BeforeAllOthers, &PostcardsButton::ShowResult);
    } else if (!_eventsStorage->IsTutorialShown) {
        Schedule(priority, &PostcardsButton::ShowTutorial);
    } else if (_event->State() == EventState::Active && !_storage->IsEventStartedShown) {
        Schedule(priority, &PostcardsButton::ShowStarted);
    }
}

// A message may wait for a later visit of the main screen, so it checks again when its turn comes.
void PostcardsButton::Schedule(int priority, bool (PostcardsButton::*show)()) {
    _messages->Schedule(std::make_shared<ui::CallbackMessage>(
        priority, engine::Guarded(this, [this, show] { return (this->*show)(); })));
}

bool PostcardsButton::ShowResult() {
    // Needs no check of its own here, as TryComplete decides anew and its answer is passed on.
    return _completion->TryComplete();
}

bool PostcardsButton::ShowTutorial() {
    if (!_event || _eventsStorage->IsTutorialShown) return false;
    // Set before the dialog opens, so a second tutorial message still in the queue finds the flag
    // and returns false.
    _eventsStorage->IsTutorialShown.SetValue(true);
    // The tutorial stands in for the announcement of this event, so ShowStarted will not follow
    // it.
    _storage->IsEventStartedShown.SetValue(true);
    events::UnlockEventsDialogSettings settings;
    settings.Button = this;
    settings.EventName = PostcardsEvent::EventName;
    settings.Message = _tutorialMessage;
    _dialogs->Open<events::UnlockEventsDialog>(std::move(settings));
    return true;
}

bool PostcardsButton::ShowStarted() {
    if (!_event || _event->State() != EventState::Active || _storage->IsEventStartedShown) return false;
    // Closed before the test below, which would otherwise find this very dialog open and put the
    // announcement off.
    if (_dialogs->IsOpened<PostcardsSoonDialog>()) _dialogs->Close<PostcardsSoonDialog>();
    // It does not come over another dialog, but at the next visit.
    if (_dialogs->IsAnyOpened()) return false;
    // Set only when the dialog is really about to open. After an early return the flag stays
    // false, and ScheduleDialogs can schedule the announcement again.
    _storage->IsEventStartedShown.SetValue(true);
    _dialogs->Open<PostcardsStartedDialog>();
    return true;
}

}  // namespace postcards

/*
 * Keeps the tile in step with the runner that the event machine has for its event name, from
 * OnWillShow to OnWillHide. A new or lost runner leads to Follow, which drops the old watching,
 * and Enable then draws the race and queues at most one message. The messages for a result and for
 * a new stage test their condition again when their turn comes, since the race may have changed by
 * then. Flags in the storage keep the tutorial and the announcement from being queued again.
 */
#include "features/events/races/screens/StagedRaceButton.h"

#include "core/eventmachine/IEventMachine.h"
#include "core/time/Timers.h"
#include "data/internet/IInternetManager.h"
#include "engine/base/Guarded.h"
#include "engine/ui/Image.h"
#include "features/events/EventsStorage.h"
#include "features/events/UnlockEventsDialog.h"
#include "features/events/races/screens/StageLabels.h"
#include "features/events/races/screens/StagedRaceDialogs.h"
#include "features/events/races/screens/StagedRaceScreen.h"
#include "features/events/races/screens/StagedRaceViewSettings.h"
#include "ui/activities/IScreensManager.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/messages/DialogsPrioritySettings.h"
#include "ui/messages/Messages.h"
#include "ui/messages/MessagesScheduler.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

namespace races {

using core::EventState;

void StagedRaceButton::ConstructRace(core::IEventMachine& machine, ui::IScreensManager& screens,
                                     ui::IDialogsManager& dialogs, ui::IToastsManager& toasts,
                                     data::IInternetManager& internet, ui::MessagesScheduler& messages,
                                     data::IConfigProvider<ui::DialogsPrioritySettings>& priorities,
                                     const StagedRacesViewSettings& viewSettings, data::IDatabase& database) {
    _machine = &machine;
    _screens = &screens;
    _dialogs = &dialogs;
    _toasts = &toasts;
    _internet = &internet;
    _messages = &messages;
    _priorities = &priorities;
    _viewSettings = &viewSettings;
    _eventsStorage = &database.Get<events::EventsStorage>();
}

void StagedRaceButton::OnWillShow() {
    _machine->EventsChanged.Subscribe(this, &StagedRaceButton::OnEventsChanged);
    // The subscription tells of later changes, so the runner that exists already is looked up at
    // once.
    Follow(FindRunner());
}

void StagedRaceButton::OnWillHide() {
    _machine->EventsChanged.Unsubscribe(this);
    _following.reset();
    _runner = nullptr;
}

StagedRaceEventRunner* StagedRaceButton::FindRunner() const {
    // The result is null both when the machine returns no runner and when the runner belongs to
    // another type of event.
    return dynamic_cast<StagedRaceEventRunner*>(_machine->TryGetRunner(_eventName));
}

void StagedRaceButton::OnEventsChanged() {
    StagedRaceEventRunner* runner = FindRunner();
    // The same runner needs no fresh start: its countdown and its wait go on, and its messages are
    // not queued again. Without a runner, Follow hides the tile.
    if (!runner || runner != _runner.Get()) Follow(runner);
}

void StagedRaceButton::Follow(StagedRaceEventRunner* runner) {
    // emplace destroys the previous owner first, so what watched the old runner ends before the
    // new one is shown.
    _following.emplace(*this);
    _runner = runner;
    GetNode().SetActive(runner != nullptr);
    if (!runner) return;
    Enable();
    if (!runner->Event().HasBegun()) _following->Start(FollowWhenStarted());
}

// A new race gets its first state in the next frame, and one that waits for its start gets the next one then.
engine::Task<> StagedRaceButton::FollowWhenStarted() {
    while (_runner && !_runner->Event().HasBegun()) {
        // The state is copied before the wait, so that a later one can be told from it. The wait
        // also ends when the runner is gone, which then ends the loop.
        const EventState state = _runner->Event().State();
        co_await engine::Until([this, state] { return !_runner || _runner->Event().State() != state; },
                               {.point = engine::FramePoint::LateUpdate});
        if (_runner) Enable();
    }
}

void StagedRaceButton::Enable() {
    const StagedRaceEvent& race = _runner->Event();
    _icon->SetSprite(_viewSettings->GetRaceConfig(_eventName).GetStageView(race.CurrentStageIndex).SmallIcon);
    ShowStageNumber(*_stageLabel, race.CurrentStageIndex);
    Show(race.HasBegun() ? Phase::Play : Phase::Soon);
    // In this state neither a countdown nor a message is set up. While the race has not begun,
    // FollowWhenStarted calls Enable again after the state changes.
    if (race.State() == EventState::None) return;

    // While there is a start timer, the tile counts down to the start. The end timer is handed
    // over as a pointer because it may be null.
    if (race.StartTimer) {
        CountDownToStart(*race.StartTimer, *_following);
    } else {
        CountDownToEnd(race.Timer.get(), *_following);
    }
    ScheduleDialogs();
}

// A message may wait for a later visit of the main screen, so it checks again when its turn comes.
void StagedRaceButton::ScheduleDialogs() {
    const auto schedule = [this](int priority, bool (StagedRaceButton::*show)()) {
        _messages->Schedule(std::make_shared<ui::CallbackMessage>(
            priority, engine::Guarded(this, [this, show] { return (this->*show)(); })));
    };
    const int priority = _priorities->Get().GetPriority("main_screen", _eventName);
    // Only the first case that applies is queued. A result also goes ahead of the configured
    // priority, while the tutorial and a new stage use it.
    if (HasResultToShow()) {
        schedule(BeforeAllOthers, &StagedRaceButton::ShowResult);
    } else if (!_eventsStorage->IsTutorialShown) {
        ScheduleTutorial(priority);
    } else if (HasNewStage()) {
        schedule(priority, &StagedRaceButton::ShowStageStarted);
    }
}

bool StagedRaceButton::HasResultToShow() const {
    // The runner is tested because a queued message may ask after OnWillHide has cleared it.
    if (!_runner || !_internet->IsActive()) return false;
    return _runner->Event().State() == EventState::Completed || _runner->Event().IsStageCompleted();
}

bool StagedRaceButton::HasNewStage() const {
    return _runner && _runner->Event().State() == EventState::Active &&
           !_runner->Kind().Storage().IsStageStartedShown;
}

bool StagedRaceButton::ShowResult() {
    if (!HasResultToShow()) return false;
    OpenScreen();
    return true;
}

// A race may begin while the player looks at a dialog. Then it is announced at the next visit.
bool StagedRaceButton::ShowStageStarted() {
    // Returning here leaves the flag unset, so the stage can still be announced later.
    if (!HasNewStage() || _dialogs->IsAnyOpened()) return false;
    _runner->Kind().Storage().IsStageStartedShown.SetValue(true);
    _dialogs->Open<StageStartedDialog>(StageStartedDialogData(*_runner));
    return true;
}

void StagedRaceButton::ScheduleTutorial(int priority) {
    // Both flags are set when the tutorial is queued, not when it is seen. It thus takes the place
    // of the announcement for the current stage.
    _eventsStorage->IsTutorialShown.SetValue(true);
    _runner->Kind().Storage().IsStageStartedShown.SetValue(true);
    auto settings = std::make_shared<events::UnlockEventsDialogSettings>();
    settings->Button = this;
    settings->EventName = _eventName;
    settings->Message = _tutorialMessage;
    _messages->Schedule(std::make_shared<ui::DialogMessage<events::UnlockEventsDialog>>(
        *_dialogs, std::move(settings), priority));
}

void StagedRaceButton::OnClick() {
    // A tap has to check the connection itself. For ShowResult, HasResultToShow has done so.
    if (_runner && ui::RequireConnection(*_internet, *_toasts)) OpenScreen();
}

void StagedRaceButton::OpenScreen() {
    // The runner is dereferenced without a test, so callers must have made sure that there is one.
    _screens->Open<StagedRaceScreen>(StagedRaceScreenData(*_runner));
}

bool MainScreenStagedRaceEventFilter::IsSuitableEvent(const core::ITimedEvent& event) const {
    // The name alone is not enough: an event of another type under the same name is refused.
    return dynamic_cast<const StagedRaceEvent*>(&event) && event.Name() == _eventName;
}

}  // namespace races

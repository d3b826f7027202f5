/*
 * Keeps the main screen's competition tile in step with the competitive service, and announces a
 * competition that has started. Showing the screen, a start event or a return to the app leads to
 * TryEnable, which picks the tile, its timer and its state. It then tries the tutorial and, if
 * that is not due, the teaser. Both go through the message scheduler, and the flags in the storage
 * keep them from being repeated.
 */
#include "features/events/competitions/entrance/CompetitiveButtonViewsController.h"

#include "core/utils/ListExtensions.h"
#include "engine/app/Application.h"
#include "engine/base/Guarded.h"
#include "features/events/EventsStorage.h"
#include "features/events/UnlockEventsDialog.h"
#include "features/events/competitions/CompetitiveStorage.h"
#include "features/events/competitions/dialogs/CompetitionTeaserDialogs.h"
#include "ui/messages/DialogsPrioritySettings.h"
#include "ui/messages/Messages.h"
#include "ui/messages/MessagesScheduler.h"

namespace events {

void CompetitiveButtonViewsController::OnWillShow() {
    // A new owner for each showing. OnWillHide drops it, and with it the subscriptions and tasks
    // of that showing, so they do not pile up over visits.
    engine::Owner* showing = &_showing.emplace(*this);
    _competitive->BecameActive.Subscribe(showing, [this] { _showing->Start(TryEnableLater()); });
    _competitive->Completed.Subscribe(showing, [this] {
        _competitiveButtons.at(_competitive->CurrentCompetition()->Type())->SetCompleted();
    });
    // Hides the whole node and not just a tile; TryEnable turns it on again when there is
    // something to show.
    _competitive->Ended.Subscribe(showing, [this] { GetNode().SetActive(false); });
    // The competition may have begun or ended while the app was away, so the state is read anew on
    // return.
    _application->Paused.Subscribe(showing, [this](bool isPaused) {
        if (!isPaused) _showing->Start(TryEnableLater());
    });
    TryEnable();
}

void CompetitiveButtonViewsController::OnHidden() {
    // Goes over all the tiles and not just the visible one, since the type may have changed during
    // the showing and left a timer on another tile.
    for (const auto& [type, button] : _competitiveButtons) button->RemoveTimer();
}

// The event machine finishes its pass first.
engine::Task<> CompetitiveButtonViewsController::TryEnableLater() {
    co_await engine::AtPoint(engine::FramePoint::LateUpdate);
    TryEnable();
}

void CompetitiveButtonViewsController::TryEnable() {
    const NextCompetition* next = _competitive->NextCompetition();
    const auto current = _competitive->CurrentCompetition();
    GetNode().SetActive(next || current);
    // Must come before the next lines, which use current whenever next is null.
    if (!next && !current) return;

    const CompetitionType type = next ? next->Type : current->Type();
    core::SetActiveOnly(_competitiveButtons, type);
    // Throws if the type has no tile, so each type that can run needs an entry in the map.
    CompetitiveButton& button = *_competitiveButtons.at(type);
    button.SetTimer(next ? next->Timer : current->Timer());
    if (!current) return button.SetSoon();
    button.SetActive(*current);
    // The order matters: a tutorial that was scheduled stands in for the teaser, so just one of
    // them is queued.
    if (_allowDialogs && !TryShowTutorial(*current)) TryShowTeaser(current);
}

bool CompetitiveButtonViewsController::TryShowTutorial(const ICompetition& competition) {
    auto& isTutorialShown = _database->Get<EventsStorage>().IsTutorialShown;
    if (isTutorialShown || !_competitive->IsAvailable()) return false;
    // Both marks are set when the message is scheduled, not when it is shown. TryEnable can run
    // again before that and would otherwise queue a second tutorial, or a teaser beside it.
    isTutorialShown.SetValue(true);
    MarkAsAnnounced();

    auto settings = std::make_shared<UnlockEventsDialogSettings>();
    settings->EventName = ToAnalyticsName(competition.Type());
    settings->TutorialName = "race";
    settings->Button = _competitiveButtons.at(competition.Type());
    settings->Message = _tutorialMessage;
    _messagesScheduler->Schedule(std::make_shared<ui::DialogMessage<UnlockEventsDialog>>(
        *_dialogsManager, std::move(settings), Priority()));
    return true;
}

void CompetitiveButtonViewsController::TryShowTeaser(const std::shared_ptr<ICompetition>& competition) {
    // The storage flag is set only once the teaser opens, so _teaserScheduled covers the time it
    // waits in the queue.
    if (_database->Get<CompetitiveStorage>().IsCompetitionStartedShown || _teaserScheduled) return;
    // Its countdown is over once the competition has started, and an open dialog would also make
    // ShowTeaser give up.
    _dialogsManager->Close<CompetitionSoonDialog>();
    _teaserScheduled = true;
    // The callback holds the shared pointer by value, so the competition lives until the message
    // is run.
    const auto show = engine::Guarded(this, [this, competition] { return ShowTeaser(*competition); });
    _messagesScheduler->Schedule(std::make_shared<ui::CallbackMessage>(Priority(), show));
}

// The message may have waited for a long time. It does not come over a dialog, but at the next visit.
bool CompetitiveButtonViewsController::ShowTeaser(const ICompetition& competition) {
    // Cleared before the checks, so that a teaser turned down here can be scheduled again by a
    // later TryEnable.
    _teaserScheduled = false;
    // Asked again, as the competition may have been announced or completed while the message
    // waited.
    if (_database->Get<CompetitiveStorage>().IsCompetitionStartedShown || competition.IsCompleted())
        return false;
    if (_dialogsManager->IsAnyOpened()) return false;
    MarkAsAnnounced();
    _dialogsManager->Open<CompetitionStartedDialog>(CompetitionTeaserSettings(competition.Type()));
    return true;
}

void CompetitiveButtonViewsController::MarkAsAnnounced() {
    auto& storage = _database->Get<CompetitiveStorage>();
    // The "soon" flag is set too, as news of a coming start is out of date once the start is
    // announced.
    storage.IsCompetitionSoonShown.SetValue(true);
    storage.IsCompetitionStartedShown.SetValue(true);
}

int CompetitiveButtonViewsController::Priority() const {
    return _priorities->Get().GetPriority("main_screen", "race");
}

}  // namespace events

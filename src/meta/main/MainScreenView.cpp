/*
 * Runs one visit of the main screen in four steps. OnWillShow fills the tiles and queues messages
 * before the scheduler may show them; OnShown then gives the visit to a finished competition, the
 * year recap or the scheduler, in that order. OnWillHide closes the scheduler again and undoes
 * Enable, and OnHidden passes the end of the visit on to the parts. A sync of the remote storage
 * repeats Disable and Enable, so that the tiles read the replaced data.
 */
#include "meta/main/MainScreenView.h"

#include "core/features/IMainScreenPart.h"
#include "data/internet/IInternetManager.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "data/update/ForceUpdateWidgetController.h"
#include "engine/base/Guarded.h"
#include "features/collections/ranks/RankProgressView.h"
#include "features/collections/ranks/RankView.h"
#include "features/collections/recap/IYearRecapController.h"
#include "features/collections/streaks/IRecoverStreakMessageScheduler.h"
#include "features/events/MainScreenEventsScroll.h"
#include "features/events/competitions/ICompetitive.h"
#include "game/booster/IBoosterController.h"
#include "meta/main/PlayGroupButtonsView.h"
#include "meta/offers/plate/IOfferViewController.h"
#include "meta/offers/plate/OfferMessage.h"
#include "meta/offers/plate/OfferView.h"
#include "social/cloud/IRemoteStorageSyncEvent.h"
#include "ui/activities/IScreensManager.h"
#include "ui/messages/DialogsPrioritySettings.h"
#include "ui/messages/MessagesScheduler.h"

namespace meta {

void MainScreenView::OnWillShow() {
    _recoverStreakMessageScheduler->Schedule();
    _remoteStorageSyncEvent->AddListener(*this);
    // The flag must reach the parts before Enable calls their OnWillShow. With a finished
    // competition it is false, as OnShown is about to open the competition's screen.
    const bool allowDialogs = !HasFinishedCompetition();
    for (const auto& part : _parts) part->SetAllowDialogs(allowDialogs);
    Enable();
    UpdateRank();
    if (!_offerMessage) ScheduleOffers();
}

void MainScreenView::OnShown() {
    // Asked anew, because the connection may have come or gone since OnWillShow. The first two
    // branches leave AllowMessages as it was and try no message.
    if (HasFinishedCompetition()) {
        _screensManager->Open(events::ToScreenType(_competitive->CurrentCompetition()->Type()), {}, {});
    } else if (_yearRecap->IsAvailable() && !_yearRecap->IsShown()) {
        _yearRecap->Show();
    } else {
        _messagesScheduler->AllowMessages = true;
        _messagesScheduler->TryShow();
    }
}

void MainScreenView::OnWillHide() {
    _messagesScheduler->AllowMessages = false;
    _remoteStorageSyncEvent->RemoveListener(*this);
    Disable();
}

void MainScreenView::OnHidden() {
    for (const auto& part : _parts) part->OnHidden();
}

// Offline a competition has no result yet.
bool MainScreenView::HasFinishedCompetition() const {
    const auto competition = _competitive->CurrentCompetition();
    return _internetManager->IsActive() && competition && competition->IsCompleted();
}

void MainScreenView::Enable() {
    for (const auto& part : _parts) part->OnWillShow();
    _viewController->EnableWithCurrentOffer(_offerView.Get());
    _eventsScroll->Initialize();
    _updateWidgetController->Enable(*_updateWidget);
    // The level that the player has just left may have been saved only now.
    _buttons->UpdateState();
}

void MainScreenView::Disable() {
    for (const auto& part : _parts) part->OnWillHide();
    _viewController->Disable();
    _eventsScroll->Disable();
    _updateWidgetController->Disable();
}

// The message may wait for longer than this view lives.
void MainScreenView::ScheduleOffers() {
    // Once the message calls this, the field is null again and the next visit may schedule a new
    // offer.
    const auto forget = engine::Guarded(this, [this] { _offerMessage = nullptr; });
    const int priority = _dialogPriorities->Get().GetPriority("main_screen", "offers");
    _offerMessage = std::make_shared<OfferMessage>(*_viewController, _offerView.Get(), forget, priority);
    _messagesScheduler->Schedule(_offerMessage);
}

void MainScreenView::UpdateRank() {
    // Read once, so that both widgets show the same total.
    const std::int64_t points = _statistics->Get<statistics::IGeneralStatistics>()->Points();
    _rankView->UpdateState(points);
    _rankProgressView->UpdateState(points, _boosterController->Booster() != nullptr);
}

// No message may be shown while the progress is being replaced.
void MainScreenView::OnWillSync() {
    _messagesScheduler->AllowMessages = false;
}

void MainScreenView::OnRemoteStorageSynced() {
    // The parts subscribe to events in OnWillShow, as SudokuOfDayView does, so Enable without
    // Disable before it would subscribe them a second time.
    Disable();
    Enable();
    UpdateRank();
    // Set last, so that what the parts schedule during Enable only joins the queue.
    _messagesScheduler->AllowMessages = true;
}

// The events were reloaded even though the sync failed, so their tiles must drop the old ones.
void MainScreenView::OnSyncFailed() {
    OnRemoteStorageSynced();
}

}  // namespace meta

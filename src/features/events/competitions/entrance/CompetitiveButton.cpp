/*
 * Draws a competition's tile and carries out a tap on it. The tile shows one phase at a time, and
 * in the play phase may add a medal or a notification. A tap is passed to the click handler, which
 * clears open dialogs and then opens either the teaser or the competition's screen, the latter
 * followed once by the help. The handler stays busy until that whole chain is over, the closing of
 * its dialog included.
 */
#include "features/events/competitions/entrance/CompetitiveButton.h"

#include "data/internet/IInternetManager.h"
#include "engine/base/Log.h"
#include "engine/container/Container.h"
#include "features/events/competitions/CompetitiveStorage.h"
#include "features/events/competitions/dialogs/CompetitionTeaserDialogs.h"
#include "features/events/competitions/dialogs/HowToPlayCompetitionDialog.h"
#include "social/profile/IProfile.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/MedalView.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

namespace events {

CompetitiveButtonClickHandler::CompetitiveButtonClickHandler(
    ICompetitive& competitive, ui::IDialogsManager& dialogsManager, ui::IScreensManager& screensManager,
    data::IInternetManager& internetManager, ui::IToastsManager& toastsManager, data::IDatabase& database)
    : _competitive(competitive),
      _dialogsManager(dialogsManager),
      _screensManager(screensManager),
      _internetManager(internetManager),
      _toastsManager(toastsManager),
      _storage(database.Get<CompetitiveStorage>()) {}

void CompetitiveButtonClickHandler::Click(CompetitionType type) {
    // The flag is set in the same step as it is read, before the task starts, so a second tap
    // cannot slip in between.
    if (std::exchange(_isBusy, true)) return;
    _dialogsManager.Clear();
    Start(OnClick(type));
}

engine::Task<> CompetitiveButtonClickHandler::OnClick(CompetitionType type) {
    try {
        co_await ClickAsync(type);
    } catch (...) {
        // Cleared on failure too; otherwise one exception would leave the tile deaf to later taps.
        _isBusy = false;
        throw;
    }
    _isBusy = false;
}

template <class Dialog>
engine::Task<> CompetitiveButtonClickHandler::ShowDialogAndWaitTillClosed(CompetitionType type) {
    _dialogsManager.Open<Dialog>(typename Dialog::Settings(type));
    // Waiting here is what keeps _isBusy set while the dialog is open.
    co_await _dialogsManager.WaitUntilClosed<Dialog>();
}

engine::Task<> CompetitiveButtonClickHandler::ClickAsync(CompetitionType type) {
    // Held by value across the waits below, since IsCompleted is asked after the screen has opened
    // and the service may have moved on by then.
    const auto competition = _competitive.CurrentCompetition();
    if (_competitive.NextCompetition()) {
        co_await ShowDialogAndWaitTillClosed<CompetitionSoonDialog>(type);
    } else if (competition && ui::RequireConnection(_internetManager, _toastsManager)) {
        co_await _screensManager.OpenAsync(ToScreenType(type), {}, {});
        if (_storage.IsHowToPlayShown) co_return;
        // Set before the dialog is opened, so the help is not offered again even if the wait for
        // its closing is cut short.
        _storage.IsHowToPlayShown.SetValue(true);
        if (!competition->IsCompleted())
            co_await ShowDialogAndWaitTillClosed<HowToPlayCompetitionDialog>(type);
    }
}

void CompetitiveButton::ConstructTile(ICompetitive& competitive, social::IProfile& profile,
                                      data::IDatabase& database, engine::Container& container) {
    _competitive = &competitive;
    _profile = &profile;
    _storage = &database.Get<CompetitiveStorage>();
    // Each tile creates its own handler, so the busy flag is not shared between tiles.
    _clickHandler = container.Create<CompetitiveButtonClickHandler>();
}

// Clears both marks first, so a caller turns on just what it needs and nothing is left from the
// phase before.
void CompetitiveButton::ShowOnly(Phase phase) {
    Show(phase);
    _notification->SetActive(false);
    _medal->GetNode().SetActive(false);
}

void CompetitiveButton::SetActive(const ICompetition& competition) {
    if (competition.IsCompleted()) return SetCompleted();
    ShowOnly(Phase::Play);
    const int place = competition.GetPlaceFor(_profile->ID());
    // A place alone is not enough: a player in place 2 with 0 points gets no medal.
    const bool hasMedal = _medal->IsValidPlace(place) && competition.GetEarnedPointsFor(_profile->ID()) != 0;
    if (hasMedal && _storage->IsCompetitionOpened) _medal->SetPlace(place);
    // The medal asks for an opened competition and the notification for an unopened one, so the
    // two are never switched on together.
    _notification->SetActive(!hasMedal && !_storage->IsCompetitionOpened);
}

void CompetitiveButton::SetTimer(const std::shared_ptr<core::ITimer>& timer) {
    // Both views get the timer whatever the phase, so a change of phase needs no new call.
    EndTimerView().SetTimer(timer);
    StartTimerView().SetTimer(timer);
}

void CompetitiveButton::RemoveTimer() {
    EndTimerView().RemoveTimer();
    StartTimerView().RemoveTimer();
}

void CompetitiveButton::OnClick() {
    // With neither a current nor a next competition the tap does nothing.
    if (const auto competition = _competitive->CurrentCompetition()) {
        _clickHandler->Click(competition->Type());
    } else if (const NextCompetition* next = _competitive->NextCompetition()) {
        _clickHandler->Click(next->Type);
    }
}

}  // namespace events

/*
 * Keeps the daily tile in step with the player's progress and the calendar. Showing it reads the
 * stored flags and the state of the current day, and until the main screen hides, the tile also
 * listens for a change of day. While daily puzzles are locked the tile is hidden and schedules
 * nothing. The first showing after the unlock also schedules a tutorial message. A click leads to
 * the daily screen.
 */
#include "meta/main/SudokuOfDayView.h"

#include "core/time/DateTimeLocalize.h"
#include "core/time/TimeProvider.h"
#include "data/levels/IDailyManager.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "features/events/UnlockEventsDialog.h"
#include "meta/daily/DailyStorage.h"
#include "ui/activities/IScreensManager.h"
#include "ui/messages/DialogsPrioritySettings.h"
#include "ui/messages/Messages.h"
#include "ui/messages/MessagesScheduler.h"

namespace daily {
class DailyScreenView;
}

namespace meta {

void SudokuOfDayView::Construct(ui::IDialogsManager& dialogsManager, ui::IScreensManager& screensManager,
                                data::IDailyManager& dailyManager, data::IDatabase& database,
                                ui::MessagesScheduler& messagesScheduler,
                                data::IConfigProvider<ui::DialogsPrioritySettings>& dialogPriorities,
                                const core::TimeConfig& timeConfig) {
    _dialogsManager = &dialogsManager;
    _screensManager = &screensManager;
    _dailyManager = &dailyManager;
    _storage = &database.Get<daily::DailyStorage>();
    _messagesScheduler = &messagesScheduler;
    _dialogPriorities = &dialogPriorities;
    _timeConfig = &timeConfig;
}

void SudokuOfDayView::OnWillShow() {
    UpdateView();
    // Subscribed even while the tile is locked, so OnWillHide can unsubscribe without asking.
    _dailyManager->ChangeDayEvent.Subscribe(this, &SudokuOfDayView::OnDayChange);
}

void SudokuOfDayView::OnWillHide() {
    _dailyManager->ChangeDayEvent.Unsubscribe(this, &SudokuOfDayView::OnDayChange);
}

void SudokuOfDayView::UpdateView() {
    GetNode().SetActive(_storage->IsUnlocked);
    // Returns before the tutorial, which would otherwise be given a hidden tile as its button.
    if (!_storage->IsUnlocked) return;
    if (!_storage->IsTutorialShown) ScheduleTutorial();
    UpdateState(_dailyManager->CurrentDay());
}

void SudokuOfDayView::ScheduleTutorial() {
    auto settings = std::make_shared<events::UnlockEventsDialogSettings>();
    settings->EventName = "daily";
    settings->Button = this;
    settings->Message = _tutorialMessage;
    const int priority = _dialogPriorities->Get().GetPriority("main_screen", "daily");
    _messagesScheduler->Schedule(std::make_shared<ui::DialogMessage<events::UnlockEventsDialog>>(
        *_dialogsManager, std::move(settings), priority));
    // Marked when scheduled, not when shown: OnWillShow runs again at the next visit or sync and
    // would otherwise schedule a second copy.
    _storage->IsTutorialShown.SetValue(true);
}

void SudokuOfDayView::UpdateState(std::int64_t day) {
    const bool isCompleted = _dailyManager->IsCompleted(day);
    _completedView->SetActive(isCompleted);
    _playView->SetActive(!isCompleted);
    _dayText->GetNode().SetActive(!isCompleted);
    const engine::DateTime now = core::TimeProvider::Now();
    // The text is the day of the month, so the 14th gives "14". The argument of this method serves
    // only to look up completion; the date shown comes from the clock.
    if (!isCompleted) _dayText->SetText(std::to_string(now.Day()));
    _caption->SetText(isCompleted ? ui::LocalizedString("main.daily_solved").Value() : DateText(now));
    _notificationMark->SetActive(!_storage->VisitedToday);
}

std::string SudokuOfDayView::DateText(const engine::DateTime& date) const {
    return ui::LocalizedString("main.daily_date")
        .GetFormatted(
            {_timeConfig->GetDay(date.DayOfWeek()), core::DateTimeLocalize(*_timeConfig).DayOfMonth(date)});
}

void SudokuOfDayView::OnDayChange(std::int64_t day) {
    // Must come first, as UpdateState reads this flag for the notification mark.
    _storage->VisitedToday.SetValue(false);
    UpdateState(day);
}

void SudokuOfDayView::OnClick() {
    _dialogsManager->Clear();
    // Completion is asked anew, since the tile keeps no record of the day it last showed.
    if (!_dailyManager->IsCompleted(_dailyManager->CurrentDay())) GetCanvasGroup().SetIgnoresParents(false);
    _screensManager->Open<daily::DailyScreenView>();
}

}  // namespace meta

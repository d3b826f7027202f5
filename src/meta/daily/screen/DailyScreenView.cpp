/*
 * Turns the data the screen is opened with into a day to show, and after a win plays the
 * celebrations one after the other in a coroutine. `OnNewData` must come before `OnWillShow`,
 * which reads the day and the win flag it leaves behind. While the celebrations run, a change of
 * the current day is not followed; `RunDialogs` subscribes at its end and catches up on what it
 * missed. The coroutine, the subscription and the day's close callback are bound to `Showing()`.
 */
#include "meta/daily/screen/DailyScreenView.h"

#include "data/levels/IDailyManager.h"
#include "engine/async/Waits.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Guarded.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/screen/CalendarView.h"
#include "meta/daily/screen/CalendarsView.h"
#include "meta/daily/screen/CompleteDailyDialogs.h"
#include "meta/daily/screen/DayView.h"
#include "meta/daily/screen/DaysView.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"

namespace meta {
class HowToPlayDailyDialog;
}

namespace daily {

using namespace engine;

namespace {

// The player sees the full calendar for a moment before the medal covers it.
constexpr double PauseBeforeMedal = 0.6;

}  // namespace

void DailyScreenView::Construct(data::IDailyManager& manager, data::IDatabase& database,
                                ui::IDialogsManager& dialogs, ui::IInputBlock& inputBlock) {
    _manager = &manager;
    _storage = &database.Get<DailyStorage>();
    _dialogs = &dialogs;
    _inputBlock = &inputBlock;
}

void DailyScreenView::OnNewData(const ui::ActivityDataPtr& data) {
    const auto request = ui::DataAs<DailyScreenData>(data);
    // A negative day counts as none, just like missing data, and the win flag is then ignored too:
    // day -1 with `IsFromFinalDaily` set shows the current day without a celebration. Day 0 is
    // valid.
    const bool hasDay = request && request->GlobalDay >= 0;
    _globalDay = hasDay ? request->GlobalDay : _manager->CurrentDay();
    _isCompleteDay = hasDay && request->IsFromFinalDaily;
}

void DailyScreenView::OnWillShow() {
    _storage->VisitedToday.SetValue(true);
    // Must come before `RunDialogs`, which looks for the won day in the calendar that is current
    // by then.
    _calendarsView->MoveToCurrentGlobalDay(_globalDay, _isCompleteDay);
    if (_isCompleteDay) {
        Showing()->Start(RunDialogs());
    } else {
        FollowDayChanges();
    }
}

void DailyScreenView::OnShown() {
    if (_storage->ShowHowToPlay) _dialogs->Open<meta::HowToPlayDailyDialog>();
}

// A link can lead away at any moment, and the celebration does not follow it.
void DailyScreenView::OnWillHide() {
    _dialogs->Close<CompleteDayDailyDialog>();
    _dialogs->Close<CompleteMonthDailyDialog>();
}

Task<> DailyScreenView::RunDialogs() {
    // Kept for the comparison at the end, because the day can change while the dialogs play.
    const std::int64_t today = _manager->CurrentDay();
    // The calendar lacks the day when the clock was set back since the win.
    if (_calendarsView->CurrentCalendarView().Days().GetDayView(_globalDay)) {
        co_await ShowCompleteDayDialog();
        co_await ShowCompleteMonth();
    }
    FollowDayChanges();
    // If the day went from 100 to 101 during the dialogs, the calendar moves on to 101 now.
    // Otherwise it stays at the won day.
    if (_manager->CurrentDay() != today) ChangeDayCallback(_manager->CurrentDay());
}

Task<> DailyScreenView::ShowCompleteDayDialog() {
    CalendarView* calendar = &_calendarsView->CurrentCalendarView();
    InitCompleteDayDailySettings settings;
    settings.GlobalDay = _globalDay;
    settings.StartPosition = _startPosition->Position();
    // `RunDialogs` has checked that the cell exists, so the lookup does not give null here.
    settings.FinishPosition = calendar->Days().GetDayView(_globalDay)->GetNode().Position();
    // Tied to this showing because the callback holds plain pointers and `OnWillHide` closes the
    // dialog as well.
    settings.CloseCallback = Guarded(Showing(), [this, calendar] { calendar->Land(_globalDay); });
    _dialogs->Open<CompleteDayDailyDialog>(std::move(settings));
    // Waits until no dialog is open at all, not just this one.
    co_await Until([this] { return !_dialogs->IsAnyOpened(); });
}

Task<> DailyScreenView::ShowCompleteMonth() {
    const data::InfoMonth month = _manager->GetInfoMonth(ToDateTimeFromGlobalDay(_globalDay));
    if (!month.IsCompleted()) co_return;
    {
        // The inner scope lifts the block before the medal's dialog opens. Otherwise input would
        // stay blocked under that dialog too.
        const ui::InputBlockScope blocked(*_inputBlock);
        co_await Delay(PauseBeforeMedal);
    }
    DailyTrophyView& medal = _calendarsView->CurrentCalendarView().TrophyView();
    // Shared with the dialog instead of moved into it like the day's settings, because `HasLanded`
    // comes back through the same object.
    const auto settings = std::make_shared<InitCompleteMonthDailySettings>();
    settings->InfoMonth = month;
    settings->FinishPosition = medal.Point();
    _dialogs->Open<CompleteMonthDailyDialog>(settings);
    co_await Until([&] { return settings->HasLanded; });
    // Comes after the landing, so that the calendar's own medal does not get ahead of the flying
    // one.
    medal.ChangeState(month, false);
}

void DailyScreenView::FollowDayChanges() {
    _manager->ChangeDayEvent.Subscribe(Showing(), [this](std::int64_t day) { ChangeDayCallback(day); });
}

// Moves the calendar even if the player has turned to another month.
void DailyScreenView::ChangeDayCallback(std::int64_t day) {
    _globalDay = day;
    _calendarsView->MoveToCurrentGlobalDay(day, false);
}

}  // namespace daily

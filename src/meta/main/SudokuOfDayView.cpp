#include "meta/main/SudokuOfDayView.h"

#include "core/time/TimeProvider.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "features/events/UnlockEventsDialog.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/IDailyManager.h"
#include "meta/messages/DialogsPrioritySettings.h"
#include "meta/messages/Messages.h"
#include "meta/messages/MessagesScheduler.h"
#include "ui/activities/IScreensManager.h"

namespace daily {
class DailyScreenView;
}

namespace meta {

void SudokuOfDayView::Construct(ui::IDialogsManager& dialogsManager, ui::IScreensManager& screensManager,
                                daily::IDailyManager& dailyManager, data::IDatabase& database,
                                MessagesScheduler& messagesScheduler,
                                data::IConfigProvider<DialogsPrioritySettings>& dialogPriorities) {
    _dialogsManager = &dialogsManager;
    _screensManager = &screensManager;
    _dailyManager = &dailyManager;
    _storage = &database.Get<daily::DailyStorage>();
    _messagesScheduler = &messagesScheduler;
    _dialogPriorities = &dialogPriorities;
}

void SudokuOfDayView::OnWillShow() {
    UpdateView();
    _dailyManager->ChangeDayEvent.Subscribe(this, &SudokuOfDayView::OnDayChange);
}

void SudokuOfDayView::OnWillHide() {
    _dailyManager->ChangeDayEvent.Unsubscribe(this, &SudokuOfDayView::OnDayChange);
}

void SudokuOfDayView::UpdateView() {
    GetNode().SetActive(_storage->IsUnlocked);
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
    _messagesScheduler->Schedule(std::make_shared<DialogMessage<events::UnlockEventsDialog>>(
        *_dialogsManager, std::move(settings), priority));
    _storage->IsTutorialShown.SetValue(true);
}

void SudokuOfDayView::UpdateState(std::int64_t day) {
    const bool isCompleted = _dailyManager->IsCompleted(day);
    _completedView->SetActive(isCompleted);
    _playView->SetActive(!isCompleted);
    _dayText->GetNode().SetActive(!isCompleted);
    if (!isCompleted) _dayText->SetText(std::to_string(core::TimeProvider::Now().Day()));
    _notificationMark->SetActive(!_storage->VisitedToday);
}

void SudokuOfDayView::OnDayChange(std::int64_t day) {
    _storage->VisitedToday.SetValue(false);
    UpdateState(day);
}

void SudokuOfDayView::OnClick() {
    _dialogsManager->Clear();
    if (!_dailyManager->IsCompleted(_dailyManager->CurrentDay())) GetCanvasGroup().SetIgnoresParents(false);
    _screensManager->Open<daily::DailyScreenView>();
}

}  // namespace meta

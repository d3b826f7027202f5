/*
 * Fills the panel below the calendar with one of four offers: done, continue, wait or play.
 * ButtonView::Select asks OfferFor once, switches the four displays by the answer and then fills
 * in the button that is shown. A button keeps the day it was last given and opens the game screen
 * with it when clicked.
 */
#include "meta/daily/screen/ButtonView.h"

#include "core/time/DateTimeLocalize.h"
#include "core/time/TimeProvider.h"
#include "core/time/TimeText.h"
#include "core/time/TimerManager.h"
#include "core/time/TimerView.h"
#include "data/levels/IDailyManager.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/ui/Label.h"
#include "game/screen/GameScreenData.h"
#include "meta/daily/DailyInfo.h"
#include "ui/activities/IScreensManager.h"

namespace game {
class GameScreenView;
}

namespace daily {

void PlayGameButton::ReInit(std::int64_t globalDay) {
    _globalDay = globalDay;
    _label->SetText(
        _labelFormat.GetFormatted({_dates->DayOfMonth(engine::ToDateTimeFromGlobalDay(globalDay))}));
}

void PlayGameButton::OnClick() {
    game::GameScreenData data;
    data.Day = _globalDay;
    data.Price = model::LevelPrice::Free;
    _screens->Open<game::GameScreenView>(std::move(data));
}

void ContinueGameButton::ReInit(std::int64_t globalDay) {
    PlayGameButton::ReInit(globalDay);
    const std::shared_ptr<model::LevelInfo> level = _manager->GetLevelInfoForDay(globalDay);
    // Select activates this node before it calls ReInit, so hiding it here lasts. In the other
    // order the button would appear without a level.
    if (!level) return GetNode().SetActive(false);
    _infoText->SetText("<sprite name=\"Clock\" tint=1> " + core::GetTime(level->time, false, true));
}

void AwaitNewSudokuView::ReInit(bool isEnable) {
    GetNode().SetActive(isEnable);
    if (!isEnable) return _timerText->RemoveTimer();
    // The timer ends at the coming midnight: at 21:30 it has two and a half hours left.
    _timerText->SetTimer(
        _timers->PlayTimer("await_new_sudoku_view", core::TimeProvider::Now().Date().AddDays(1)));
}

void ButtonView::Select(const data::InfoMonth& month, std::int64_t globalDay, bool isEnable) {
    GetNode().SetActive(isEnable);
    // Under a hidden panel the parts keep their old state; the next enabled call sets all four
    // again.
    if (!isEnable) return;
    const Offer offer = OfferFor(month, globalDay);
    _completedDisplay->SetActive(offer == Offer::Nothing);
    _continueGameButton->GetNode().SetActive(offer == Offer::Continue);
    _awaitNewSudokuView->ReInit(offer == Offer::Wait);
    _playGameButton->GetNode().SetActive(offer == Offer::Play);
    // Only a puzzle that was begun is read here: asking for another would produce it.
    if (offer == Offer::Continue) _continueGameButton->ReInit(globalDay);
    if (offer == Offer::Play) _playGameButton->ReInit(globalDay);
}

// `globalDay` only decides between Continue and Play. Whether to wait depends on the days up to
// the last available one: if that is the 12th, winning the 1st to the 12th gives Wait, while a gap
// on the 5th ends the loop with one of the buttons.
ButtonView::Offer ButtonView::OfferFor(const data::InfoMonth& month, std::int64_t globalDay) const {
    if (month.IsCompleted()) return Offer::Nothing;
    // The month's count would not do here: it includes days after today that were won before the clock was
    // set back, as on a journey west.
    for (std::int64_t day = month.StartDay; day <= month.LastAvailableDay(); ++day) {
        if (!_manager->IsCompleted(day))
            return _manager->DailyInfo().HasData(globalDay) ? Offer::Continue : Offer::Play;
    }
    return Offer::Wait;
}

}  // namespace daily

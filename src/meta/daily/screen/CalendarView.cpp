/*
 * Draws one month page: the title with its count, the medal and the days. A day that was just won
 * is shown in two steps. ChangeState first draws the page in sight with the count one lower and
 * the medal unearned; Land then stamps the day and brings the count and the button up to date.
 */
#include "meta/daily/screen/CalendarView.h"

#include <algorithm>
#include <fmt/format.h>

#include "core/time/TimeConfig.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "meta/daily/MonthMedal.h"
#include "meta/daily/screen/DayView.h"
#include "meta/daily/screen/DaysView.h"

namespace daily {

using data::InfoMonth;

void TitleCalendarView::ChangeState(const InfoMonth& month, bool decreaseByOne) {
    const std::string& name = _timeConfig->GetMonth(month.Month)->Month();
    _titleText->SetText(_titleFormat.GetFormatted({name, std::to_string(month.Year)}));
    // The flag counts as 1 when set: 12 won days of 30 are shown as 11/30, with the bar at about
    // 0.37. A count of 0 stays 0.
    const int won = std::max(month.Completed - decreaseByOne, 0);
    _infoText->SetText(fmt::format("{0}/{1}", won, month.DaysInMonth));
    _bar->SetProgress(static_cast<float>(won) / static_cast<float>(month.DaysInMonth));
}

void DailyTrophyView::ChangeState(const InfoMonth& month, bool isAnimationNewState) {
    const bool isEarned = month.IsCompleted() && !isAnimationNewState;
    _iconImage->SetSprite(MedalOf(month.Month, isEarned, *_config, *_themes));
    _groupEffect->SetActive(isEarned);
    Sparkle(isEarned);
}

engine::Vector2 DailyTrophyView::Point() const {
    return _iconImage->GetNode().Position();
}

void DailyTrophyView::Sparkle(bool isOn) {
    if (!_effectParticleSystem) return;
    if (!isOn) return _effectParticleSystem->StopAndClear();
    // Redrawing an earned medal must not restart sparkles that are already running.
    if (_effectParticleSystem->IsStopped()) _effectParticleSystem->Play();
}

DaysView& CalendarView::Days() const {
    return *_daysView;
}

void CalendarView::ChangeState(const InfoMonth& month, bool updateButton, std::int64_t wonDay) {
    _infoMonth = month;
    GetNode().SetName(fmt::format("month_{}_{}", month.Year, month.Month));
    // Pages out of sight come with `updateButton` unset, so their count is not lowered for a day
    // won on another page.
    const bool isWonDayAway = updateButton && wonDay >= 0;
    _titleCalendarView->ChangeState(month, isWonDayAway);
    _daysView->ChangeState(month, wonDay);
    _trophyView->ChangeState(month, isWonDayAway);
    if (updateButton) _daysView->UpdateButtonView(!isWonDayAway);
}

// Needs an earlier ChangeState, which stored the month for the title. If the page has no view for
// the day, only the stamp is skipped.
void CalendarView::Land(std::int64_t wonDay) {
    if (DayView* day = _daysView->GetDayView(wonDay)) {
        day->ReInit(wonDay, true);
        day->Stamp();
    }
    _daysView->Select(_daysView->GetDayView(_daysView->GetGlobalSelectDay()));
    _daysView->UpdateButtonView(true);
    _titleCalendarView->ChangeState(_infoMonth, false);
}

}  // namespace daily

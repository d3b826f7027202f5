/*
 * Lays a month over a grid of day cells and keeps track of the chosen one. `Construct` collects
 * the cells once, and `ChangeState` gives them their days. The lookups rely on the month stored
 * there, so it must run before them.
 */
#include "meta/daily/screen/DaysView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "meta/daily/DailyInfo.h"
#include "meta/daily/screen/ButtonView.h"
#include "meta/daily/screen/DayView.h"

namespace daily {

void DaysView::Construct(DailyInfo& info) {
    _info = &info;
    // The cells must be found in grid order, because days are turned into indexes of this list.
    _days = GetNode().FindAllDown<DayView>();
    for (DayView* day : _days) {
        day->OnClickEvent.Subscribe(this, [this, day] {
            Select(day);
            UpdateButtonView(true);
        });
    }
}

void DaysView::ChangeState(const data::InfoMonth& month, std::int64_t wonDay) {
    _infoMonth = month;
    // `ReInit` draws the cells unchosen, so the former choice is dropped and `Select` has nothing
    // to undo.
    _currentDayView = nullptr;
    for (int cell = 0; cell < std::ssize(_days); ++cell) {
        // With `FirstCell()` at 2, cells 0 and 1 fall before the month and are hidden, and cell 2
        // holds `StartDay`.
        const std::int64_t day = month.StartDay + cell - FirstCell();
        const bool isInMonth = day >= month.StartDay && day <= month.LastDay();
        if (isInMonth) _days[cell]->ReInit(day, day <= month.LastAvailableDay(), day == wonDay);
        _days[cell]->GetNode().SetActive(isInMonth);
    }
    PlaceWeeks();
    DayView* won = GetDayView(wonDay);
    Select(won ? won : GetDayView(GetGlobalSelectDay()));
}

int DaysView::FirstCell() const {
    // Weekday 1 gives cell 0 and weekday 0 gives cell 6. Adding 6 instead of subtracting 1 avoids
    // a negative remainder.
    return (std::to_underlying(_infoMonth.StartDayOfWeek) + DaysInWeek - 1) % DaysInWeek;
}

void DaysView::PlaceWeeks() {
    // Rounds up: 6 empty cells and 30 days give 42 / 7 = 6 weeks, while 0 and 28 give 34 / 7 = 4.
    const int weeks = (FirstCell() + _infoMonth.DaysInMonth + DaysInWeek - 1) / DaysInWeek;
    const float height = std::min(_weekHeight, _mostHeight / static_cast<float>(weeks));
    for (int week = 0; week < GetNode().ChildCount(); ++week) {
        GetNode().Child(week).SetAnchoredPosition({0, -height * static_cast<float>(week)});
    }
}

std::int64_t DaysView::GetGlobalSelectDay() const {
    // Goes back from the newest day: if 20 and 19 are won and 18 is not, the result is 18.
    for (std::int64_t day = _infoMonth.LastAvailableDay(); day >= _infoMonth.StartDay; --day) {
        if (!_info->GetCompleted(day)) return day;
    }
    return -1;
}

DayView* DaysView::GetDayView(std::int64_t globalDay) const {
    if (globalDay < _infoMonth.StartDay || globalDay > _infoMonth.LastDay()) return nullptr;
    return _days.at(FirstCell() + globalDay - _infoMonth.StartDay);
}

void DaysView::Select(DayView* day) {
    if (_currentDayView) _currentDayView->UpdateState(false);
    _currentDayView = day;
    if (day) day->UpdateState(true);
}

void DaysView::UpdateButtonView(bool isEnable) {
    // With no day chosen, as in a fully won month, the panel gets the first day.
    _buttonView->Select(_infoMonth, _currentDayView ? _currentDayView->GlobalDay() : _infoMonth.StartDay,
                        isEnable);
}

}  // namespace daily

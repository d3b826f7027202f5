/*
 * Draws one month as a grid of day cells under a title. StreakCalendarView works out the state of
 * each day from today's date and the marked bits, and each cell looks up its colours and font by
 * that state. Cells outside the month are made transparent, and weeks that the month does not
 * reach are switched off.
 */
#include "features/collections/streaks/screen/StreakCalendarView.h"

#include <algorithm>
#include <stdexcept>

#include "core/time/TimeConfig.h"
#include "core/time/TimeProvider.h"
#include "engine/scene/Node.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "features/collections/streaks/views/StreakWeek.h"
#include "ui/themes/ThemeComponents.h"

namespace streaks {

const CalendarDayStateConfig& StreakCalendarDayViewConfigs::StateViewConfig(CalendarDayState state) const {
    const auto found = std::ranges::find(_configs, state, &CalendarDayStateConfig::State);
    if (found == _configs.end()) throw std::out_of_range("a state of the streak's calendar has no look");
    return *found;
}

void CalendarDayView::UpdateView(CalendarDayState state, int day) {
    const CalendarDayStateConfig& look = _configs->StateViewConfig(state);
    _background->UpdatePlace(look.BackgroundColor);
    _numberText->SetFont(look.Font);
    _numberColor->UpdatePlace(look.NumberColor);
    _numberText->SetText(std::to_string(day));
}

void CalendarDayView::SetJoined(bool isJoined) {
    _band->SetActive(isJoined);
}

void CalendarDayView::SetVisible(bool isVisible) {
    // Only the alpha changes and the node stays active, so that blank cells still hold their
    // places in the week.
    _canvasGroup->SetAlpha(isVisible ? 1 : 0);
}

void CalendarTitleView::UpdateView(const engine::DateTime& date) {
    const std::string& month = _timeConfig->GetMonth(date)->Month();
    _titleText->SetText(_format.GetFormatted({month, std::to_string(date.Year())}));
}

void StreakCalendarView::Construct(const core::ITimeProvider& timeProvider) {
    _timeProvider = &timeProvider;
    // UpdateView takes the position in this list for the place in the grid, so the cells must be
    // found in the order of the days.
    _cells = _weeks->FindAllDown<CalendarDayView>();
}

void StreakCalendarView::UpdateView(std::int64_t globalMonth, BitMap marked) {
    const engine::DateTime first = engine::ToDateTimeMonth(globalMonth);
    const int length = engine::DateTime::DaysInMonth(first.Year(), first.Month());
    // Counted from 0 within the shown month. It is negative for a later month, which makes all its
    // days Future, and past the end for an earlier one, which leaves none.
    const std::int64_t today = engine::ToGlobalDay(_timeProvider->Now()) - engine::ToGlobalDay(first);
    const auto stateOf = [&](int index) {
        if (index > today) return CalendarDayState::Future;
        return marked.IsBitSet(index) ? CalendarDayState::Marked : CalendarDayState::Past;
    };
    const auto isMarked = [&](int index) {
        // The limit keeps the last day from being joined to one beyond the month.
        return index < length && stateOf(index) == CalendarDayState::Marked;
    };

    const int blanks = StreakWeek().PlaceOf(first.DayOfWeek());
    for (int cell = 0; cell < std::ssize(_cells); ++cell) {
        const int index = cell - blanks;
        const bool isInMonth = index >= 0 && index < length;
        _cells[cell]->SetVisible(isInMonth);
        if (!isInMonth) continue;
        _cells[cell]->UpdateView(stateOf(index), index + 1);
        // The last cell of a week is never joined, as the next day stands in the row below.
        _cells[cell]->SetJoined((cell + 1) % DaysInWeek != 0 && isMarked(index) && isMarked(index + 1));
    }
    // The weeks that are needed share the height.
    for (int week = 0; week < _weeks->ChildCount(); ++week) {
        // With 3 blanks and 31 days, 34 cells are needed: the fifth week begins at 28 and stays,
        // the sixth at 35 and goes.
        _weeks->Child(week).SetActive(week * DaysInWeek < blanks + length);
    }
    _title->UpdateView(first);
}

}  // namespace streaks

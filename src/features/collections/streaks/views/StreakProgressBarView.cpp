/*
 * Draws the seven days of a streak week and the line that joins the streak's days. The week gives
 * each day its place and status, and the configs turn the status into a look. The line is measured
 * from the positions of the day views, so it follows their layout.
 */
#include "features/collections/streaks/views/StreakProgressBarView.h"

#include <algorithm>
#include <stdexcept>

#include "core/time/TimeConfig.h"
#include "engine/scene/Node.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "ui/themes/ThemeComponents.h"

namespace streaks {

const StreakDayViewConfig& StreakDayViewConfigs::Of(StreakDayStatus status) const {
    const auto found = std::ranges::find(_configs, status, &StreakDayViewConfig::Status);
    if (found == _configs.end()) throw std::out_of_range("a status of the streak's week has no look");
    return *found;
}

void StreakDayView::UpdateView(const StreakDayViewConfig& look, std::string_view name) {
    _picture->SetSprite(look.Picture);
    // A look without a picture, such as a plain disc, hides the image node.
    _picture->GetNode().SetActive(look.Picture != nullptr);
    _ink->UpdatePlace(look.Ink);
    _ground->UpdatePlace(look.Ground);
    _ring->UpdatePlace(look.Ring);
    _nameText->SetText(name);
    _nameColor->UpdatePlace(look.NameColor);
}

void StreakProgressBarView::UpdateView(const StreakWeek& week) {
    // Stored first, because DayView and XOf find a day's place through it.
    _week = week;
    for (int place = 0; place < DaysInWeek; ++place) {
        const engine::DayOfWeek day = week.DayAt(place);
        DayView(day).UpdateView(_configs->Of(week.GetDayStatus(day)), _timeConfig->GetShortDay(day));
    }
    _streakLine->SetAnchoredPosition({XOf(week.LineStart), _streakLine->AnchoredPosition().y});
    // Comes after the move, as the width counts from the line's new left end. With the first day
    // at x 50 and the last at 150 it is 100; with one day it is 0.
    _streakLine->SetSize(LineSizeUpTo(week.LineEnd));
}

engine::Node& StreakProgressBarView::StreakLine() const {
    return *_streakLine;
}

StreakDayView& StreakProgressBarView::DayView(engine::DayOfWeek day) const {
    // Throws if the list has fewer views than the place asks for.
    return *_dayList.at(_week.PlaceOf(day));
}

engine::Vector2 StreakProgressBarView::LineSizeUpTo(engine::DayOfWeek day) const {
    // Only the width depends on the day; the height stays as it is.
    return {XOf(day) - _streakLine->AnchoredPosition().x, _streakLine->Size().y};
}

float StreakProgressBarView::XOf(engine::DayOfWeek day) const {
    return DayView(day).GetNode().AnchoredPosition().x;
}

}  // namespace streaks

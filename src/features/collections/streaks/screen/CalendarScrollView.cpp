/*
 * Slides between months with two page views that swap roles. An arrow goes through TryChangePage
 * and a finger through Follow. Both use BringAlongside to set the neighbouring month next to the
 * active page, and the slide itself is done by ResetPosition. Initialize must come first, since it
 * supplies the provider, the range of months and the width that the rest relies on.
 */
#include "features/collections/streaks/screen/CalendarScrollView.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "features/collections/streaks/screen/StreakCalendarView.h"
#include "ui/themes/ThemeComponents.h"

namespace streaks {

void CalendarPageButtonView::SetActive(bool isActive) {
    _image->UpdatePlace(isActive ? _activeColor : _inactiveColor);
    IsActive = isActive;
}

void CalendarScrollView::WhenCreated() {
    _previousButton->OnClickEvent.Subscribe(this, &CalendarScrollView::OpenPreviousPage);
    _nextButton->OnClickEvent.Subscribe(this, &CalendarScrollView::OpenNextPage);
}

void CalendarScrollView::Initialize(const ICalendarInfoProvider& provider) {
    // A slide still under way is finished before the pages are placed anew, or it would go on
    // moving them.
    engine::CompleteTweens(this);
    _provider = &provider;
    _currentMonth = provider.GetCurrentMonth();
    _minMonth = provider.GetMinMonth();
    _maxMonth = provider.GetMaxMonth();
    _width = GetNode().Size().x;
    // Forgetting the month makes the next BringAlongside fill the page again, even for the same
    // month, since the marks may have changed.
    _incomingMonth.reset();
    _dragStart.reset();
    _activePage->UpdateView(_currentMonth, provider.GetMonthBitMap(_currentMonth));
    PlacePages(0, _width);
    UpdateButtons();
}

void CalendarScrollView::UpdateButtons() {
    _previousButton->SetActive(_minMonth < _currentMonth);
    _nextButton->SetActive(_currentMonth < _maxMonth);
}

void CalendarScrollView::TryChangePage(std::int64_t month) {
    if (_isAnimating || !HasMonth(month)) return;
    BringAlongside(month, 0);
    AnimateTo(month);
}

void CalendarScrollView::OnBeginDrag(const engine::PointerData& pointer) {
    if (!_isAnimating) _dragStart = GetNode().ToLocal(pointer.worldPosition).x;
}

void CalendarScrollView::OnDrag(const engine::PointerData& pointer) {
    if (_dragStart) Follow(pointer);
}

void CalendarScrollView::OnEndDrag(const engine::PointerData& pointer) {
    if (!_dragStart) return;
    const std::optional<float> way = Follow(pointer);
    _dragStart.reset();
    // There was no month on that side, and Follow has already put the pages back, so nothing is
    // left to animate.
    if (!way) return;
    if (std::abs(*way) > _width * _swipeThreshold) {
        AnimateTo(*_incomingMonth);
    } else {
        ResetPosition();
    }
}

std::optional<float> CalendarScrollView::Follow(const engine::PointerData& pointer) {
    const float way = std::clamp(GetNode().ToLocal(pointer.worldPosition).x - *_dragStart, -_width, _width);
    // A finger moving right pulls in the earlier month. With a width of 400 and a way of 150, the
    // previous month stands at 150 - 400 = -250; a threshold of 0.3 is 120 here, so letting go
    // turns the page.
    const std::int64_t neighbour = _currentMonth + (way > 0 ? -1 : 1);
    if (!HasMonth(neighbour)) {
        PlacePages(0, _width);
        return {};
    }
    BringAlongside(neighbour, way);
    return way;
}

void CalendarScrollView::BringAlongside(std::int64_t month, float x) {
    // Stores the month and compares it with the old one in one step, so a drag fills the page only
    // when the neighbour changes. An empty value differs from every month.
    if (std::exchange(_incomingMonth, month) != month)
        _incomingPage->UpdateView(month, _provider->GetMonthBitMap(month));
    PlacePages(x, x + OffsetOf(month));
}

void CalendarScrollView::PlacePages(float activeX, float incomingX) {
    _activePage->GetNode().SetAnchoredPosition({activeX, 0});
    _incomingPage->GetNode().SetAnchoredPosition({incomingX, 0});
}

// The pages swap their roles first, so both ways end with the active page sliding to the middle.
void CalendarScrollView::AnimateTo(std::int64_t month) {
    std::swap(_activePage, _incomingPage);
    // The spare page now holds the month just left. Going from month 10 to 11 leaves 10 here, so
    // OffsetOf gives -_width and the old page slides out to the left.
    _incomingMonth = std::exchange(_currentMonth, month);
    UpdateButtons();
    ResetPosition();
}

void CalendarScrollView::ResetPosition() {
    _isAnimating = true;
    // Ends a drag that an arrow tap has interrupted, so that further moves of the finger do not
    // pull the pages out of the slide.
    _dragStart.reset();
    engine::Sequence(this)
        .Append(MoveXTo(_activePage->GetNode(), 0, _animationDuration))
        .Join(MoveXTo(_incomingPage->GetNode(), OffsetOf(*_incomingMonth), _animationDuration))
        .OnComplete(this, [this] { _isAnimating = false; });
}

}  // namespace streaks

/*
 * Scrolls through the available months with a small set of page views that are used in turn.
 * UpdateIndex does the central work: it picks the first page, places the views from there, fills
 * them with their months and sets the arrows. Opening a day, clicking an arrow and dragging lead
 * to it, while a resize only places the pages. Construct has to come first, as it supplies the
 * manager and subscribes to the arrows.
 */
#include "meta/daily/screen/CalendarsView.h"

#include <algorithm>

#include "data/levels/IDailyManager.h"
#include "engine/scene/Node.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/controls/ScrollView.h"
#include "meta/daily/screen/CalendarView.h"

namespace daily {

using namespace engine;

void MoveButton::SetState(bool isActivity) {
    IsActive = isActivity;
    GetCanvasGroup().SetAlpha(isActivity ? 1 : 0);
}

void CalendarsView::Construct(data::IDailyManager& manager) {
    _manager = &manager;
    for (const Ref<MoveButton>& arrow : _arrows) {
        arrow->OnClickEvent.Subscribe(
            this, [this, bias = arrow->Bias()] { MoveToItem(CurrentIndex + bias, false); });
    }
}

void CalendarsView::MoveToCurrentGlobalDay(std::int64_t globalDay, bool isJustWon) {
    _months = _manager->GetAllAvailableMonths();
    const auto month = std::ranges::find_if(_months, [&](const data::InfoMonth& each) {
        return globalDay >= each.StartDay && globalDay <= each.LastDay();
    });
    const bool isFound = month != _months.end();
    FitPages();
    // The override would first draw the pages with -1 and so show the won day as landed; the base
    // method only scrolls. FitPages runs before it so that the content has its new width. A day
    // outside the months leads to the last page.
    HorizontalScrollView::MoveToItem(isFound ? static_cast<int>(month - _months.begin()) : MaxElement() - 1,
                                     true);
    UpdateIndex(CurrentIndex, isFound && isJustWon ? globalDay : -1);
}

void CalendarsView::MoveToItem(int index, bool isMoment) {
    HorizontalScrollView::MoveToItem(index, isMoment);
    UpdateIndex(index, -1);
}

// The pages beyond the neighbour get ready while the finger moves.
void CalendarsView::OnDrag(const PointerData&) {
    const int index = GetCurrentIndex();
    // Redraws only when the first page would change: indexes 0 and 1 both give 0, while 2 gives 1.
    if (std::max(index - 1, 0) != _firstPage) UpdateIndex(index, -1);
}

// The pages keep what they show: the chosen day, and a won day that has not landed yet.
void CalendarsView::WhenResized() {
    FitPages();
    HorizontalScrollView::MoveToItem(CurrentIndex, true);
    PlacePages();
}

void CalendarsView::FitPages() {
    HorizontalScrollView::FitPages();
    ScrollRect()->Content()->SetSize(Axis::Horizontal, Width * static_cast<float>(MaxElement()));
}

CalendarView& CalendarsView::ViewOf(int page) const {
    // With three views, pages 4, 5 and 6 take views 1, 2 and 0. A step to the next page thus
    // reuses one view and leaves the others in place.
    return *_calendarViews[page % _calendarViews.size()];
}

void CalendarsView::PlacePages() {
    for (int page = _firstPage; page < _firstPage + std::ssize(_calendarViews); ++page) {
        Node& node = ViewOf(page).GetNode();
        node.SetActive(page < MaxElement());
        // This is the middle of the page's slot: page 2 lies at 2.5 widths.
        node.SetAnchoredPosition({Width * (static_cast<float>(page) + 0.5F), 0});
    }
}

void CalendarsView::UpdateIndex(int index, std::int64_t wonDay) {
    _firstPage = std::max(index - 1, 0);
    PlacePages();
    const int end = std::min(_firstPage + static_cast<int>(_calendarViews.size()), MaxElement());
    for (int page = _firstPage; page < end; ++page) {
        ViewOf(page).ChangeState(_months[page], page == CurrentIndex, wonDay);
    }
    for (const Ref<MoveButton>& arrow : _arrows) {
        const int target = CurrentIndex + arrow->Bias();
        // With 12 pages, an arrow with a bias of 1 aims at 12 from index 11 and is hidden.
        arrow->SetState(target >= 0 && target < MaxElement());
    }
}

}  // namespace daily

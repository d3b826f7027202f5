#pragma once

#include <vector>

#include "data/levels/InfoMonth.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/kit/scrolls/HorizontalScrollView.h"

namespace data {
class IDailyManager;
}

namespace daily {

class CalendarView;

// An arrow that turns the calendar by `Bias` pages.
class MoveButton final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_bias", &MoveButton::_bias);
    }

    int Bias() const { return _bias; }
    // An arrow that leads nowhere is hidden.
    void SetState(bool isActivity);

private:
    int _bias = 0;
};

// All months side by side. A few calendars take turns at showing the page in sight and its neighbours.
class CalendarsView final : public ui::HorizontalScrollView {
public:
    static void Fields(auto& f) {
        HorizontalScrollView::Fields(f);
        f("_calendarViews", &CalendarsView::_calendarViews);
        f("_arrows", &CalendarsView::_arrows);
        f.Inject(&CalendarsView::Construct);
    }
    void Construct(data::IDailyManager& manager);

    int MaxElement() const override { return static_cast<int>(_months.size()); }
    CalendarView& CurrentCalendarView() const { return ViewOf(CurrentIndex); }

    // Reads all months anew and jumps to that of the day; to the current month if the calendar lacks the day.
    // With `isJustWon` the page waits for `CalendarView::Land`.
    void MoveToCurrentGlobalDay(std::int64_t globalDay, bool isJustWon);

    void MoveToItem(int index, bool isMoment) override;
    void OnDrag(const engine::PointerData& pointer) override;

private:
    void WhenResized() override;
    void FitPages() override;
    CalendarView& ViewOf(int page) const;
    void PlacePages();
    void UpdateIndex(int index, std::int64_t wonDay);

    std::vector<engine::Ref<CalendarView>> _calendarViews;
    std::vector<engine::Ref<MoveButton>> _arrows;

    data::IDailyManager* _manager = nullptr;
    std::vector<data::InfoMonth> _months;  // one for each page, oldest first
    int _firstPage = 0;                    // the first page that has a calendar view
};

}  // namespace daily

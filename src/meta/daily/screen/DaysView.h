#pragma once

#include <vector>

#include "data/levels/InfoMonth.h"
#include "engine/scene/Component.h"

namespace daily {

class ButtonView;
class DailyInfo;
class DayView;

// The days of a month in weeks that begin on Monday. It keeps the chosen day and tells it to the panel below.
class DaysView final : public engine::Component {
public:
    static constexpr int DaysInWeek = 7;

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_buttonView", &DaysView::_buttonView);
        f("_weekHeight", &DaysView::_weekHeight);
        f("_mostHeight", &DaysView::_mostHeight);
        f.Inject(&DaysView::Construct);
    }
    void Construct(DailyInfo& info);

    // Chooses the latest open day. `wonDay` is a day that was just won and is chosen instead, or -1.
    void ChangeState(const data::InfoMonth& month, std::int64_t wonDay);
    // Returns the latest day of the month that can be played, or -1.
    std::int64_t GetGlobalSelectDay() const;
    // Returns null for a day of another month.
    DayView* GetDayView(std::int64_t globalDay) const;
    // With null, no day is chosen.
    void Select(DayView* day);
    void UpdateButtonView(bool isEnable);

private:
    int FirstCell() const;
    void PlaceWeeks();

    engine::Ref<ButtonView> _buttonView;
    float _weekHeight = 0;
    float _mostHeight = 0;  // six weeks move closer together to stay within it

    DailyInfo* _info = nullptr;
    std::vector<DayView*> _days;  // week by week; the weeks are the children of this node
    data::InfoMonth _infoMonth;
    DayView* _currentDayView = nullptr;
};

}  // namespace daily

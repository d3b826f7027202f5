#pragma once

#include <cstdint>
#include <optional>

#include "engine/ui/PointerHandlers.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/themes/ThemePlace.h"

namespace ui {
class ThemeColorGraphicComponent;
}

namespace streaks {

class ICalendarInfoProvider;
class StreakCalendarView;

// An arrow of the calendar. It is pale and takes no taps where it leads nowhere.
class CalendarPageButtonView final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_image", &CalendarPageButtonView::_image);
        f("_activeColor", &CalendarPageButtonView::_activeColor);
        f("_inactiveColor", &CalendarPageButtonView::_inactiveColor);
    }

    void SetActive(bool isActive);

private:
    engine::Ref<ui::ThemeColorGraphicComponent> _image;
    ui::ThemePlace _activeColor;
    ui::ThemePlace _inactiveColor;
};

// Pages through any number of months with two pages that take turns. While they move it takes no input.
class CalendarScrollView final : public engine::Component,
                                 public engine::IBeginDragHandler,
                                 public engine::IDragHandler,
                                 public engine::IEndDragHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_activePage", &CalendarScrollView::_activePage);
        f("_incomingPage", &CalendarScrollView::_incomingPage);
        f("_previousButton", &CalendarScrollView::_previousButton);
        f("_nextButton", &CalendarScrollView::_nextButton);
        f("_swipeThreshold", &CalendarScrollView::_swipeThreshold);
        f("_animationDuration", &CalendarScrollView::_animationDuration);
    }

    // Shows the current month.
    void Initialize(const ICalendarInfoProvider& provider);
    void OpenPreviousPage() { TryChangePage(_currentMonth - 1); }
    void OpenNextPage() { TryChangePage(_currentMonth + 1); }

    void OnBeginDrag(const engine::PointerData& pointer) override;
    void OnDrag(const engine::PointerData& pointer) override;
    void OnEndDrag(const engine::PointerData& pointer) override;

private:
    void WhenCreated() override;
    bool HasMonth(std::int64_t month) const { return month >= _minMonth && month <= _maxMonth; }
    void UpdateButtons();
    void TryChangePage(std::int64_t month);
    // Moves the pages with the finger and returns how far. Returns nothing if there is no month on that side.
    std::optional<float> Follow(const engine::PointerData& pointer);
    // Fills the incoming page and stands it beside the active one, which is put at `x`.
    void BringAlongside(std::int64_t month, float x);
    void PlacePages(float activeX, float incomingX);
    // Returns how far from the current month the page of this neighbour rests.
    float OffsetOf(std::int64_t month) const { return month < _currentMonth ? -_width : _width; }
    void AnimateTo(std::int64_t month);
    void ResetPosition();

    engine::Ref<StreakCalendarView> _activePage;
    engine::Ref<StreakCalendarView> _incomingPage;
    engine::Ref<CalendarPageButtonView> _previousButton;
    engine::Ref<CalendarPageButtonView> _nextButton;
    float _swipeThreshold = 0.3F;  // of the width
    float _animationDuration = 0.25F;

    const ICalendarInfoProvider* _provider = nullptr;
    float _width = 0;
    std::optional<float> _dragStart;
    bool _isAnimating = false;
    std::int64_t _currentMonth = 0;
    std::int64_t _minMonth = 0;
    std::int64_t _maxMonth = 0;
    std::optional<std::int64_t> _incomingMonth;  // what the incoming page shows, if that is known
};

}  // namespace streaks

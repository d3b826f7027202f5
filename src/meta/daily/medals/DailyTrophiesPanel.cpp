/*
 * Shows the years of medals in a scrolling list with a small number of reused views. Setup
 * computes the place and height of each year once, and every scroll movement then only assigns
 * years to views. The views keep pointers into the list of years, so a rebuilt list must be
 * followed by a full redraw.
 */
#include "meta/daily/medals/DailyTrophiesPanel.h"

#include <ranges>

#include "data/levels/IDailyManager.h"
#include "engine/scene/Node.h"
#include "engine/ui/controls/ScrollView.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/medals/YearItemView.h"

namespace daily {

using namespace engine;

void YearsView::WhenCreated() {
    _scrollRect->PositionChanged.Subscribe(this, [this](Vector2) { UpdateView(false); });
}

void YearsView::Setup() {
    GenerateYears();
    _scrollRect->SetContent(&GetNode());
    GetNode().SetAnchoredPosition({});
    // True forces a redraw, since a new year may lie at the same address as an old one and would
    // pass for unchanged.
    UpdateView(true);
}

void YearsView::GenerateYears() {
    _years.clear();
    // With heights of 100 and 200 the years start at 15 and 130, and the whole list is 345 high.
    float top = YearsConfig::Margin;
    std::vector<std::vector<data::InfoMonth>> years = _manager->GetAllYears();
    for (std::vector<data::InfoMonth>& months : years | std::views::reverse) {
        const float height = _yearsConfig.GetYearHeight(static_cast<int>(months.size()));
        _years.push_back({std::move(months), top, height});
        top += height + YearsConfig::Margin;
    }
    GetNode().SetSize(Axis::Vertical, top);
}

// Returns the first year that has not scrolled out at the top.
std::size_t YearsView::GetItemIndex(float offset) const {
    std::size_t index = 0;
    while (index + 1 < _years.size() && _years[index].top + _years[index].height < offset) ++index;
    return index;
}

// A year always gets the same view, so scrolling draws only the year that comes into sight.
void YearsView::UpdateView(bool isInit) {
    const std::size_t first = GetItemIndex(GetNode().AnchoredPosition().y);
    // With 3 views and first 4, the years 4, 5 and 6 go to views 1, 2 and 0. When first becomes 5,
    // only view 1 changes, from year 4 to 7. Past the last year a view gets null and hides.
    for (std::size_t index = first; index < first + _yearItemViews.size(); ++index) {
        YearItemView& view = *_yearItemViews[index % _yearItemViews.size()];
        const Year* year = index < _years.size() ? &_years[index] : nullptr;
        if (year) view.GetNode().SetInset(Edge::Top, year->top, year->height);
        view.ReInit(year ? &year->months : nullptr, isInit);
    }
}

void DailyTrophiesPanel::Construct(data::IDatabase& database) {
    _storage = &database.Get<DailyStorage>();
}

void DailyTrophiesPanel::Show(const trophies::TrophiesScreenData& screenData) {
    TrophiesPanel::Show(screenData);
    _emptyView->SetActive(!_storage->IsUnlocked);
    _yearsView->GetNode().SetActive(_storage->IsUnlocked);
    if (_storage->IsUnlocked) _yearsView->Setup();
}

}  // namespace daily

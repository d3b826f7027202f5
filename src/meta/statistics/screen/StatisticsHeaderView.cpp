/*
 * Keeps a strip of tabs in step with the pages of the statistics screen. A tap runs from the tab
 * through Choose to the page view, and the strip itself changes only when the page view reports
 * back through OnMoveToItem, which marks a tab and slides the strip. WhenCreated numbers the tabs
 * first, since a tab hands that number back when it is tapped.
 */
#include "meta/statistics/screen/StatisticsHeaderView.h"

#include <algorithm>

#include "core/features/IFeaturesActivator.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/ui/Layout.h"
#include "engine/ui/controls/ScrollView.h"
#include "features/battle/IBattleStatistics.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/IDailyStatistics.h"
#include "meta/statistics/screen/StatisticsItemHeaderView.h"
#include "meta/statistics/screen/StatisticsView.h"

namespace battle {
class BattleFeatureActivator;
}

namespace statistics {

using namespace engine;

void StatisticsHeaderView::WhenCreated() {
    for (int i = 0; i < std::ssize(_items); ++i) _items[static_cast<std::size_t>(i)]->Init(*this, i);
}

void StatisticsHeaderView::WhenEnabled() {
    _daily->SetActive(HasDailyPuzzles());
    _battle->SetActive(HasBattles());
    _scrollRect->SetEnabled(true);
    _statisticsView->MoveToItem(0, true);
}

bool StatisticsHeaderView::HasDailyPuzzles() const {
    return _statistics->Get<daily::IDailyStatistics>() && _database->Get<daily::DailyStorage>().IsUnlocked;
}

bool StatisticsHeaderView::HasBattles() const {
    const auto* battles = _statistics->Get<battle::IBattleStatistics>();
    return battles && _features->IsActive<battle::BattleFeatureActivator>() && battles->StartedEvents() > 0;
}

void StatisticsHeaderView::Choose(int index) {
    // A tap that comes while the strip still slides is dropped, not queued.
    if (!_slide.IsActive()) _statisticsView->MoveToItem(index, false);
}

void StatisticsHeaderView::OnMoveToItem(int index, bool isMoment) {
    const int last = static_cast<int>(_items.size()) - 1;
    // An index beyond either end picks the nearest tab. The clamp needs at least one tab in the
    // list.
    const int chosen = std::clamp(index, 0, last);
    for (int i = 0; i <= last; ++i) _items[static_cast<std::size_t>(i)]->SetSelected(i == chosen);
    const float x = -PositionFor(_items[static_cast<std::size_t>(chosen)]->GetNode());
    if (_slide.IsActive()) _scrollRect->SetEnabled(true);
    // The old slide has to end before the next begins, or both would move the content.
    _slide.Kill();
    _slide = ui::HorizontalScrollView::MoveContentScrollView(*_scrollRect, x, isMoment);
}

// Returns how far the strip must be moved for this tab to stand in its middle.
float StatisticsHeaderView::PositionFor(const Node& tab) const {
    // On a screen that has just opened, neither the tabs nor their room have a width yet.
    Layout::Rebuild(*_scrollRect->GetNode().Parent());
    const Node& content = *_scrollRect->Content();
    const float strip = _scrollRect->Viewport().Size().x;
    const float free = std::max(content.Size().x - strip, 0.0F);
    // With a strip of 300 and content of 800, 500 are free: a tab at 400 gives 250, one at 100
    // gives 0 instead of -50, and one at 750 gives 500 instead of 600.
    return std::clamp(tab.AnchoredPosition().x - strip / 2, 0.0F, free);
}

}  // namespace statistics

#include "meta/statistics/screen/StatisticsView.h"

#include "meta/statistics/screen/StatisticsHeaderView.h"

namespace statistics {

void StatisticsView::WhenEnabled() {
    ScreensHorizontalScrollView::WhenEnabled();
    for (int i = 0; i < std::ssize(Items()); ++i) Item(i).UpdateState();
    FitPages();  // some may have been opened or closed
}

void StatisticsView::OnMoveToItem(int index, bool isMoment) {
    _statisticsHeaderView->OnMoveToItem(index, isMoment);
}

}  // namespace statistics

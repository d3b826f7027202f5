#pragma once

#include "meta/statistics/screen/ItemStatisticsView.h"

namespace statistics {

class StatisticsHeaderView;

// The pages of the statistics screen. The strip of tabs above them follows their movement.
class StatisticsView final : public ui::ScreensHorizontalScrollView<ItemStatisticsView> {
public:
    static void Fields(auto& f) {
        ScreensHorizontalScrollView::Fields(f);
        f("_statisticsHeaderView", &StatisticsView::_statisticsHeaderView);
    }

private:
    void WhenEnabled() override;
    void OnMoveToItem(int index, bool isMoment) override;

    engine::Ref<StatisticsHeaderView> _statisticsHeaderView;
};

}  // namespace statistics

#pragma once

#include "meta/statistics/screen/LevelsStatisticsView.h"
#include "model/ComplexityType.h"

namespace statistics {

// The statistics page for classic levels of one difficulty.
class CoreLevelsStatisticsView final : public LevelsStatisticsView {
public:
    static void Fields(auto& f) {
        LevelsStatisticsView::Fields(f);
        f("_difficulty", &CoreLevelsStatisticsView::_difficulty);
    }

    void UpdateState() override;

private:
    model::ComplexityType _difficulty = model::ComplexityType::Easy;
};

}  // namespace statistics

#pragma once

#include "meta/statistics/screen/LevelsStatisticsView.h"

namespace data {
class IDatabase;
}

namespace statistics {

// The statistics page for daily puzzles. It is hidden until they are open to the player.
class DailyLevelsStatisticsView final : public LevelsStatisticsView {
public:
    static void Fields(auto& f) {
        LevelsStatisticsView::Fields(f);
        f("_monthsGamesText", &DailyLevelsStatisticsView::_monthsGamesText);
        f.Inject(&DailyLevelsStatisticsView::_database);
    }

    void UpdateState() override;

private:
    engine::Ref<engine::Label> _monthsGamesText;
    data::IDatabase* _database = nullptr;
};

}  // namespace statistics

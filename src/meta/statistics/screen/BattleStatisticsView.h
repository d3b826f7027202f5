/*
 * Ties the labels of the battles' page to their names and gets its two services by injection.
 * Fields lists both for the engine, and UpdateState then uses them, so it must not run before they
 * are set.
 */
#pragma once

#include "meta/statistics/screen/ItemStatisticsView.h"

namespace battle {
class IBattleStatistics;
}
namespace core {
class IFeaturesActivator;
}
namespace engine {
class Label;
}

namespace statistics {

class WinPercentageView;

// The battles' page of the statistics screen. There is none before the first week has begun.
class BattleStatisticsView final : public ItemStatisticsView {
public:
    // The base class adds its own fields first. A new reference needs a line here, or f does not
    // learn of it.
    static void Fields(auto& f) {
        ItemStatisticsView::Fields(f);
        f("_wins", &BattleStatisticsView::_wins);
        f("_defeats", &BattleStatisticsView::_defeats);
        f("_winRate", &BattleStatisticsView::_winRate);
        f("_recordTime", &BattleStatisticsView::_recordTime);
        f("_averageTime", &BattleStatisticsView::_averageTime);
        f("_currentStreak", &BattleStatisticsView::_currentStreak);
        f("_bestStreak", &BattleStatisticsView::_bestStreak);
        f("_perfectWins", &BattleStatisticsView::_perfectWins);
        f.Inject(&BattleStatisticsView::_battles, &BattleStatisticsView::_features);
    }

    void UpdateState() override;

private:
    engine::Ref<engine::Label> _wins;
    engine::Ref<engine::Label> _defeats;
    engine::Ref<WinPercentageView> _winRate;
    engine::Ref<engine::Label> _recordTime;
    engine::Ref<engine::Label> _averageTime;
    engine::Ref<engine::Label> _currentStreak;
    engine::Ref<engine::Label> _bestStreak;
    engine::Ref<engine::Label> _perfectWins;
    // Null until injected; UpdateState uses both services without a check.
    battle::IBattleStatistics* _battles = nullptr;
    core::IFeaturesActivator* _features = nullptr;
};

}  // namespace statistics

/*
 * Holds the references for the page with the overall numbers. Fields names the controls for the
 * engine and asks for three services; UpdateState writes the numbers and leaves the streak to
 * ShowStreak. Both need the references and pointers to be set first.
 */
#pragma once

#include "meta/statistics/screen/ItemStatisticsView.h"

namespace streaks {
class IStreakService;
}
namespace engine {
class Label;
}
namespace ui {
class CommonGameConfig;
class LocalizedLabel;
}  // namespace ui

namespace statistics {

class IStatisticsManager;
class WinPercentageView;

// The first page: all levels together, and what belongs to no kind of level.
class ItemCommonStatisticsView final : public ItemStatisticsView {
public:
    // Each name is paired with its member by hand; a control left out here would stay unknown to
    // f.
    static void Fields(auto& f) {
        ItemStatisticsView::Fields(f);
        f("_allStartedGamesText", &ItemCommonStatisticsView::_allStartedGamesText);
        f("_allFinishedGamesText", &ItemCommonStatisticsView::_allFinishedGamesText);
        f("_allPercentWinGames", &ItemCommonStatisticsView::_allPercentWinGames);
        f("_likeComplexityText", &ItemCommonStatisticsView::_likeComplexityText);
        f("_allPointsText", &ItemCommonStatisticsView::_allPointsText);
        f("_daysText", &ItemCommonStatisticsView::_daysText);
        f("_streaks", &ItemCommonStatisticsView::_streaks);
        f("_streakRecord", &ItemCommonStatisticsView::_streakRecord);
        f.Inject(&ItemCommonStatisticsView::_statistics, &ItemCommonStatisticsView::_gameConfig,
                 &ItemCommonStatisticsView::_streakService);
    }

    void UpdateState() override;

private:
    // Const in spite of the changes on screen: it alters only the objects behind the references,
    // not the references themselves.
    void ShowStreak() const;

    engine::Ref<ui::LocalizedLabel> _allStartedGamesText;
    engine::Ref<engine::Label> _allFinishedGamesText;
    engine::Ref<WinPercentageView> _allPercentWinGames;
    engine::Ref<ui::LocalizedLabel> _likeComplexityText;
    engine::Ref<engine::Label> _allPointsText;
    engine::Ref<engine::Label> _daysText;
    // The streak's node, active only while the longest streak is above 0.
    engine::Ref<engine::Node> _streaks;
    engine::Ref<ui::LocalizedLabel> _streakRecord;

    IStatisticsManager* _statistics = nullptr;
    const ui::CommonGameConfig* _gameConfig = nullptr;
    streaks::IStreakService* _streakService = nullptr;
};

}  // namespace statistics
